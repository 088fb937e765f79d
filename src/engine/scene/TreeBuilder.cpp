#include "scene/TreeBuilder.h"

#include "scene/FieldPath.h"
#include "scene/ObjectAttributes.h"
#include "scene/Resources.h"
#include "scene/TemplateShelf.h"

namespace
{
bool IsRepeated(const pugi::xml_node& node, const pugi::xml_attribute& attribute)
{
    return node.attribute(attribute.name()) != attribute;
}
}

TreeBuilder::TreeBuilder(const XmlFile& file, TemplateShelf& templates) : file(file), templates(templates)
{
    const auto root = file.Root();
    levels.push_back({std::string_view(root.name()) == "Scene" ? root.first_child() : root, nullptr});
}

bool TreeBuilder::Step()
{
    while (!levels.empty() && !levels.back().next)
        levels.pop_back();
    if (levels.empty())
        return false;
    const pugi::xml_node node = levels.back().next;
    GameObject* const parent = levels.back().object;
    levels.back().next = node.next_sibling();
    reached = node;
    Build(node, parent);
    return true;
}

std::vector<std::unique_ptr<GameObject>> TreeBuilder::Finish()
{
    while (Step())
        continue;
    const auto find = [this](std::string_view path) -> GameObject& { return Find(path); };
    for (const auto& [value, type, attribute] : std::exchange(lateTexts, {}))
        try
        {
            FieldText::Read(value, *type, attribute.value(), find);
        }
        catch (const BadText& bad)
        {
            file.Report(attribute, bad.what());
        }
    return std::move(roots);
}

void TreeBuilder::Build(const pugi::xml_node& node, GameObject* parent)
{
    const std::string_view element = node.name();
    if (element == "Object")
        BuildObject(node, parent);
    else if (element == "Use")
        BuildNested(node, parent);
    else if (parent && node.type() == pugi::node_element)
        BuildComponent(node, *parent);
    else
        file.Report(node, parent ? "text has no place here" : "only objects can stand here");
}

GameObject& TreeBuilder::Place(std::unique_ptr<GameObject> object, GameObject* parent)
{
    if (parent)
        return parent->AddApart(std::move(object));
    return *roots.emplace_back(std::move(object));
}

void TreeBuilder::SetPlace(GameObject& object, const pugi::xml_node& node)
{
    for (const auto& known : ObjectAttributes())
        if (const auto attribute = node.attribute(known.name.data()))
            try
            {
                known.set(object, attribute.value());
            }
            catch (const BadText& bad)
            {
                file.Report(attribute, bad.what());
            }
    named.emplace(object.Name(), &object);
}

void TreeBuilder::BuildObject(const pugi::xml_node& node, GameObject* parent)
{
    GameObject& object = Place(GameObject::MakeApart("Object"), parent);
    SetPlace(object, node);
    for (const auto& attribute : node.attributes())
        if (!FindObjectAttribute(attribute.name()))
            file.Report(attribute, "an object has no such attribute");
        else if (IsRepeated(node, attribute))
            file.Report(attribute, "stands here twice");
    levels.push_back({node.first_child(), &object});
}

void TreeBuilder::BuildNested(const pugi::xml_node& node, GameObject* parent)
{
    const auto name = node.attribute("template");
    const auto model = templates.Find(name.value());
    if (!model)
    {
        if (name)
            file.Report(name,
                        templates.IsLoading(name.value()) ? "the template uses itself" : "there is no such template");
        else
            file.Report(node, "<Use> needs a template");
        return;
    }
    GameObject& object = Place(model->CopyApart(), parent);
    SetPlace(object, node);
    for (const auto& attribute : node.attributes())
        if (IsRepeated(node, attribute))
            file.Report(attribute, "stands here twice");
        else if (attribute != name && !FindObjectAttribute(attribute.name()))
            Override(object, attribute);
    levels.push_back({node.first_child(), &object});
}

// text="…" sets a field of the root's components, close.sprite="…" one of the object "close" in it.
void TreeBuilder::Override(GameObject& root, const pugi::xml_attribute& attribute)
{
    try
    {
        const auto path = FieldPath::Find(root, attribute.name());
        if (path.component)
            ReadText(path.Value(), path.field->type(), attribute);
        else
            FindObjectAttribute(path.name)->set(*path.object, attribute.value());
    }
    catch (const BadText& bad)
    {
        file.Report(attribute, bad.what());
    }
}

