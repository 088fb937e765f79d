/*
 * Draws glyphs with FreeType, packs them into large texture pages and remembers where they are.
 * Find answers from the map or, if the frame has time left, goes through DrawGlyph: load the
 * shape, stroke it if an outline is wanted, render it, copy it into a page. Map and pages belong
 * together, since entries point at a page's texture. FreeType's faces and the one stroker are
 * shared and are set up anew before each use.
 */
#include "draw/GlyphAtlas.h"

#include "draw/Font.h"
#include "draw/FrameBudget.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_GLYPH_H
#include FT_STROKER_H
#include <cmath>
#include <cstdlib>
#include <map>
#include <memory>
#include <tuple>
#include <vector>

namespace
{
constexpr int kPageSize = 1024;
constexpr int kRim = 1; // clear pixels round each letter
constexpr std::size_t kMostPages = 6;
constexpr double kForLetters = 4; // times the usual budget: a word that is missing is seen at once

// Letters stand in rows, each as high as its first one needs.
class Page
{
public:
    Page() : texture(kPageSize, kPageSize, pixels.get()) {}

    bool Place(int width, int height, int& x, int& y)
    {
        // A letter must fill at least three quarters of the row's height, so that small ones don't
        // waste high rows: a row of 40 takes heights from 30 to 40.
        for (Row& row : rows)
            if (height <= row.height && height * 4 >= row.height * 3 && row.used + width <= kPageSize)
            {
                x = std::exchange(row.used, row.used + width);
                y = row.top;
                return true;
            }
        const int top = rows.empty() ? 0 : rows.back().top + rows.back().height;
        if (top + height > kPageSize || width > kPageSize)
            return false;
        rows.push_back({top, height, width});
        x = 0;
        y = top;
        return true;
    }

    void Clear()
    {
        rows.clear();
        // Copy doesn't write the rim round a letter, so what stood here before would show there.
        std::fill_n(pixels.get(), kPageSize * kPageSize, 0);
        texture.Changed(0, kPageSize, true);
    }

