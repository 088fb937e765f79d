/*
 * Figures are loaded from XML at first use and kept by name for the rest of the run, so pointers
 * handed out stay valid. A name leads either into a pack or to the shipped folder. Forget just
 * marks figures as closed; the next Find then loads a fresh copy, while the old one is kept for
 * whoever still uses it.
 */
#include "figure/FigureData.h"

#include "core/Log.h"
#include "figure/FigureReader.h"
#include "scene/Pack.h"
#include "scene/XmlFile.h"
#include "storage/Files.h"

namespace
{
std::string FileOf(std::string_view name)
{
    return "figures/" + std::string(name) + ".xml";
}

std::optional<std::string> Read(std::string_view name)
{
    const auto [pack, inner] = Pack::Of(name);
    return pack ? pack->Read(FileOf(inner)) : Files::Read(Files::ShippedFolder() / FileOf(name));
}

std::unique_ptr<FigureData> Load(const std::string& name)
{
    auto text = Read(name);
    if (!text)
    {
        Log::Error("there is no figure " + name);
        return nullptr;
    }
    const auto pack = Pack::Of(name).first;
    const XmlFile file(FileOf(name), std::move(*text));
    auto data = std::make_unique<FigureData>(FigureReader(file).Read());
    if (pack)
        data->pictures = pack->Prefix() + data->pictures;
    return data;
}

struct Known
{
    std::unique_ptr<FigureData> data;
    bool closed = false; // with its pack: figures that still stand go on with it, new ones read the file anew
};

std::map<std::string, Known, std::less<>>& All()
{
    static std::map<std::string, Known, std::less<>> all;
    return all;
}

int IndexOf(const auto& names, std::string_view name, auto projection)
{
    const auto found = std::ranges::find(names, name, projection);
    return found == names.end() ? -1 : static_cast<int>(found - names.begin());
}
}

bool FigureData::Exists(std::string_view name)
{
    const auto [pack, inner] = Pack::Of(name);
    return pack ? pack->Has(FileOf(inner)) : std::filesystem::exists(Files::ShippedFolder() / FileOf(name));
}

const FigureData* FigureData::Find(std::string_view name)
{
    static std::vector<std::unique_ptr<FigureData>> replaced; // their animations may still run
    const auto known = All().find(name);
    // A failed load stays as a null entry, so a missing figure isn't looked for again until it has
    // been marked closed and its file exists. A closed one whose file is gone goes on giving its
    // old data.
    if (known != All().end() && (!known->second.closed || !Exists(name)))
        return known->second.data.get();
    // Load can come back to Find for the figure that this one is like. That may add to the map,
    // but a std::map keeps its iterators valid, so known still holds afterwards.
    auto data = Load(std::string(name));
    const FigureData* const found = data.get();
    if (known == All().end())
        All()[std::string(name)] = {std::move(data)};
    else
    {
        replaced.push_back(std::exchange(known->second.data, std::move(data)));
        known->second.closed = false;
    }
    return found;
}

void FigureData::Forget(const std::string& prefix)
{
    for (auto& [name, known] : All())
        known.closed |= name.starts_with(prefix);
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
