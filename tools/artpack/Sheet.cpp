/*
 * Paints an overview of an atlas file as one PNG, a grid of cells with a picture and its name in
 * each. DrawSheet picks the pictures and counts them first, since SheetPainter fixes the sheet's
 * height when it is made. Ground has to come before the first Add: it covers the whole sheet and
 * sets the ink of the names.
 */
#include "Sheet.h"

#include "draw/AtlasFile.h"

#include <algorithm>
#include <cairo.h>
#include <stdexcept>

namespace
{
constexpr int kColumns = 10;
constexpr int kCell = 190;
constexpr int kText = 20;
constexpr int kGap = 10;

// Of a face that holds every expression only the usual one is shown.
bool IsShown(std::string_view part)
{
    const bool expression = part.starts_with("eyes-") || part.starts_with("mouth-") || part.starts_with("extra-");
    return !expression || part == "eyes-open" || part == "mouth-smile";
}

class SheetPainter
{
public:
    SheetPainter(const AtlasFile& atlas, int cells) : atlas(atlas)
    {
        for (const AtlasPage& page : atlas.Pages())
        {
            // The surface keeps a pointer to these pixels. When the outer vector grows, the inner
            // ones are moved and their memory stays where it is, so earlier surfaces remain valid.
            pixels.push_back(atlas.Unpack(page));
            pages.push_back(cairo_image_surface_create_for_data(reinterpret_cast<unsigned char*>(pixels.back().data()),
                                                                CAIRO_FORMAT_ARGB32, page.width, page.height,
                                                                page.width * 4));
        }
        // Rounds up to full rows: 23 cells need (23 + 9) / 10 = 3 rows, which are 630 high.
        sheet = cairo_image_surface_create(CAIRO_FORMAT_ARGB32, kColumns * kCell,
                                           (cells + kColumns - 1) / kColumns * (kCell + kText));
        context = cairo_create(sheet);
    }
    ~SheetPainter()
    {
        // This runs before the members are destroyed, whose pixels the page surfaces still use.
        cairo_destroy(context);
        cairo_surface_destroy(sheet);
        for (cairo_surface_t* page : pages)
            cairo_surface_destroy(page);
    }
    SheetPainter(const SheetPainter&) = delete;
    SheetPainter& operator=(const SheetPainter&) = delete;

    void Ground(bool dark)
    {
        cairo_set_source_rgb(context, dark ? 0.165 : 0.984, dark ? 0.086 : 0.918, dark ? 0.22 : 0.812);
        cairo_paint(context);
        ink = dark ? 1 : 0.2;
    }

    void Add(const AtlasPicture& picture)
    {
        // Cell 12 is the third of the second row: x = 2 * 190 + 10 = 390 and y = 1 * 210 + 10 =
        // 220.
        const double x = cell % kColumns * kCell + kGap, y = cell / kColumns * (kCell + kText) + kGap;
        const double room = kCell - 2 * kGap;
        // The room is 170, so a picture 340 wide is halved; a small one is never enlarged.
        const double scale = std::min({1.0, room / picture.bounds.width, room / picture.bounds.height});
        ++cell;
        cairo_save(context);
        cairo_translate(context, x + (room - picture.bounds.width * scale) / 2,
                        y + (room - picture.bounds.height * scale) / 2);
        cairo_scale(context, scale, scale);
        // Cairo applies the last change first: the corner of the bounds goes to the origin, then
        // comes the scale, then the move that centres the picture in its cell.
        cairo_translate(context, -picture.bounds.left, -picture.bounds.top);
        for (const AtlasPart& part : picture.parts)
            if (part.page >= 0 && IsShown(part.name))
                Draw(part);
        cairo_restore(context);

        cairo_set_source_rgb(context, ink, ink, ink);
        cairo_set_font_size(context, 11);
        cairo_move_to(context, x, y + room + kText);
        cairo_show_text(context, std::string(picture.name).c_str());
    }

    void Save(const std::filesystem::path& png)
    {
        if (cairo_surface_write_to_png(sheet, png.c_str()) != CAIRO_STATUS_SUCCESS)
            throw std::runtime_error("can't write " + png.string());
    }

private:
    void Draw(const AtlasPart& part)
    {
        cairo_save(context);
        cairo_translate(context, part.place.left, part.place.top);
        cairo_scale(context, part.place.width / part.w, part.place.height / part.h);
        cairo_rectangle(context, 0, 0, part.w, part.h);
        // Keeps out what lies next to the part on its page.
        cairo_clip(context);
        cairo_set_source_surface(context, pages[static_cast<size_t>(part.page)], -part.x, -part.y);
        cairo_paint(context);
        cairo_restore(context);
    }

    const AtlasFile& atlas;
    std::vector<std::vector<uint32_t>> pixels;
    std::vector<cairo_surface_t*> pages;
    cairo_surface_t* sheet = nullptr;
    cairo_t* context = nullptr;
    int cell = 0;
    double ink = 0;
};
}

void DrawSheet(const std::filesystem::path& file, const std::filesystem::path& png, bool dark)
{
    const AtlasFile atlas(file);
    std::vector<const AtlasPicture*> drawings;
    for (const AtlasPicture& picture : atlas.Pictures())
    {
        const size_t slash = picture.name.rfind('/');
        // Leaves out "a/b" if the atlas has a picture "a" as well.
        if (slash == picture.name.npos || !atlas.Find(picture.name.substr(0, slash)))
            drawings.push_back(&picture);
    }
    SheetPainter painter(atlas, static_cast<int>(drawings.size()));
    painter.Ground(dark);
    for (const AtlasPicture* picture : drawings)
        painter.Add(*picture);
    painter.Save(png);
}
