/*
 * Fills shapes row by row with SSE2. Fill chooses one function for the whole shape, asks the shape
 * for the pixels of each row, cuts them to the target's area and hands them on as a Span. Pixels
 * are widened to 16 bits per part, tinted, blended and packed again; Blend relies on colours with
 * alpha multiplied in. For textures, Walk counts up the places and Sampler mixes the texels there.
 * Where CanFillWide allows, long runs go to the wide functions and only the rest is done here.
 */
#include "draw/RasterFill.h"

#include "draw/RasterWide.h"

#include <algorithm>
#include <cmath>
#include <emmintrin.h>

// Four colour parts of 16 bits fill half a register, so two pixels are worked on together.
namespace
{
struct Span
{
    std::uint32_t* pixels; // of the row
    int begin, end, y;
};

const __m128i kZero = _mm_setzero_si128();

__m128i Widen(std::uint32_t pixel)
{
    return _mm_unpacklo_epi8(_mm_cvtsi32_si128(static_cast<int>(pixel)), kZero);
}

__m128i Twice(__m128i half)
{
    return _mm_unpacklo_epi64(half, half);
}

// source + target * (1 - source's alpha)
__m128i Blend(__m128i source, __m128i target)
{
    __m128i alpha = _mm_shufflehi_epi16(_mm_shufflelo_epi16(source, 0xff), 0xff);
    alpha = _mm_add_epi16(alpha, _mm_srli_epi16(alpha, 7)); // 255 becomes 256
    // Alpha 0 leaves 256, so that the target stays exact; alpha 128 has become 129 and leaves 127.
    // The product, at most 255 * 256 = 65280, just fits 16 bits without a sign.
    const __m128i rest = _mm_sub_epi16(_mm_set1_epi16(256), alpha);
    return _mm_add_epi16(source, _mm_srli_epi16(_mm_mullo_epi16(target, rest), 8));
}

// The tint has to be stretched to 0 to 256 before, as in Lay: 256 gives the pixel back unchanged,
// while 255 would turn 255 into 254.
__m128i Tint(__m128i pixels, __m128i tint)
{
    return _mm_srli_epi16(_mm_mullo_epi16(pixels, tint), 8);
}

void Store(std::uint32_t* pixel, __m128i wide)
{
    *pixel = static_cast<std::uint32_t>(_mm_cvtsi128_si32(_mm_packus_epi16(wide, wide)));
}

void StoreTwo(std::uint32_t* pixels, __m128i wide)
{
    _mm_storel_epi64(reinterpret_cast<__m128i*>(pixels), _mm_packus_epi16(wide, wide));
}

__m128i LoadTwo(const std::uint32_t* pixels)
{
    return _mm_unpacklo_epi8(_mm_loadl_epi64(reinterpret_cast<const __m128i*>(pixels)), kZero);
}

std::uint64_t Parts(__m128i tint)
{
    return static_cast<std::uint64_t>(_mm_cvtsi128_si64(tint));
}

void FillPlain(const RasterShape& shape, const Span& span)
{
    // With full alpha nothing of the target would remain in Blend, so it needn't be read.
    if (shape.color >> 24 == 255)
    {
        std::fill(span.pixels + span.begin, span.pixels + span.end, shape.color);
        return;
    }
    const __m128i color = Twice(Widen(shape.color));
    int x = span.begin;
    for (; x + 1 < span.end; x += 2)
        StoreTwo(span.pixels + x, Blend(color, LoadTwo(span.pixels + x)));
    if (x < span.end)
        Store(span.pixels + x, Blend(color, Widen(span.pixels[x])));
}

// Reads a texture between its pixels. Places are texels in 1/65536.
class Sampler
{
public:
    explicit Sampler(const Texture& texture)
        : pixels(texture.Pixels()), pitch(texture.Width()), lastX(texture.Width() - 1), lastY(texture.Height() - 1)
    {
    }

