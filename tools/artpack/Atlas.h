#pragma once

#include "Contents.h"
#include "Image.h"

#include <vector>

// All images of an atlas at one scale, laid out on pages.
class Atlas
{
public:
    struct Page
    {
        Image image;
        bool opaque = false;
    };
    struct Slot
    {
        int page = -1; // none: the image is empty
        int x = 0, y = 0;
        int width = 0, height = 0;
        Drawing::Box area; // in the units of the drawing
    };

    Atlas(const Contents& contents, double scale);

    const std::vector<Page>& Pages() const { return pages; }
    const Slot& SlotOf(int image) const { return slots[static_cast<size_t>(image)]; }

private:
    void PlaceAlone(size_t index);
    void Pack(const std::vector<size_t>& indices, double scale);
    // Takes as many as there is room for, the first ones first: those of a drawing or a screen lie together, so that
    // little else is brought in with them. Gives back the others.
    std::vector<size_t> FillPage(const std::vector<size_t>& indices, int width, int height);

    std::vector<Image> images;
    std::vector<Slot> slots;
    std::vector<Page> pages;
};
