/*
 * Lays rows of pixels over others with AVX2 instructions. FillWide samples a texture between its
 * texels for four pixels at a time, and LayWide takes eight ready pixels one on one. Both widen
 * bytes to sixteen bits, tint where needed and end in Blend, which expects colours with their
 * alpha multiplied in. A caller has to ask CanFillWide first, since a processor without AVX2 can't
 * run either. The loops write whole groups, so a count that isn't a multiple of the group would
 * run past the end.
 */
#include "draw/RasterWide.h"

#include <immintrin.h>

#define WIDE __attribute__((target("avx2")))

// A register holds sixteen colour parts: two pixels in each half.
namespace
{
// Copies the 16-bit number of one pixel to all parts that it weighs.
#define EIGHT_OF(pixel) pixel, pixel + 1, pixel, pixel + 1, pixel, pixel + 1, pixel, pixel + 1
#define SIXTEEN_OF(pixel) EIGHT_OF(pixel), EIGHT_OF(pixel)

// Gives a + (b - a) * part / 128, with part from 0 to 127. Seven bits are the most that fit: 255 *
// 127 = 32385 stays within a signed 16-bit number. The shift keeps the sign, as b may be less than
// a.
WIDE inline __m256i Mix(__m256i a, __m256i b, __m256i part)
{
    return _mm256_add_epi16(a, _mm256_srai_epi16(_mm256_mullo_epi16(_mm256_sub_epi16(b, a), part), 7));
}

// Two neighbouring texels for each of two pixels.
WIDE inline __m256i LoadPairs(const std::uint32_t* first, const std::uint32_t* second)
{
    const __m128i a = _mm_loadl_epi64(reinterpret_cast<const __m128i*>(first));
    const __m128i b = _mm_loadl_epi64(reinterpret_cast<const __m128i*>(second));
    return _mm256_cvtepu8_epi16(_mm_unpacklo_epi64(a, b));
}

constexpr std::uint64_t kNoTint = 0x0100010001000100;

// source + behind * (1 - source's alpha), of four pixels with sixteen bits for each part.
WIDE inline __m256i Blend(__m256i source, __m256i behind)
{
    // Copies the two alpha bytes of each pixel (6 and 7, 14 and 15) to all its four parts. The
    // shuffle works within each half, so both halves take the same pattern.
    const __m256i alphas = _mm256_broadcastsi128_si256(_mm_set_epi64x(0x0f0e0f0e0f0e0f0e, 0x0706070607060706));
    __m256i alpha = _mm256_shuffle_epi8(source, alphas);
    alpha = _mm256_add_epi16(alpha, _mm256_srli_epi16(alpha, 7)); // 255 becomes 256
    // Alpha 0 leaves 256, which keeps what is behind exactly, and 255 leaves nothing of it. Alpha
    // 128 becomes 129 and leaves 127: 200 behind adds 200 * 127 / 256 = 99.
    const __m256i rest = _mm256_sub_epi16(_mm256_set1_epi16(256), alpha);
    return _mm256_add_epi16(source, _mm256_srli_epi16(_mm256_mullo_epi16(behind, rest), 8));
}

WIDE inline __m256i Tint(__m256i source, __m256i tints)
{
    // 255 * 256 = 65280 still fits into sixteen bits without a sign, hence the shift that brings
    // in zeros.
    return _mm256_srli_epi16(_mm256_mullo_epi16(source, tints), 8);
}
}

bool CanFillWide()
{
    static const bool can = __builtin_cpu_supports("avx2");
    return can;
}