    // Whether all four neighbours lie in the texture.
    bool Inside(int u, int v) const { return u >= 0 && v >= 0 && u >> 16 < lastX && v >> 16 < lastY; }

    // The two columns beside the place, mixed from their rows.
    __m128i Columns(int u, int v) const
    {
        // Only for places that are Inside, as the texel to the right and the row below are read
        // unasked.
        const std::uint32_t* const texel = pixels + static_cast<std::ptrdiff_t>(v >> 16) * pitch + (u >> 16);
        return MixRows(texel, texel + pitch, v);
    }

    __m128i One(int u, int v) const
    {
        if (Inside(u, v))
            return MixColumns(Columns(u, v), u);
        // Outside, the texels of the border are repeated: with lastX 99 and u >> 16 at -1, both
        // columns are texel 0, so the mix can't bring in anything else.
        const int x = std::clamp(u >> 16, 0, lastX), y = std::clamp(v >> 16, 0, lastY);
        const int nextX = std::clamp((u >> 16) + 1, 0, lastX), nextY = std::clamp((v >> 16) + 1, 0, lastY);
        const std::uint32_t upper[] = {At(x, y), At(nextX, y)}, lower[] = {At(x, nextY), At(nextX, nextY)};
        return MixColumns(MixRows(upper, lower, v), u);
    }

    // The left column lies in the lower half, the right one in the upper. Only the lower half of
    // the result is the mixed pixel.
    static __m128i MixColumns(__m128i columns, int u)
    {
        return Mix(columns, _mm_unpackhi_epi64(columns, columns), _mm_set1_epi16(Part(u)));
    }

    static __m128i MixTwo(__m128i first, __m128i second, int u, int nextU)
    {
        // The left columns of both pixels go into one register and the right ones into another, so
        // one Mix serves two pixels, each with its own part.
        const __m128i parts = _mm_unpacklo_epi64(_mm_set1_epi16(Part(u)), _mm_set1_epi16(Part(nextU)));
        return Mix(_mm_unpacklo_epi64(first, second), _mm_unpackhi_epi64(first, second), parts);
    }

private:
    std::uint32_t At(int x, int y) const { return pixels[static_cast<std::ptrdiff_t>(y) * pitch + x]; }

    // Seven bits of the fraction: place 98304, which is 1.5 texels, gives 64 of 128. With eight
    // bits, a difference of 255 times the part would no longer fit a signed 16 bit number.
    static short Part(int place) { return static_cast<short>(place >> 9 & 127); }

    static __m128i Mix(__m128i a, __m128i b, __m128i part)
    {
        return _mm_add_epi16(a, _mm_srai_epi16(_mm_mullo_epi16(_mm_sub_epi16(b, a), part), 7));
    }

    static __m128i MixRows(const std::uint32_t* upper, const std::uint32_t* lower, int v)
    {
        return Mix(LoadTwo(upper), LoadTwo(lower), _mm_set1_epi16(Part(v)));
    }

    const std::uint32_t* pixels;
    int pitch, lastX, lastY;
};

// Walks over the texture along a row. A pixel's texels don't depend on where the span begins, or a part that is drawn
// anew would differ a little from what is beside it.
struct Walk
{
    Walk(const RasterShape& shape, const Span& span)
    {
        if (shape.straight)
        {
            // Along a row of a straight shape v stays the same, so stepV keeps its 0.
            u = shape.steps.U(span.begin);
            v = shape.steps.V(span.y);
            stepU = shape.steps.stepU;
            return;
        }
        // Counted from the shape's left bound with the rounded step, and in 64 bits, since the
        // product of both can exceed an int.
        const std::int64_t way = span.begin - shape.bounds.left;
        stepU = Limited(Fixed(shape.u.alongX));
        stepV = Limited(Fixed(shape.v.alongX));
        u = Limited(Fixed(shape.u.At(shape.bounds.left, span.y)) + way * stepU);
        v = Limited(Fixed(shape.v.At(shape.bounds.left, span.y)) + way * stepV);
    }
    void Step()
    {
        u += stepU;
        v += stepV;
    }

