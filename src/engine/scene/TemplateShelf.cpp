#include "scene/TemplateShelf.h"

#include "scene/HoldsPack.h"
#include "scene/Resources.h"
#include "scene/TreeBuilder.h"

namespace
{
// The folder stands for the first word of the paths that the game asks for: "Prefabs/UI/Map/UIStore".
std::string FileOf(std::string_view name)
{
    constexpr std::string_view kFolder = "Prefabs/";
    if (name.starts_with(kFolder))
        name.remove_prefix(kFolder.size());
    return "prefabs/" + std::string(name) + ".xml";
}
}

bool TemplateShelf::HasOwn(std::string_view name) const
{
    return files.Has(FileOf(name));
}

bool TemplateShelf::IsLoading(std::string_view name) const
{
    return std::any_of(loading.begin(), loading.end(), [&](const auto& entry) { return entry.first == FileOf(name); });
}

Ref<GameObject> TemplateShelf::Find(std::string_view name)
{
    const std::string file = FileOf(name);
    const auto noteFor = [&](const Shelved& used)
    {
        if (!loading.empty())
            loading.back().second->versions.insert(used.versions.begin(), used.versions.end());
    };
    if (const auto known = shelf.find(file); known != shelf.end())
    {
        noteFor(known->second);
        return Ref<GameObject>(known->second.model.get());
    }
    if (!files.Has(file))
    {
        noteFor({nullptr, {{file, 0}}});
        return other ? other->Find(name) : Ref<GameObject>();
    }
    Shelved& shelved = shelf[file];
    shelved.versions[file] = files.Version(file);
    loading.emplace_back(file, &shelved);
    shelved.model = Load(file);
    loading.pop_back();
    noteFor(shelved);
    return Ref<GameObject>(shelved.model.get());
}

std::unique_ptr<GameObject> TemplateShelf::Load(const std::string& file)
{
    const XmlFile xml(file, files.Read(file).value_or(""));
    if (!xml.Root())
        return nullptr;
    auto roots = TreeBuilder(xml, *this).Finish();
    if (roots.size() == 1)
    {
        HoldsPack::Add(*roots.front(), prefix);
        return std::move(roots.front());
    }
    xml.Report(xml.Root(), "a template is one object");
    return nullptr;
}

std::vector<std::string> TemplateShelf::Names() const
{
    constexpr std::size_t kFolder = std::string_view("prefabs/").size(), kEnding = std::string_view(".xml").size();
    auto names = files.Under("prefabs");
    for (auto& name : names)
        name = name.substr(kFolder, name.size() - kFolder - kEnding);
    return names;
}

std::string TemplateShelf::FullName(ResourceKind kind, const std::string& name) const
{
    if (!prefix.empty() && ResourceExists(kind, prefix + name))
        return prefix + name;
    return ResourceExists(kind, name) || !IsProvided(kind) ? name : "";
}

void TemplateShelf::Forget()
{
    const auto hasChanged = [this](const auto& version) { return files.Version(version.first) != version.second; };
    std::erase_if(shelf,
                  [&](const auto& entry)
                  {
                      const auto& versions = entry.second.versions;
                      return std::any_of(versions.begin(), versions.end(), hasChanged);
                  });
}