WIDE void FillWide(const TextureWalk& walk, std::uint64_t tint, std::uint32_t* pixels, int count)
{
    // Pixels 0 and 2 share one register and 1 and 3 another, one in each half, so their row
    // weights start at bytes 0 and 8, or 4 and 12. The columns are weighed after both are joined
    // in the order 0, 1, 2, 3.
    const __m256i evenRows = _mm256_setr_epi8(SIXTEEN_OF(0), SIXTEEN_OF(8));
    const __m256i oddRows = _mm256_setr_epi8(SIXTEEN_OF(4), SIXTEEN_OF(12));
    const __m256i columns = _mm256_setr_epi8(EIGHT_OF(0), EIGHT_OF(4), EIGHT_OF(8), EIGHT_OF(12));
    const __m256i tints = _mm256_set1_epi64x(static_cast<long long>(tint));
    const bool tinted = tint != kNoTint;
    const __m128i part = _mm_set1_epi32(127);
    const __m128i numbers = _mm_setr_epi32(0, 1, 2, 3);

    __m128i u = _mm_add_epi32(_mm_set1_epi32(walk.u), _mm_mullo_epi32(_mm_set1_epi32(walk.stepU), numbers));
    __m128i v = _mm_add_epi32(_mm_set1_epi32(walk.v), _mm_mullo_epi32(_mm_set1_epi32(walk.stepV), numbers));
    const __m128i stepU = _mm_set1_epi32(4 * walk.stepU), stepV = _mm_set1_epi32(4 * walk.stepV);
    const __m128i pitch = _mm_set1_epi32(walk.pitch);
    for (const std::uint32_t* const end = pixels + count; pixels < end; pixels += 4)
    {
        const __m128i places = _mm_add_epi32(_mm_mullo_epi32(_mm_srli_epi32(v, 16), pitch), _mm_srli_epi32(u, 16));
        const std::uint32_t* const texels[] = {
            walk.texels + _mm_extract_epi32(places, 0), walk.texels + _mm_extract_epi32(places, 1),
            walk.texels + _mm_extract_epi32(places, 2), walk.texels + _mm_extract_epi32(places, 3)};
        // Keeps the upper seven of the sixteen bits behind the point. For u = 0x18000, texel 1.5,
        // the shift gives 192 and the mask 64: half of 128.
        const __m256i partsOfV = _mm256_broadcastsi128_si256(_mm_and_si128(_mm_srli_epi32(v, 9), part));
        const __m256i partsOfU = _mm256_broadcastsi128_si256(_mm_and_si128(_mm_srli_epi32(u, 9), part));
        // Reads the texel, its right neighbour and both below them, which is why the walk must
        // keep away from the edge.
        const __m256i even =
            Mix(LoadPairs(texels[0], texels[2]), LoadPairs(texels[0] + walk.pitch, texels[2] + walk.pitch),
                _mm256_shuffle_epi8(partsOfV, evenRows));
        const __m256i odd =
            Mix(LoadPairs(texels[1], texels[3]), LoadPairs(texels[1] + walk.pitch, texels[3] + walk.pitch),
                _mm256_shuffle_epi8(partsOfV, oddRows));
        __m256i source = Mix(_mm256_unpacklo_epi64(even, odd), _mm256_unpackhi_epi64(even, odd),
                             _mm256_shuffle_epi8(partsOfU, columns));
        if (tinted)
            source = Tint(source, tints);
        __m128i* const target = reinterpret_cast<__m128i*>(pixels);
        const __m256i mixed = Blend(source, _mm256_cvtepu8_epi16(_mm_loadu_si128(target)));
        _mm_storeu_si128(target, _mm_packus_epi16(_mm256_castsi256_si128(mixed), _mm256_extracti128_si256(mixed, 1)));
        u = _mm_add_epi32(u, stepU);
        v = _mm_add_epi32(v, stepV);
    }
}

WIDE void LayWide(const std::uint32_t* source, std::uint64_t tint, std::uint32_t* pixels, int count)
{
    const __m256i tints = _mm256_set1_epi64x(static_cast<long long>(tint));
    const __m256i colors = _mm256_set1_epi32(0x00ffffff), zero = _mm256_setzero_si256();
    const bool tinted = tint != kNoTint;
    for (const std::uint32_t* const end = source + count; source < end; source += 8, pixels += 8)
    {
        const __m256i eight = _mm256_loadu_si256(reinterpret_cast<const __m256i*>(source));
        if (_mm256_testz_si256(eight, eight))
            continue; // all clear, as most of many pictures is
        __m256i* const target = reinterpret_cast<__m256i*>(pixels);
        // True when all eight alphas are 255, as the other bits are filled in first. A tint could
        // lower the alpha, so tinted pixels have to be mixed.
        if (!tinted && _mm256_testc_si256(_mm256_or_si256(eight, colors), _mm256_set1_epi32(-1)))
        {
            _mm256_storeu_si256(target, eight);
            continue;
        }
        const __m256i behind = _mm256_loadu_si256(target);
        __m256i low = _mm256_unpacklo_epi8(eight, zero), high = _mm256_unpackhi_epi8(eight, zero);
        if (tinted)
        {
            low = Tint(low, tints);
            high = Tint(high, tints);
        }
        // Unpacking and packing both work within halves, so the pixels come out in their old
        // order.
        _mm256_storeu_si256(target, _mm256_packus_epi16(Blend(low, _mm256_unpacklo_epi8(behind, zero)),
                                                        Blend(high, _mm256_unpackhi_epi8(behind, zero))));
    }
}
