/*
 * Turns a figure's XML into FigureData in one call of Read, which moves the result out. It starts
 * from a copy of the figure named by like, or from an empty one, then adds parts, blinks and
 * animations in that order, because blinks and animations refer to parts by index. Names of looks
 * become indices into data.looks and are added as they turn up. An animation first takes what it
 * inherits and then puts its own moves and looks over that. Mistakes go to file.Report, and
 * reading goes on.
 */
#include "figure/FigureReader.h"

#include <charconv>

namespace
{
struct Channel
{
    std::string_view name;
    float PartPose::*value;
};
constexpr Channel kChannels[] = {{"turn", &PartPose::turn},
                                 {"right", &PartPose::right},
                                 {"up", &PartPose::up},
                                 {"width", &PartPose::width},
                                 {"height", &PartPose::height}};

// Trims spaces and line breaks and drops empty pieces, so double blanks and a trailing comma do no
// harm. "0 150, 0.6 130" cut at commas gives "0 150" and "0.6 130".
std::vector<std::string_view> Split(std::string_view text, char by)
{
    std::vector<std::string_view> pieces;
    for (std::size_t begin = 0; begin <= text.size();)
    {
        const std::size_t end = std::min(text.find(by, begin), text.size());
        std::string_view piece = text.substr(begin, end - begin);
        while (piece.starts_with(' ') || piece.starts_with('\n'))
            piece.remove_prefix(1);
        while (piece.ends_with(' ') || piece.ends_with('\n'))
            piece.remove_suffix(1);
        if (!piece.empty())
            pieces.push_back(piece);
        begin = end + 1;
    }
    return pieces;
}

bool ReadNumber(std::string_view text, float& number)
{
    const char* const end = text.data() + text.size();
    // The whole text has to be the number: "12px" stops before the end and is refused.
    return std::from_chars(text.data(), end, number).ptr == end && !text.empty();
}

// Replaces what the other one says of the same part.
template <class Change, class Same>
void Put(std::vector<Change>& changes, Change change, const Same& same)
{
    const auto old = std::ranges::find_if(changes, [&](const Change& other) { return same(other, change); });
    if (old == changes.end())
        changes.push_back(std::move(change));
    else
        *old = std::move(change);
}

void Put(FigureAnimation& animation, FigureAnimation::Move move)
{
    Put(animation.moves, std::move(move), [](auto& a, auto& b) { return a.part == b.part && a.value == b.value; });
}

// A part has one move for each channel but a single list of looks, so here the part alone decides
// what is replaced.
void Put(FigureAnimation& animation, FigureAnimation::Look look)
{
    Put(animation.looks, std::move(look), [](auto& a, auto& b) { return a.part == b.part; });
}
}

FigureData FigureReader::Read()
{
    Begin();
    for (const pugi::xml_node& node : file.Root().children("Part"))
        ReadPart(node);
    for (const pugi::xml_node& node : file.Root().children("Blink"))
        ReadBlink(node);
    for (const pugi::xml_node& node : file.Root().children("Animation"))
        ReadAnimation(node);
    return std::move(data);
}

void FigureReader::Begin()
{
    const pugi::xml_attribute like = file.Root().attribute("like");
    const FigureData* const model = like ? FigureData::Find(like.value()) : nullptr;
    if (like && !model)
        file.Report(like, "there is no such figure");
    // A copy, so the model stays as it is. New parts go behind the copied ones, which keep the
    // indices that the copied animations and blinks rely on.
    data = model ? *model : FigureData();
    if (const auto pictures = file.Root().attribute("pictures"))
        data.pictures = pictures.value();
}

void FigureReader::ReadPart(const pugi::xml_node& node)
{
    data.parts.push_back({node.attribute("name").value(), Look(node.attribute("look").as_string("plain")),
                          node.attribute("swing").as_float(), node.attribute("still").as_bool(),
                          node.attribute("upright").as_bool()});
}

void FigureReader::ReadBlink(const pugi::xml_node& node)
{
    const int part = Part(node, node.attribute("part").value());
    if (part >= 0)
        data.blinks.push_back({part, Look(node.attribute("look").value()), Look(node.attribute("becomes").value())});
}

void FigureReader::ReadAnimation(const pugi::xml_node& node)
{
    FigureAnimation animation;
    // Read before like, because Inherit stretches to this length; without one, the first animation
    // named there brings its own. The other attributes are read after like, so that they win over
    // what was inherited.
    animation.length = node.attribute("length").as_float();
    if (const auto names = node.attribute("like"))
        Inherit(animation, names);
    animation.loop = node.attribute("loop").as_bool(animation.loop);
    if (const std::string_view facing = node.attribute("facing").value(); !facing.empty())
        animation.facing = facing == "left" ? Facing::Left : Facing::Right;
    if (const auto view = node.attribute("view"))
        animation.view = Look(view.value());
    if (const auto level = node.attribute("level"))
        ReadLevel(animation, level);
    if (animation.length <= 0)
        return file.Report(node, "an animation needs a length");

    // Children come after loop and length, since ReadKeys checks the key times against both.
    for (const pugi::xml_node& child : node.children())
        if (child.name() == std::string_view("Event"))
            ReadEvent(animation, child);
        else if (child.type() == pugi::node_element)
            ReadMoves(animation, child);
    // Stored last, so like finds just the animations read before this one and those of the model.
    // A figure can therefore redo its model's "idle" with like="idle".
    data.animations[node.attribute("name").value()] = std::move(animation);
}