void TreeBuilder::BuildComponent(const pugi::xml_node& node, GameObject& object)
{
    const ComponentType* const type = ComponentTypes::Find(node.name());
    if (!type)
        return file.Report(node, "there is no component <" + std::string(node.name()) + ">");
    Component& component = *object.Add(*type);
    const FieldTable& fields = type->fields();
    const auto enabled = fields.Find("enabled") ? pugi::xml_attribute() : node.attribute("enabled");
    if (enabled)
        component.Enabled(std::string_view(enabled.value()) != "false");
    ReadRecord(&component, fields, node, enabled ? "enabled" : "");
}

// The attributes are the plain fields, elements are records, named like the field that they belong to.
void TreeBuilder::ReadRecord(void* owner, const FieldTable& table, const pugi::xml_node& node, std::string_view except)
{
    std::map<const Field*, std::vector<pugi::xml_node>> elements;
    for (const auto& element : node.children())
    {
        const Field* const field = table.Find(element.name());
        if (!field)
        {
            file.Report(element, "<" + std::string(node.name()) + "> has no field " + element.name());
            continue;
        }
        elements[field].push_back(element);
    }
    for (const auto& attribute : node.attributes())
    {
        const std::string_view name = attribute.name();
        if (name == except)
            continue;
        const Field* const field = table.Find(name);
        if (!field)
            file.Report(attribute, "<" + std::string(node.name()) + "> has no such field");
        else if (IsRepeated(node, attribute) || node.child(attribute.name()))
            file.Report(attribute, "is set twice");
        else
            ReadText(field->In(owner), field->type(), attribute);
    }
    for (const auto& [field, ofField] : elements)
        ReadElements(field->In(owner), field->type(), ofField);
}

// Makes all values of a list before filling them: references are set later and must find them where they were.
void TreeBuilder::ReadElements(void* value, const ValueType& type, const std::vector<pugi::xml_node>& elements)
{
    if (type.shape == FieldShape::List)
    {
        type.resize(value, elements.size());
        for (std::size_t i = 0; i < elements.size(); ++i)
            ReadElement(type.at(value, i), type.item(), elements[i]);
    }
    else if (type.shape == FieldShape::Map)
    {
        for (const auto& element : elements)
            if (!type.insert(value, element.attribute("key").value()))
                file.Report(element, "a key that is a whole number expected");
        for (const auto& element : elements)
            if (void* const entry = type.insert(value, element.attribute("key").value()))
                ReadElement(entry, type.item(), element);
    }
    else
    {
        ReadElement(value, type, elements.front());
        if (elements.size() > 1)
            file.Report(elements[1], "stands here twice");
    }
}

void TreeBuilder::ReadElement(void* value, const ValueType& type, const pugi::xml_node& element)
{
    if (FieldText::IsRecord(type))
        ReadRecord(value, type.record(), element, type.record().Find("key") ? "" : "key");
    else if (const auto attribute = element.attribute("value"))
        ReadText(value, type, attribute);
    else
        file.Report(element, "value=\"…\" expected");
}

void TreeBuilder::ReadText(void* value, const ValueType& type, const pugi::xml_attribute& attribute)
{
    if (FieldText::NeedsObjects(type))
    {
        lateTexts.push_back({value, &type, attribute});
        return;
    }
    try
    {
        FieldText::Read(value, type, attribute.value(), {});
        FindResources(value, type, attribute);
    }
    catch (const BadText& bad)
    {
        file.Report(attribute, bad.what());
    }
}

void TreeBuilder::FindResources(void* value, const ValueType& type, const pugi::xml_attribute& attribute)
{
    if (type.shape == FieldShape::List && type.item().shape == FieldShape::Resource)
        for (std::size_t i = 0; i < type.count(value); ++i)
            FindResources(type.at(value, i), type.item(), attribute);
    if (type.shape != FieldShape::Resource)
        return;
    std::string& name = static_cast<SpriteName*>(value)->name;
    std::string full = name.empty() ? "" : templates.FullName(type.resource, name);
    if (full.empty() && !name.empty())
        file.Report(attribute, "there is no " + std::string(KindName(type.resource)) + " " + name);
    else
        name = std::move(full);
}

GameObject& TreeBuilder::Find(std::string_view path) const
{
    const auto slash = path.find('/');
    const auto name = path.substr(0, slash);
    const auto [first, last] = named.equal_range(name);
    if (first == last)
        throw BadText("there is no object " + std::string(name) + " in this file");
    if (std::next(first) != last)
        throw BadText("more than one object of this file is called " + std::string(name));
    GameObject* object = first->second;
    for (auto rest = slash; rest != path.npos;)
    {
        const auto next = path.find('/', rest + 1);
        object = &FieldPath::Below(*object, path.substr(rest + 1, next == path.npos ? next : next - rest - 1));
        rest = next;
    }
    return *object;
}
