/*
 * Turns a text that is already laid out into textured quads for the draw list. DrawList::Text
 * makes one TextPass and runs it from back to front: shadow, outline, letters. The pass settles
 * once at which size glyphs are wanted from the atlas. Each run then looks up glyph after glyph,
 * adds a quad for it and closes an item whenever the texture changes.
 */
#include "draw/DrawList.h"
#include "draw/GlyphAtlas.h"
#include "draw/Text.h"
#include "draw/View.h"

namespace
{
// Letters are drawn at the size in which they rest. While a text grows or shrinks they are stretched, or every frame
// would draw them all anew.
float RestingScale(float wanted, float usual)
{
    const float relation = wanted / usual;
    if (relation > 0.5f && relation < 1.3f)
        return usual;
    // Goes in steps of two, from a quarter to four times the usual size: a relation of 1.5 gives
    // twice the usual, 0.4 gives half. The clamp also keeps a text shrunk to nothing from reaching
    // the logarithm as 0.
    return usual * std::exp2(std::round(std::log2(std::clamp(relation, 0.25f, 4.0f))));
}

int Sixty4th(float pixels)
{
    return static_cast<int>(std::lround(pixels * 64));
}
}

// One pass over all letters: the shadow, the outline or the letters themselves.
class DrawList::TextPass
{
public:
    TextPass(DrawList& list, const TextLayout& layout, const Affine& at, float size)
        : list(list), layout(layout), screen(list.ToScreen(at)), size(size)
    {
        const float height = std::hypot(screen.c, screen.d) * list.Pixel();
        scale = RestingScale(height, static_cast<float>(list.frame.height) / View::kDesignHeight);
        // Whole pixels suit only a text that is neither turned nor mirrored and is shown at the
        // height it is drawn in. Others go through the full transform in Add.
        snaps = screen.b == 0 && screen.c == 0 && screen.a > 0 && std::abs(height / scale - 1) < 1e-3f;
    }

    void Run(Vec2 offset, float outline, Color color)
    {
        const std::uint32_t shade = list.Shade(color);
        if (shade == 0)
            return;
        GlyphLook look{0, 0, Sixty4th(size * scale), Sixty4th(outline * scale), 0};
        const Texture* texture = nullptr;
        std::size_t firstVertex = list.vertices.size(), firstIndex = list.indices.size();
        for (const TextLayout::Letter& letter : layout.letters)
        {
            look.font = letter.font;
            look.glyph = letter.glyph;
            Vec2 pen = screen * ((letter.at + offset) * list.Pixel());
            if (snaps)
            {
                const float quarters = std::round(pen.x * 4);
                pen = {std::floor(quarters / 4), std::round(pen.y)};
                // A pen at 10.6 has 42 quarters: it moves to 10 with a shift of 2. One at 10.9 has
                // 44, which is pixel 11 with a shift of 0. The shift stays within 0 to 3, so
                // snapping needs at most four variants of a look.
                look.shift = static_cast<int>(quarters - pen.x * 4);
            }
            const DrawnGlyph& glyph = GlyphAtlas::Find(look);
            // A space or a letter that is late. Letters carry their own places, so skipping one
            // moves no other.
            if (!glyph.texture)
                continue;
            if (texture && texture != glyph.texture)
            {
                list.Close(texture, firstVertex, firstIndex);
                firstVertex = list.vertices.size();
                firstIndex = list.indices.size();
            }
            texture = glyph.texture;
            Add(glyph, pen, shade);
        }
        if (texture)
            list.Close(texture, firstVertex, firstIndex);
    }

private:
    void Add(const DrawnGlyph& glyph, Vec2 pen, std::uint32_t shade) const
    {
        const float back = snaps ? 1 : list.Pixel() / scale; // from the drawn letter's pixels to the text's own measure
        const Affine at =
            snaps ? Affine{1, 0, 0, -1, pen.x, pen.y} : Affine{screen.a, screen.b, screen.c, screen.d, pen.x, pen.y};
        const auto number = [](int value) { return static_cast<float>(value); };
        // The glyph's top counts downwards, the rectangle upwards: a top of -20 and a height of 24
        // reach from -4 to 20. That is why uvMin takes the lower edge in the texture.
        const Rect rect{Vec2{number(glyph.left), number(-glyph.top - glyph.height)} * back,
                        Vec2{number(glyph.width), number(glyph.height)} * back};
        const Vec2 texel{1 / number(glyph.texture->Width()), 1 / number(glyph.texture->Height())};
        list.Quad(at, rect, Vec2{number(glyph.x), number(glyph.y + glyph.height)} * texel,
                  Vec2{number(glyph.x + glyph.width), number(glyph.y)} * texel, shade);
    }

    DrawList& list;
    const TextLayout& layout;
    Affine screen;
    float size, scale;
    bool snaps;
};

void DrawList::Text(const Lettering& style, const TextLayout& layout, const Affine& at, Color tint)
{
    TextPass pass(*this, layout, at, style.size * layout.scale);
    const float outline = style.outline * layout.scale;
    if (style.shadow != Vec2{})
        pass.Run(style.shadow * layout.scale, outline, style.shadowColor * tint);
    if (outline > 0)
        pass.Run({}, outline, style.outlineColor * tint);
    pass.Run({}, 0, style.color * tint);
}