void FigureReader::ReadLevel(FigureAnimation& animation, const pugi::xml_attribute& attribute)
{
    const auto words = Split(attribute.value(), ' ');
    animation.level = words.size() == 2 ? data.PartIndex(words[0]) : -1;
    // With a wrong number of words level is -1, and the test ends before it touches words[1].
    if (animation.level < 0 || !ReadNumber(words[1], animation.levelHeight))
        file.Report(attribute, "a part and its height expected");
}

// What it has from others is stretched to its own length. Facing and view are those of the first one.
void FigureReader::Inherit(FigureAnimation& animation, const pugi::xml_attribute& names)
{
    bool first = true;
    for (const std::string_view name : Split(names.value(), ' '))
    {
        const FigureAnimation* const other = data.Animation(name);
        if (!other)
        {
            file.Report(names, "no animation above is called " + std::string(name));
            continue;
        }
        FigureAnimation copy = *other;
        // An own length of 1.2 and another of 0.6 give a stretch by 2.
        if (animation.length > 0)
            copy.Stretch(animation.length / copy.length);
        // The first one is taken whole, events included. Later ones give just their moves and
        // looks, which replace earlier ones for the same part and channel. If no length was given,
        // the first one's length holds from here on, and the rest are stretched to it.
        if (std::exchange(first, false))
            animation = copy;
        for (auto& move : copy.moves)
            Put(animation, std::move(move));
        for (auto& look : copy.looks)
            Put(animation, std::move(look));
    }
}

void FigureReader::ReadMoves(FigureAnimation& animation, const pugi::xml_node& node)
{
    const int part = Part(node, node.name());
    if (part < 0)
        return;
    for (const pugi::xml_attribute& attribute : node.attributes())
    {
        if (attribute.name() == std::string_view("look"))
        {
            Put(animation, FigureAnimation::Look{part, ReadLooks(animation, attribute)});
            continue;
        }
        const auto channel = std::ranges::find(kChannels, std::string_view(attribute.name()), &Channel::name);
        if (channel == std::end(kChannels))
            file.Report(attribute, "a part has turn, right, up, width, height and look");
        else if (auto keys = ReadKeys(animation, attribute); !keys.empty())
            Put(animation, {part, channel->value, Curve(std::move(keys), animation.loop ? animation.length : 0)});
    }
}

void FigureReader::ReadEvent(FigureAnimation& animation, const pugi::xml_node& node)
{
    animation.events.push_back({node.attribute("at").as_float(), node.attribute("name").value()});
}

std::vector<Curve::Key> FigureReader::ReadKeys(const FigureAnimation& animation, const pugi::xml_attribute& attribute)
{
    std::vector<Curve::Key> keys;
    for (const std::string_view text : Split(attribute.value(), ','))
    {
        const auto numbers = Split(text, ' ');
        Curve::Key key;
        const bool good = numbers.size() == 1 ? ReadNumber(numbers[0], key.value)
                                              : numbers.size() == 2 && ReadNumber(numbers[0], key.time) &&
                                                    ReadNumber(numbers[1], key.value);
        // The time of a loop wraps before it reaches the length, so a key at 1.2 in a loop of 1.2
        // is refused, while an animation that ends may have one there.
        const float end = animation.loop ? std::nextafter(animation.length, 0.0f) : animation.length;
        if (!good || key.time > end || (!keys.empty() && key.time <= keys.back().time))
        {
            file.Report(attribute, "time and value of each key expected, in their order and within the length");
            return {};
        }
        keys.push_back(key);
    }
    return keys;
}

std::vector<std::pair<float, int>> FigureReader::ReadLooks(const FigureAnimation& animation,
                                                           const pugi::xml_attribute& attribute)
{
    std::vector<std::pair<float, int>> changes;
    for (const std::string_view text : Split(attribute.value(), ','))
    {
        const auto words = Split(text, ' ');
        float time = 0;
        // A lone name counts from time 0: "glad, 0.9 open" gives glad at 0 and open at 0.9. A bad
        // entry is left out alone, unlike in ReadKeys, where it voids the whole list.
        if (words.size() > 2 || (words.size() == 2 && !ReadNumber(words[0], time)) || time > animation.length)
            file.Report(attribute, "time and name of each look expected");
        else
            changes.emplace_back(time, Look(words.back()));
    }
    return changes;
}

int FigureReader::Part(const pugi::xml_node& node, std::string_view name)
{
    const int part = data.PartIndex(name);
    if (part < 0)
        file.Report(node, "this figure has no part " + std::string(name));
    return part;
}

// An unknown name isn't an error but gets the next free index. With just "plain" and "none" known,
// "open" becomes 2 and is found as 2 from then on.
int FigureReader::Look(std::string_view name)
{
    const int known = data.LookIndex(name);
    if (known >= 0)
        return known;
    data.looks.emplace_back(name);
    return static_cast<int>(data.looks.size()) - 1;
}
