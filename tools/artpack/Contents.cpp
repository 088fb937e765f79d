/*
 * Gathers pictures and the images they need, and lets equal image requests share one index. The
 * Add for a drawing turns each of its parts into a request, passes that to the Add for images and
 * keeps the index in the picture's part. The index is the place in images and later in the slots
 * of Atlas, so images may only grow at its end.
 */
#include "Contents.h"

#include <algorithm>
#include <sstream>

namespace
{
// Only the swaps that a layer shows count: all shoes of one colour are one image, whoever wears them.
void DropIdleSwaps(ImageRequest::Layer& layer)
{
    const auto colours = layer.drawing->Colours(layer.part);
    std::erase_if(layer.swaps,
                  [&](const auto& swap) { return swap.first == swap.second || !colours.contains(swap.first); });
}

std::string Key(const ImageRequest& request)
{
    std::ostringstream key;
    key << request.area.left << ' ' << request.area.width << ' ' << request.opaque << ' ' << request.zoom;
    for (const ImageRequest::Layer& layer : request.layers)
    {
        key << '|' << layer.drawing->FileName() << '#' << layer.part;
        for (const auto& [from, to] : layer.swaps)
            key << from << to;
    }
    return key.str();
}
}

int Contents::Add(ImageRequest request)
{
    // Has to happen before Key, or a swap that changes nothing would make a second image.
    for (ImageRequest::Layer& layer : request.layers)
        DropIdleSwaps(layer);
    const auto [found, isNew] = known.emplace(Key(request), static_cast<int>(images.size()));
    if (isNew)
        images.push_back(std::move(request));
    return found->second;
}

void Contents::Add(const std::string& name, const std::shared_ptr<const Drawing>& drawing, const ColourSwaps& swaps,
                   const std::vector<ImageRequest::Layer>& details, const std::vector<std::string>& without)
{
    const Drawing::Box& box = drawing->ViewBox();
    const Point anchor = drawing->Anchor();
    const Point origin = {-anchor.x, -anchor.y};
    Picture picture{name, {box.left - anchor.x, box.top - anchor.y, box.width, box.height}};
    picture.border = drawing->Border().value_or(picture.border);

    const auto add = [&](const Drawing::Part& part, const ImageRequest::Layer& layer)
    {
        // Details are cut to the box of this drawing too and placed by its anchor, so both
        // drawings need the same coordinates.
        const int image = Add({.layers = {layer}, .area = box, .whole = drawing->Border().has_value()});
        // With the anchor at 50, 100, a pivot at 60, 20 becomes 10, -80.
        picture.parts.push_back(
            {part.name, part.parent, image, {part.pivot.x - anchor.x, part.pivot.y - anchor.y}, origin});
    };
    for (const Drawing::Part& part : drawing->Parts())
        if (std::ranges::find(without, part.name) == without.end())
            add(part, {drawing, part.name, swaps});
    // A drawing without named parts becomes one nameless part that shows all of it. This is not so
    // for one whose parts were all left out.
    if (drawing->Parts().empty())
        add({"", "", anchor}, {drawing, "", swaps});
    for (const ImageRequest::Layer& detail : details)
        add(*detail.drawing->FindPart(detail.part), detail);
    Add(std::move(picture));
}
