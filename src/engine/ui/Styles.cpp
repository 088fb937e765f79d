/*
 * Loads text styles from XML at the first lookup and keeps them in one map that later lookups
 * share. Reload replaces the map's entries, so a reference from Find must not be kept across it. A
 * style may start as a copy of one above it and then change single fields.
 */
#include "ui/Styles.h"

#include "core/Log.h"
#include "scene/FieldText.h"
#include "scene/XmlFile.h"
#include "storage/Files.h"

namespace
{
constexpr const char* kFile = "styles.xml";

using Looks = std::map<std::string, Lettering, std::less<>>;

void ReadAttribute(const XmlFile& file, const pugi::xml_attribute& attribute, Lettering& look)
{
    const Field* const field = FieldsOf<Lettering>().Find(attribute.name());
    if (!field)
        return file.Report(attribute, "a style has no such field");
    try
    {
        FieldText::Read(field->In(static_cast<void*>(&look)), field->type(), attribute.value(), {});
    }
    catch (const BadText& bad)
    {
        file.Report(attribute, bad.what());
    }
}

Looks Load()
{
    Looks looks;
    const XmlFile file(kFile, Files::Read(Files::ShippedFolder() / kFile).value_or("<Styles/>"));
    for (const auto& node : file.Root().children("Style"))
    {
        Lettering look;
        if (const auto like = node.attribute("like"))
        {
            // Only styles already read are in the map, so a style can't copy itself or form a
            // circle.
            const auto model = looks.find(like.value());
            if (model != looks.end())
                look = model->second;
            else
                file.Report(like, "no style above is called so");
        }
        // Runs after the copy, so a style's own fields win even when they stand before "like".
        for (const auto& attribute : node.attributes())
            if (const std::string_view name = attribute.name(); name != "name" && name != "like")
                ReadAttribute(file, attribute, look);
        // emplace leaves an existing entry alone: of two styles with one name the first stays.
        if (!looks.emplace(node.attribute("name").value(), look).second)
            file.Report(node, "there are two styles of that name");
    }
    return looks;
}

Looks& All()
{
    static Looks looks = Load();
    return looks;
}
}

const Lettering& Styles::Find(const StyleName& name)
{
    // Static, because a reference to it is returned.
    static const Lettering plain;
    const auto look = All().find(name.name);
    if (look != All().end())
        return look->second;
    if (name)
        Log::Once(LogLevel::Warning, "no text style is called \"" + name.name + "\"");
    return plain;
}

bool Styles::Exists(std::string_view name)
{
    return All().contains(name);
}

void Styles::Reload()
{
    All() = Load();
}