    int u = 0, v = 0, stepU = 0, stepV = 0;

private:
    static std::int64_t Fixed(double texels) { return std::llrint(std::clamp(texels, -1e9, 1e9) * 65536); }
    static int Limited(std::int64_t fixed)
    {
        constexpr std::int64_t kMost = 1 << 29; // twice that still fits
        return static_cast<int>(std::clamp(fixed, -kMost, kMost));
    }
};

template <bool Tinted, bool Opaque>
void FillSmooth(const RasterShape& shape, Span span)
{
    const Sampler sampler(*shape.texture);
    Walk at(shape, span);
    __m128i tint = Twice(Widen(shape.color));
    tint = _mm_add_epi16(tint, _mm_srli_epi16(tint, 7));

    const auto one = [&]
    {
        __m128i source = sampler.One(at.u, at.v);
        if constexpr (Tinted)
            source = Tint(source, tint);
        // span.begin and `at` move on together; all that follows relies on both meaning the same
        // pixel.
        std::uint32_t& pixel = span.pixels[span.begin++];
        Store(&pixel, Opaque ? source : Blend(source, Widen(pixel)));
        at.Step();
    };
    while (span.begin < span.end && !sampler.Inside(at.u, at.v))
        one();
    int inside = span.end; // from here on the border of the texture is near again
    // Searched from the end. Places change evenly, so when the first and the last pixel are
    // Inside, those between are too, and Columns can do without checks.
    while (inside > span.begin &&
           !sampler.Inside(at.u + (inside - 1 - span.begin) * at.stepU, at.v + (inside - 1 - span.begin) * at.stepV))
        --inside;
    // Wide filling gets multiples of four: of 11 pixels it takes 8, and the loops below do the
    // other 3.
    if (const int four = (inside - span.begin) & ~3; four > 0 && CanFillWide())
    {
        FillWide({shape.texture->Pixels(), shape.texture->Width(), at.u, at.v, at.stepU, at.stepV}, Parts(tint),
                 span.pixels + span.begin, four);
        at.u += four * at.stepU;
        at.v += four * at.stepV;
        span.begin += four;
    }
    while (span.begin + 1 < inside)
    {
        // Kept before the step, as MixTwo needs the fractions of both pixels.
        const int u = at.u;
        const __m128i first = sampler.Columns(at.u, at.v);
        at.Step();
        __m128i source = Sampler::MixTwo(first, sampler.Columns(at.u, at.v), u, at.u);
        at.Step();
        if constexpr (Tinted)
            source = Tint(source, tint);
        std::uint32_t* const pixels = span.pixels + span.begin;
        StoreTwo(pixels, Opaque ? source : Blend(source, LoadTwo(pixels)));
        span.begin += 2;
    }
    while (span.begin < span.end)
        one();
}

// Texels fall on pixels, so nothing has to be mixed.
void FillCopied(const RasterShape& shape, Span span)
{
    constexpr int kHalf = 1 << 15;
    const Texture& texture = *shape.texture;
    // What to add to a pixel's x to get its texel's, rounded to the nearest: texel 10 at screen
    // column 100 gives -90. With a texture 64 wide, the span is then cut to 90 up to 154.
    const int shift = ((shape.steps.u + kHalf) >> 16) - shape.steps.left;
    const int row = std::clamp(span.y + ((shape.steps.v + kHalf) >> 16) - shape.steps.top, 0, texture.Height() - 1);
    span.begin = std::max(span.begin, -shift);
    span.end = std::min(span.end, texture.Width() - shift);
    if (span.begin >= span.end)
        return;
    const std::uint32_t* const texels = texture.Pixels() + static_cast<std::ptrdiff_t>(row) * texture.Width() + shift;
    if (texture.Opaque() && shape.color == 0xffffffff)
        std::copy(texels + span.begin, texels + span.end, span.pixels + span.begin);
    else
        Lay(texels + span.begin, shape.color, span.pixels + span.begin, span.end - span.begin);
}

// The corners have different colours.
void FillGraded(const RasterShape& shape, const Span& span)
{
    float color[4], step[4];
    for (std::size_t i = 0; i < 4; ++i)
    {
        // Counted from the left bound, not from where the span begins, so that a part drawn anew
        // gets the same colours.
        color[i] = static_cast<float>(shape.colors[i].At(shape.bounds.left, span.y));
        step[i] = static_cast<float>(shape.colors[i].alongX);
    }
    const __m128 first = _mm_loadu_ps(color), next = _mm_loadu_ps(step);
    Walk at(shape, span);
    for (int x = span.begin; x < span.end; ++x)
    {
        const __m128 way = _mm_set1_ps(static_cast<float>(x - shape.bounds.left));
        const __m128 now = _mm_add_ps(first, _mm_mul_ps(next, way));
        // The middle of a pixel may lie slightly outside the corners, where the plane runs beyond
        // 0 to 255.
        const __m128 limited = _mm_max_ps(_mm_min_ps(now, _mm_set1_ps(255)), _mm_setzero_ps());
        __m128i source = _mm_packs_epi32(_mm_cvtps_epi32(limited), kZero);
        if (shape.texture)
        {
            const __m128i tint = _mm_add_epi16(source, _mm_srli_epi16(source, 7));
            source = Tint(Sampler(*shape.texture).One(at.u, at.v), tint);
            at.Step();
        }
        Store(span.pixels + x, Blend(source, Widen(span.pixels[x])));
    }
}

using FillSpan = void (*)(const RasterShape&, Span);

FillSpan WayToFill(const RasterShape& shape)
{
    // The order counts: the other ways know only one colour, and from FillCopied on a texture has
    // to be there.
    if (!shape.sameColor)
        return [](const RasterShape& s, Span span) { FillGraded(s, span); };
    if (!shape.texture)
        return [](const RasterShape& s, Span span) { FillPlain(s, span); };
    if (shape.copied)
        return FillCopied;
    if (shape.color != 0xffffffff)
        return FillSmooth<true, false>;
    // The blend may be left out only without a tint, whose alpha might be less than 255.
    return shape.texture->Opaque() ? FillSmooth<false, true> : FillSmooth<false, false>;
}
}