    // Rows in which no letter stands yet take no memory: the system hands out clear pages when they are touched.
    std::unique_ptr<std::uint32_t[], decltype(&std::free)> pixels{
        static_cast<std::uint32_t*>(std::calloc(kPageSize * kPageSize, sizeof(std::uint32_t))), std::free};
    // Must stay below the pixels: members are made in this order, and the texture is given their
    // address.
    Texture texture;

private:
    struct Row
    {
        int top, height, used;
    };
    std::vector<Row> rows;
};

struct State
{
    // Held by pointer, because glyphs keep the address of a page's texture while this vector
    // grows.
    std::vector<std::unique_ptr<Page>> pages;
    std::map<GlyphLook, DrawnGlyph> glyphs;
};

State& Drawn()
{
    static State state;
    return state;
}

Page& PageFor(int width, int height, int& x, int& y)
{
    auto& pages = Drawn().pages;
    for (const auto& page : pages)
        if (page->Place(width, height, x, y))
            return *page;
    pages.push_back(std::make_unique<Page>());
    // Fits for certain on an empty page, as Copy has turned away what is larger than one.
    pages.back()->Place(width, height, x, y);
    return *pages.back();
}

FT_Stroker StrokerOf(FT_Face face, int width)
{
    static const FT_Stroker stroker = [face]
    {
        FT_Stroker made = nullptr;
        FT_Stroker_New(face->glyph->library, &made);
        return made;
    }();
    FT_Stroker_Set(stroker, width, FT_STROKER_LINECAP_ROUND, FT_STROKER_LINEJOIN_ROUND, 0);
    return stroker;
}

DrawnGlyph Copy(const FT_BitmapGlyphRec_& glyph)
{
    const FT_Bitmap& bitmap = glyph.bitmap;
    const int width = static_cast<int>(bitmap.width), height = static_cast<int>(bitmap.rows);
    if (width == 0 || height == 0 || width + 2 * kRim > kPageSize || height + 2 * kRim > kPageSize)
        return {};
    // FreeType counts the top upwards from the base line, we count downwards. A bitmap of 10 by 12
    // with left 1 and top 12 becomes 12 by 14 with left 0 and top -13.
    DrawnGlyph drawn{nullptr, 0, 0, width + 2 * kRim, height + 2 * kRim, glyph.left - kRim, -glyph.top - kRim};
    Page& page = PageFor(drawn.width, drawn.height, drawn.x, drawn.y);
    drawn.texture = &page.texture;
    for (int row = 0; row < height; ++row)
    {
        const unsigned char* const from = bitmap.buffer + row * bitmap.pitch;
        std::uint32_t* const to = page.pixels.get() + (drawn.y + kRim + row) * kPageSize + drawn.x + kRim;
        // The coverage goes into all four parts of the colour: 0x80 becomes 0x80808080.
        for (int column = 0; column < width; ++column)
            to[column] = from[column] * 0x01010101u;
    }
    page.texture.Changed(drawn.y, drawn.y + drawn.height);
    return drawn;
}

FT_Glyph LoadGlyph(const GlyphLook& look, int size)
{
    const Font& font = Fonts::At(look.font);
    const FT_Face face = font.Face();
    const auto scaled = std::lround(static_cast<float>(size) * font.Scale());
    // At 72 dots per inch a point is a pixel, so the size stays in 1/64 pixels.
    FT_Set_Char_Size(face, scaled, scaled, 72, 72);
    FT_Glyph glyph = nullptr;
    if (FT_Load_Glyph(face, look.glyph, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP) == 0)
        FT_Get_Glyph(face->glyph, &glyph);
    return glyph;
}

// Going round a letter takes much longer than drawing it, so it is done once for all sizes and places.
FT_Glyph LoadOutlined(const GlyphLook& look)
{
    constexpr int kSize = 64 * 64, kStep = 8; // widths differ a little after rounding
    constexpr std::size_t kMost = 512;
    using Key = std::tuple<int, std::uint32_t, int>;
    static auto& known = *new std::map<Key, FT_Glyph>; // the fonts may be gone before it
    // The width as it would be at 64 pixels, rounded to steps of 8 and at least one step. A size
    // of 1280 with an outline of 96 gives 307, then 304.
    const int outline = std::max((look.outline * kSize / look.size + kStep / 2) / kStep, 1) * kStep;
    // Has to happen before the reference below is taken. Callers have copies of their own, so
    // nothing they hold is freed.
    if (known.size() >= kMost)
    {
        for (const auto& [key, glyph] : known)
            FT_Done_Glyph(glyph);
        known.clear();
    }
    FT_Glyph& large = known[{look.font, look.glyph, outline}];
    if (!large)
    {
        large = LoadGlyph(look, kSize);
        // Keeps the outer border and frees the plain shape it came from.
        if (large)
            FT_Glyph_StrokeBorder(&large, StrokerOf(Fonts::At(look.font).Face(), outline), false, true);
    }
    FT_Glyph glyph = nullptr;
    if (!large || FT_Glyph_Copy(large, &glyph) != 0)
        return nullptr;
    // In 16.16 fixed point: a size of 1280 gives 20480, which is 0.3125. The copy is scaled, so
    // the large one stays as it is for other sizes.
    const FT_Fixed scale = look.size * 0x10000L / kSize;
    const FT_Matrix size{scale, 0, 0, scale};
    FT_Glyph_Transform(glyph, &size, nullptr);
    return glyph;
}

DrawnGlyph DrawGlyph(const GlyphLook& look)
{
    if (look.size <= 0)
        return {};
    FT_Glyph glyph = look.outline > 0 ? LoadOutlined(look) : LoadGlyph(look, look.size);
    if (!glyph)
        return {};
    // A quarter of a pixel is 16/64.
    FT_Vector shift{look.shift * 16, 0};
    DrawnGlyph drawn;
    // On success the bitmap takes the place of the shape, which is freed; on failure the shape
    // stays. Either way one glyph is left to free below.
    if (FT_Glyph_To_Bitmap(&glyph, FT_RENDER_MODE_NORMAL, &shift, true) == 0)
        drawn = Copy(*reinterpret_cast<FT_BitmapGlyph>(glyph));
    FT_Done_Glyph(glyph);
    return drawn;
}
}

const DrawnGlyph& GlyphAtlas::Find(const GlyphLook& look)
{
    auto& glyphs = Drawn().glyphs;
    const auto found = glyphs.lower_bound(look);
    if (found != glyphs.end() && found->first == look)
        return found->second;
    static const DrawnGlyph later{};
    // Being late isn't remembered in the map, so the next call for this look tries again.
    if (FrameBudget::IsSpent(look.outline > 0 ? 1 : kForLetters))
        return later;
    const FrameBudget::Preparation preparation;
    // Results without a texture are kept too, so a space is loaded once.
    return glyphs.emplace_hint(found, look, DrawGlyph(look))->second;
}

void GlyphAtlas::Tidy()
{
    State& drawn = Drawn();
    if (drawn.pages.size() <= kMostPages)
        return;
    drawn.glyphs.clear();
    for (const auto& page : drawn.pages)
        page->Clear();
}
