/*
 * Builds a Clip from its XML and reports what doesn't fit instead of giving up on the file.
 * ReadClip hands each track to ReadTrack, and that hands each key to ReadKey; all of them read
 * through Attributes, which remembers the names it was asked for. The times met on the way give
 * the clip its length or are checked against it.
 */
#include "scene/ClipReader.h"

#include "scene/FieldText.h"

namespace
{
// Reads the attributes of an element into a record's fields and reports what doesn't fit.
class Attributes
{
public:
    Attributes(const XmlFile& file, const pugi::xml_node& node) : file(file), node(node) {}

    template <class T>
    void Read(const char* name, T& value)
    {
        // Noted even when the attribute is missing, which leaves the value at its default.
        known.emplace_back(name);
        if (const auto attribute = node.attribute(name))
            Guard(attribute, [&] { FieldText::Read(&value, ValueTypeOf<T>(), attribute.value(), {}); });
    }

    // Has to come after the last Read, since whatever wasn't asked for by then counts as unknown.
    void ReportUnknown() const
    {
        for (const auto& attribute : node.attributes())
            if (std::find(known.begin(), known.end(), attribute.name()) == known.end())
                file.Report(attribute, "<" + std::string(node.name()) + "> has no such attribute");
    }

    template <class Call>
    void Guard(const pugi::xml_attribute& attribute, const Call& call)
    {
        try
        {
            call();
        }
        catch (const BadText& bad)
        {
            file.Report(attribute, bad.what());
        }
    }

private:
    // Only references are kept, so the file and the node must outlive this object.
    const XmlFile& file;
    const pugi::xml_node& node;
    std::vector<std::string_view> known;
};

// Every way to write numbers is tried: only the field that a clip is played on tells what it wants.
std::array<float, 4> NumbersIn(const std::string& text)
{
    std::array<float, 4> all{};
    try
    {
        if (text.starts_with('#'))
        {
            Color color;
            FieldText::Read(&color, ValueTypeOf<Color>(), text, {});
            return {color.r, color.g, color.b, color.a};
        }
        const auto numbers = FieldText::Numbers(text);
        // The last number fills the places left: 0.6 alone becomes 0.6 four times, which suits
        // both sides of a point or any one channel, and 1 with 2 becomes 1, 2, 2, 2.
        for (std::size_t i = 0; i < all.size() && !numbers.empty(); ++i)
            all[i] = numbers[std::min(i, numbers.size() - 1)];
    }
    catch (const BadText&)
    {
    }
    // Text that is no number ends here as zeros without a report, because a field that takes text
    // uses the key's text instead.
    return all;
}

ClipKey ReadKey(const XmlFile& file, const pugi::xml_node& node, Ease curve)
{
    ClipKey key;
    key.curve = curve;
    Attributes attributes(file, node);
    attributes.Read("time", key.time);
    attributes.Read("value", key.text);
    // Overrides the curve of the track, which was put in beforehand.
    attributes.Read("curve", key.curve);
    attributes.ReportUnknown();
    key.numbers = NumbersIn(key.text);
    return key;
}

ClipTrack ReadTrack(const XmlFile& file, const pugi::xml_node& node)
{
    ClipTrack track;
    // Taken from a fresh key, so that tracks and keys share one default.
    Ease curve = ClipKey().curve;
    Attributes attributes(file, node);
    attributes.Read("field", track.field);
    attributes.Read("curve", curve);
    attributes.ReportUnknown();
    for (const auto& element : node.children())
    {
        if (std::string_view(element.name()) != "Key")
        {
            file.Report(element, "only <Key> can stand here");
            continue;
        }
        const auto& key = track.keys.emplace_back(ReadKey(file, element, curve));
        // The new key is already the last, so size - 2 is the one before it. Times must rise
        // strictly: ClipTrack::At searches them by halves and divides by the gap between two
        // neighbours, which would be 0 for two keys at 0.3.
        if (track.keys.size() > 1 && key.time <= track.keys[track.keys.size() - 2].time)
        {
            file.Report(element, "this key is no later than the one before it");
            track.keys.pop_back();
        }
    }
    if (track.keys.empty())
        file.Report(node, "a track needs keys");
    return track;
}
}

Clip ReadClip(std::string name, const XmlFile& file)
{
    Clip clip;
    clip.name = std::move(name);
    const auto root = file.Root();
    Attributes attributes(file, root);
    attributes.Read("length", clip.length);
    attributes.Read("loop", clip.loop);
    attributes.ReportUnknown();
    float last = 0;
    for (const auto& element : root.children())
    {
        const std::string_view kind = element.name();
        if (kind == "Track")
        {
            // A track without keys is dropped, because ClipTarget::Show takes a key without asking
            // whether there is one. As times rise, the last key kept is the latest.
            if (auto track = ReadTrack(file, element); !track.keys.empty())
                last = std::max(last, clip.tracks.emplace_back(std::move(track)).keys.back().time);
        }
        else if (kind == "Event")
        {
            ClipEvent& event = clip.events.emplace_back();
            Attributes ofEvent(file, element);
            ofEvent.Read("time", event.time);
            ofEvent.Read("call", event.call);
            ofEvent.ReportUnknown();
            last = std::max(last, event.time);
        }
        else
            file.Report(element, "only <Track> and <Event> can stand here");
    }
    // A length that is too short is reported but kept: with 0.3 and an event at 0.5 the clip still
    // has a length of 0.3.
    if (!root.attribute("length"))
        clip.length = last;
    else if (clip.length < last)
        file.Report(root.attribute("length"), "something comes after the end");
    // Events may stand anywhere in the file but are told in the order of this list; those with
    // equal times keep the order of the file.
    std::stable_sort(clip.events.begin(), clip.events.end(),
                     [](const ClipEvent& a, const ClipEvent& b) { return a.time < b.time; });
    return clip;
}