void Lay(const std::uint32_t* source, std::uint32_t tint, std::uint32_t* pixels, int count)
{
    __m128i tints = Twice(Widen(tint));
    tints = _mm_add_epi16(tints, _mm_srli_epi16(tints, 7));
    int i = 0;
    if (CanFillWide())
    {
        // Of 21 pixels 16 go the wide way; two pairs and a single one are left.
        i = count & ~7;
        LayWide(source, Parts(tints), pixels, i);
    }
    for (; i + 1 < count; i += 2)
        StoreTwo(pixels + i, Blend(Tint(LoadTwo(source + i), tints), LoadTwo(pixels + i)));
    if (i < count)
        Store(pixels + i, Blend(Tint(Widen(source[i]), tints), Widen(pixels[i])));
}

void Fill(const RasterShape& shape, const RasterTarget& target)
{
    const FillSpan fill = WayToFill(shape);
    const ScreenRect area = shape.bounds.Within(target.area);
    for (int y = area.top; y < area.bottom; ++y)
    {
        Span span{target.pixels + static_cast<std::ptrdiff_t>(y) * target.pitch, 0, 0, y};
        shape.Row(y, span.begin, span.end);
        // Row knows only the shape's own bounds, so its pixels are cut to the part that belongs to
        // this target.
        span.begin = std::max(span.begin, area.left);
        span.end = std::min(span.end, area.right);
        if (span.begin < span.end)
            fill(shape, span);
    }
}
