/*
 * Draws the requested images at one scale and lays them out on pages. The constructor renders them
 * in parallel, finds those that look alike and gives only the first of each kind a place: opaque
 * ones get a page each, the others are packed together. Twins then copy page and position from the
 * first, but keep an area of their own. PlaceAlone and FillPage write slots before they add the
 * page, so a slot's page number is the count of pages at that moment.
 */
#include "Atlas.h"

#include "Parallel.h"
#include "Renderer.h"

#include <algorithm>
#include <numeric>
#include <unordered_map>

#define STB_RECT_PACK_IMPLEMENTATION
#include <stb/stb_rect_pack.h>

namespace
{
constexpr int kPageWidth = 512, kPageHeight = 512; // at scale 1; a larger picture has a page to itself
constexpr int kLongest = 4096;                     // more is too much for some graphics chips
constexpr int kSpacing = 4;                        // between pictures, so that smaller copies of a page keep them apart

// With the space behind it. As pictures begin at multiples of that, a smaller copy looks the same wherever they lie.
int Room(int length)
{
    // Leaves 4 to 7 pixels free and ends at a multiple of 4: 8 becomes 12, 9 becomes 16.
    return (length + 2 * kSpacing - 1) / kSpacing * kSpacing;
}

size_t Hash(const Image& image)
{
    return std::accumulate(image.pixels.begin(), image.pixels.end(), static_cast<size_t>(image.width),
                           [](size_t hash, uint32_t pixel) { return (hash ^ pixel) * 0x100000001b3u; });
}

// For each image the first one that looks the same.
std::vector<size_t> FindTwins(const std::vector<Image>& images)
{
    std::vector<size_t> twins(images.size());
    // Different images can share a hash, so LooksLike has the last word.
    std::unordered_multimap<size_t, size_t> seen;
    for (size_t i = 0; i < images.size(); ++i)
    {
        const size_t hash = Hash(images[i]);
        const auto [begin, end] = seen.equal_range(hash);
        const auto twin =
            std::find_if(begin, end, [&](const auto& entry) { return images[entry.second].LooksLike(images[i]); });
        twins[i] = twin == end ? i : twin->second;
        if (twins[i] == i)
            seen.emplace(hash, i);
    }
    return twins;
}
}

// slots takes its length from images, which works because images is declared before it.
Atlas::Atlas(const Contents& contents, double scale) : images(contents.Images().size()), slots(images.size())
{
    const std::vector<ImageRequest>& requests = contents.Images();
    ForEachParallel(images.size(), [&](size_t i) { images[i] = Render(requests[i], scale * requests[i].zoom); });

    const std::vector<size_t> twins = FindTwins(images);
    std::vector<size_t> packed;
    for (size_t i = 0; i < images.size(); ++i)
    {
        // A twin gets its place further down, and an empty image keeps page -1.
        if (twins[i] != i || images[i].width == 0)
            continue;
        if (requests[i].opaque)
            PlaceAlone(i);
        else
            packed.push_back(i);
    }
    Pack(packed, scale);

    for (size_t i = 0; i < images.size(); ++i)
    {
        const Image& image = images[i];
        // The first twin never comes after i, so its place is settled by now. The area is worked
        // out anew, as images that look alike can come from different spots or zooms. At scale 2
        // and zoom 1, 10 pixels from the left are 5 units.
        slots[i] = slots[twins[i]];
        const double pixels = scale * requests[i].zoom;
        slots[i].area = {requests[i].area.left + image.left / pixels, requests[i].area.top + image.top / pixels,
                         image.width / pixels, image.height / pixels};
    }
}

void Atlas::PlaceAlone(size_t index)
{
    Image& image = images[index];
    slots[index] = {static_cast<int>(pages.size()), 0, 0, image.width, image.height, {}};
    pages.push_back({std::move(image), true}); // its size stays readable
}

void Atlas::Pack(const std::vector<size_t>& indices, double scale)
{
    const int width = static_cast<int>(kPageWidth * scale), height = static_cast<int>(kPageHeight * scale);
    // What doesn't fit a common page gets one of its own size: at scale 2, where pages are 1024 by
    // 1024, that is so for a picture of 1500 by 300.
    std::vector<size_t> small;
    for (const size_t i : indices)
        if (images[i].width <= width && images[i].height <= height)
            small.push_back(i);
        else if (std::max(images[i].width, images[i].height) > kLongest)
            throw std::runtime_error("a picture is larger than a page can be");
        else
            FillPage({i}, images[i].width, images[i].height);
    // Ends because any of these fits an empty page, so each round places at least one.
    while (!small.empty())
        small = FillPage(small, width, height);
}

std::vector<size_t> Atlas::FillPage(const std::vector<size_t>& indices, int pageWidth, int pageHeight)
{
    std::vector<stbrp_rect> boxes;
    // The page gets the extra space too: what lies behind the last picture may hang over the edge,
    // so a picture 512 wide still fits a page of 512.
    int free = Room(pageWidth) * Room(pageHeight);
    for (const size_t i : indices)
    {
        const stbrp_rect box{static_cast<int>(i), Room(images[i].width), Room(images[i].height), 0, 0, 0};
        // Offers no more than the area could hold at best. Pictures of 100 by 100 take 104 by 104
        // each, so 24 are offered for 516 by 516; only 16 find a place, four to a row, and 8 come
        // back.
        free -= box.w * box.h;
        if (free < 0)
            break;
        boxes.push_back(box);
    }
    std::vector<stbrp_node> nodes(static_cast<size_t>(Room(pageWidth))); // fewer can't place each width
    stbrp_context context;
    stbrp_init_target(&context, Room(pageWidth), Room(pageHeight), nodes.data(), static_cast<int>(nodes.size()));
    stbrp_pack_rects(&context, boxes.data(), static_cast<int>(boxes.size()));

    // The page shrinks to what is used, without the space at its right and bottom edges.
    int width = 0, height = 0;
    for (const stbrp_rect& box : boxes)
        if (box.was_packed)
        {
            width = std::max(width, box.x + box.w - kSpacing);
            height = std::max(height, box.y + box.h - kSpacing);
        }

    std::vector<size_t> left;
    Image page(width, height);
    for (const stbrp_rect& box : boxes)
    {
        const size_t i = static_cast<size_t>(box.id);
        if (!box.was_packed)
        {
            left.push_back(i);
            continue;
        }
        Paste(page, images[i], box.x, box.y);
        slots[i] = {static_cast<int>(pages.size()), box.x, box.y, images[i].width, images[i].height, {}};
    }
    pages.push_back({std::move(page), false});
    // Those that were never offered go behind those that didn't fit, which keeps the order of the
    // list.
    left.insert(left.end(), indices.begin() + static_cast<std::ptrdiff_t>(boxes.size()), indices.end());
    return left;
}
