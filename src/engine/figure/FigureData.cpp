#include "figure/FigureData.h"

#include "core/Log.h"
#include "figure/FigureReader.h"
#include "scene/XmlFile.h"
#include "storage/Files.h"

namespace
{
std::string FileOf(std::string_view name)
{
    return "figures/" + std::string(name) + ".xml";
}

std::unique_ptr<FigureData> Load(const std::string& name)
{
    const std::string path = FileOf(name);
    auto text = Files::Read(Files::ShippedFolder() / path);
    if (!text)
    {
        Log::Error("there is no figure " + name);
        return nullptr;
    }
    const XmlFile file(path, std::move(*text));
    return std::make_unique<FigureData>(FigureReader(file).Read());
}

int IndexOf(const auto& names, std::string_view name, auto projection)
{
    const auto found = std::ranges::find(names, name, projection);
    return found == names.end() ? -1 : static_cast<int>(found - names.begin());
}
}

bool FigureData::Exists(std::string_view name)
{
    return std::filesystem::exists(Files::ShippedFolder() / FileOf(name));
}

const FigureData* FigureData::Find(std::string_view name)
{
    static std::map<std::string, std::unique_ptr<FigureData>, std::less<>> loaded;
    const auto known = loaded.find(name);
    if (known != loaded.end())
        return known->second.get();
    return loaded.emplace(name, Load(std::string(name))).first->second.get();
}

const FigureAnimation* FigureData::Animation(std::string_view name) const
{
    const auto found = animations.find(name);
    return found == animations.end() ? nullptr : &found->second;
}

int FigureData::PartIndex(std::string_view name) const
{
    return IndexOf(parts, name, &Part::name);
}

int FigureData::LookIndex(std::string_view name) const
{
    return IndexOf(looks, name, std::identity());
}
