/*
 * Puts a figure together from the pictures of its skins and works out where each part stands. Wear
 * fills the slots and sorts them so that a carrier comes before what hangs on it; Arrange relies
 * on that order to go through them once. Draw then uses the places from the last Arrange, so Wear,
 * Arrange and Draw have to follow each other, with a pose that has an entry for each slot.
 */
#include "figure/FigureBody.h"

#include "draw/DrawList.h"

namespace
{
// The part that a picture belongs to and the look that it gives it: "eyes-open" is the look "open" of "eyes".
std::pair<int, int> Belongs(const FigureData& data, std::string_view name)
{
    // Cuts at the last dash first, so the longest part name wins: "arm-left-open" tries itself,
    // then "arm-left", then "arm".
    for (std::size_t end = name.size(); end != name.npos && end > 0; end = name.rfind('-', end - 1))
        if (const int part = data.PartIndex(name.substr(0, end)); part >= 0)
            return {part, end == name.size() ? FigureData::kPlain : data.LookIndex(name.substr(end + 1))};
    return {-1, -1};
}

// A pack's figure may also wear what comes with the game.
std::span<const PicturePart> PartsOf(const FigureData& data, std::string_view skin)
{
    const std::string name = data.pictures + std::string(skin);
    const auto parts = Pictures::Parts(name);
    const auto prefix = name.find(':');
    // When "pack:hero" has no parts, "hero" is looked up instead.
    return parts.empty() && prefix != name.npos ? Pictures::Parts(name.substr(prefix + 1)) : parts;
}

Affine Linear(const Affine& place)
{
    return {place.a, place.b, place.c, place.d, 0, 0};
}
}

bool FigureBody::Has(const FigureData& data, std::string_view skin)
{
    return !PartsOf(data, skin).empty();
}

void FigureBody::Wear(const FigureData& data, const std::vector<std::string>& skins)
{
    slots.assign(data.parts.size(), {});
    for (std::size_t i = 0; i < slots.size(); ++i)
    {
        slots[i].still = data.parts[i].still;
        slots[i].upright = data.parts[i].upright;
    }
    for (const std::string& skin : skins)
    {
        std::vector<bool> covered(slots.size()); // a new coat also takes away the back of the old one
        for (const PicturePart& part : PartsOf(data, skin))
            Wear(data, part, covered);
    }

    order.clear();
    std::vector<bool> placed(slots.size());
    // Each pass places the parts whose carrier is already placed: if 0 hangs on 2, the first pass
    // takes 2 and the second 0. A pass that adds nothing ends it, so parts that hang on each other
    // in a ring can't hold it up; they are left out of the order.
    for (std::size_t before = slots.size(); order.size() < slots.size() && before != order.size();)
    {
        before = order.size();
        for (std::size_t i = 0; i < slots.size(); ++i)
            if (!placed[i] && (slots[i].parent < 0 || placed[static_cast<std::size_t>(slots[i].parent)]))
            {
                placed[i] = true;
                order.push_back(static_cast<int>(i));
            }
    }
}

void FigureBody::Wear(const FigureData& data, const PicturePart& part, std::vector<bool>& covered)
{
    const auto [index, look] = Belongs(data, part.name);
    if (index < 0 || look < 0)
        return;
    Slot& slot = slots[static_cast<std::size_t>(index)];
    // An unknown carrier leaves the one from an earlier skin in force.
    if (const int parent = data.PartIndex(part.parent); parent >= 0)
        slot.parent = parent;
    slot.joint = part.joint;
    // The first entry of a skin for this part drops the looks of earlier skins; further ones add
    // to it. An entry without a picture thus bares the part.
    if (!covered[static_cast<std::size_t>(index)])
        slot.looks.clear();
    covered[static_cast<std::size_t>(index)] = true;
    if (part.picture)
        slot.looks.emplace_back(look, part.picture);
}

// A part is carried by the one that it hangs on, but isn't stretched with it: a hand stays a hand on a long arm.
void FigureBody::Arrange(const Pose& pose)
{
    const PartPose& all = pose[0];
    const Affine whole = Affine::Of({all.right, all.up}, -all.turn, {all.width, all.height});
    for (const int index : order)
    {
        Slot& slot = slots[static_cast<std::size_t>(index)];
        const PartPose& own = pose[static_cast<std::size_t>(index)];
        const Slot* parent = slot.parent < 0 ? nullptr : &slots[static_cast<std::size_t>(slot.parent)];
        // `carrier` says where the joint goes and includes the stretch of the part it hangs on;
        // `frame` gives the direction without that stretch. An upright part moves along with its
        // carrier but keeps the direction of the whole figure.
        const Affine carrier = slot.still ? Affine() : parent ? parent->place : whole;
        const Affine frame = slot.still ? Affine() : parent && !slot.upright ? parent->frame : Linear(whole);

        slot.frame = frame * Affine::Of({}, -own.turn, {1, 1});
        slot.place = slot.frame * Affine{own.width, 0, 0, own.height, 0, 0};
        // Solves for the offset that puts the joint where the carrier has it, plus the part's own
        // shift. With no turns and a width of 2, a joint at x = 10 would land at 20, so the offset
        // is -10. `place` must still be without an offset here.
        const Vec2 moved = carrier * slot.joint + frame * Vec2{own.right, own.up} - slot.place * slot.joint;
        slot.place.tx = moved.x;
        slot.place.ty = moved.y;
    }
}

// A figure seen from behind shows that look of a part where there is one.
const Picture* FigureBody::Shown(const Slot& slot, int look, int view) const
{
    if (look == FigureData::kNone)
        return nullptr;
    const auto find = [&](int wanted)
    { return std::ranges::find(slot.looks, wanted, &std::pair<int, const Picture*>::first); };
    const auto end = slot.looks.end();
    // A part without a look for this view falls back to its own. A hidden part has returned above
    // and stays hidden from behind, too.
    const auto seen = view == FigureData::kPlain ? end : find(view);
    const auto found = seen == end ? find(look) : seen;
    return found == end ? nullptr : found->second;
}

bool FigureBody::Shows(const Pose& pose, int view, int part) const
{
    const auto index = static_cast<std::size_t>(part);
    return Shown(slots[index], pose[index].look, view) != nullptr;
}

void FigureBody::Draw(const Pose& pose, int view, const Affine& at, Color tint, DrawList& list) const
{
    const float pixel = list.Pixel();
    // Goes by the order of the slots, not by who carries whom: what comes later lies on top.
    for (std::size_t i = 0; i < slots.size(); ++i)
        if (const Picture* picture = Shown(slots[i], pose[i].look, view))
        {
            Affine place = slots[i].place;
            // Only the offsets are lengths in pixels; turn and stretch have no unit.
            place.tx *= pixel;
            place.ty *= pixel;
            list.Add(*picture, at * place, tint);
        }
}
