/*
 * Opens the game's fonts with FreeType for glyph shapes and HarfBuzz for setting text, and finds a
 * font that can step in for another. Fonts keeps one sorted list of names and paths, and a Font is
 * opened when At first asks for it. Each Font corrects its size and height once while it is made;
 * Set then applies this to what it measures, and whoever draws must use the same Scale.
 */
#include "draw/Font.h"

#include "core/Log.h"
#include "draw/BuiltFiles.h"
#include "text/Languages.h"
#include "text/Utf.h"

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_TRUETYPE_TABLES_H
#include <algorithm>
#include <hb-ot.h>
#include <hb.h>
#include <memory>
#include <stdexcept>

namespace
{
FT_Library Library()
{
    static const FT_Library library = []
    {
        FT_Library made = nullptr;
        FT_Init_FreeType(&made);
        return made;
    }();
    return library;
}

struct NamedFont
{
    std::string name;
    std::string path;
    std::unique_ptr<Font> font; // opened at first use
};

std::vector<NamedFont>& All()
{
    static std::vector<NamedFont> all = []
    {
        std::vector<NamedFont> found;
        std::error_code missing;
        // With the error code a missing folder gives an empty list instead of an exception.
        for (const auto& entry : std::filesystem::directory_iterator(BuiltFolder("fonts"), missing))
            found.push_back({entry.path().stem(), entry.path(), nullptr});
        // Font numbers are places in this list, so they must not depend on the order in which the
        // folder is read.
        std::sort(found.begin(), found.end(), [](const auto& a, const auto& b) { return a.name < b.name; });
        return found;
    }();
    return all;
}

// How much of the text's beginning the two have together.
std::size_t Reach(const Font& one, const Font& other, std::string_view text)
{
    std::string_view rest = text;
    while (!rest.empty())
    {
        const std::size_t left = rest.size();
        const char32_t character = Utf::TakeFirst(rest);
        // The result counts bytes: if a text has two plain letters and then one that both fonts
        // lack, it is 2.
        if (!one.Has(character) && !other.Has(character))
            return text.size() - left;
    }
    return text.size();
}
}

Font::Font(const std::string& path)
{
    if (FT_New_Face(Library(), path.c_str(), 0, &face) != 0)
        throw std::runtime_error("can't read font " + path);
    hb_blob_t* const file = hb_blob_create_from_file(path.c_str());
    hb_face_t* const shapes = hb_face_create(file, 0);
    shaper = hb_font_create(shapes); // measures in the font's own units
    // The font holds on to the face and the face to the file, so only our own references end here.
    // The rest goes with hb_font_destroy in the destructor.
    hb_face_destroy(shapes);
    hb_blob_destroy(file);
    const float units = static_cast<float>(face->units_per_EM);
    const auto* const measures = static_cast<const TT_OS2*>(FT_Get_Sfnt_Table(face, FT_SFNT_OS2));
    const float capital =
        measures && measures->sCapHeight > 0 ? static_cast<float>(measures->sCapHeight) / units : 0.7f;
    // Must come before the ascent, which needs the scale found here.
    FitSyllables();
    // With capitals of 0.7 and a scale of 1 this is 0.975, which leaves 0.275 above the capitals
    // and as much below the base line.
    ascent = (kHeight + capital * scale) / 2;
    unknown = FT_Get_Char_Index(face, '?');
}

Font::~Font()
{
    hb_font_destroy(shaper);
    FT_Done_Face(face);
}

// Korean fonts disagree on how much of their size a syllable fills, and on where it stands. All get it as high as a
// Chinese letter and in the same place, or texts would be a sixth smaller than in other languages.
void Font::FitSyllables()
{
    constexpr float kHigh = 0.95f, kMiddle = 0.385f;
    const FT_UInt tall = FT_Get_Char_Index(face, U'한');
    // A font without this syllable keeps a scale of 1 and a rise of 0.
    if (tall == 0 || FT_Load_Glyph(face, tall, FT_LOAD_NO_SCALE) != 0 || face->glyph->metrics.height <= 0)
        return;
    const float units = static_cast<float>(face->units_per_EM);
    const float high = static_cast<float>(face->glyph->metrics.height) / units;
    const float top = static_cast<float>(face->glyph->metrics.horiBearingY) / units;
    scale = kHigh / high;
    // A syllable 0.8 high with its top at 0.7 gets a scale of 1.1875. Its middle moves from 0.3 to
    // about 0.356, so the rise is about 0.029.
    rise = kMiddle - (top - high / 2) * scale;
}

bool Font::Has(char32_t character) const
{
    return FT_Get_Char_Index(face, character) != 0;
}

void Font::Set(std::string_view text, int begin, int end, std::vector<SetLetter>& letters) const
{
    hb_buffer_t* const buffer = hb_buffer_create();
    // HarfBuzz gets the whole text, not just the part, so that letters at the edges can join with
    // their neighbours. It also makes the clusters count bytes from the text's beginning, as
    // SetLetter::index needs.
    hb_buffer_add_utf8(buffer, text.data(), static_cast<int>(text.size()), static_cast<unsigned>(begin), end - begin);
    hb_buffer_guess_segment_properties(buffer);
    hb_shape(shaper, buffer, nullptr, 0);
    unsigned count = 0;
    const hb_glyph_info_t* const glyphs = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* const places = hb_buffer_get_glyph_positions(buffer, &count);
    const float unit = scale / static_cast<float>(face->units_per_EM);
    const auto length = [unit](hb_position_t value) { return static_cast<float>(value) * unit; };
    for (unsigned i = 0; i < count; ++i)
    {
        const bool isMissing = glyphs[i].codepoint == 0; // which the font would draw as an empty box
        // The question mark brings its own advance, because the one from shaping belongs to the
        // missing glyph. Letters are appended; what the vector already holds stays.
        letters.push_back({isMissing ? unknown : glyphs[i].codepoint,
                           static_cast<int>(glyphs[i].cluster),
                           {length(places[i].x_offset), length(places[i].y_offset) + rise},
                           length(isMissing ? hb_font_get_glyph_h_advance(shaper, unknown) : places[i].x_advance)});
    }
    hb_buffer_destroy(buffer);
}

bool Fonts::Exists(std::string_view name)
{
    return std::any_of(All().begin(), All().end(), [name](const NamedFont& font) { return font.name == name; });
}

int Fonts::Index(std::string_view name)
{
    const auto& all = All();
    const auto found =
        std::find_if(all.begin(), all.end(), [name](const NamedFont& font) { return font.name == name; });
    if (found != all.end())
        return static_cast<int>(found - all.begin());
    Log::Once(LogLevel::Error, "no font is called \"" + std::string(name) + "\"");
    return all.empty() ? -1 : 0;
}

const Font& Fonts::At(int index)
{
    // A number outside the list, such as the -1 from Index, throws std::out_of_range. If opening
    // fails, the entry stays empty and the next call tries again.
    NamedFont& named = All().at(static_cast<std::size_t>(index));
    if (!named.font)
        named.font = std::make_unique<Font>(named.path);
    return *named.font;
}

bool Fonts::Have(char32_t character)
{
    // Opens font after font until one has the character, so asking for one that is nowhere opens
    // them all.
    for (int i = 0; i < static_cast<int>(All().size()); ++i)
        if (At(i).Has(character))
            return true;
    return false;
}

int Fonts::InPlaceOf(int font, std::string_view text)
{
    const int count = static_cast<int>(All().size());
    const int first = Exists(Languages::Current()) ? Index(Languages::Current()) : 0;
    int best = font;
    std::size_t furthest = 0;
    // The language's font is tried first, at -1, and another must reach strictly further to
    // replace it. If it covers 6 of 9 bytes, a font that covers 9 wins, but one that covers 6
    // doesn't. When none gets past the first letter, the given font comes back.
    for (int i = -1; i < count && furthest < text.size(); ++i)
    {
        const int other = i < 0 ? first : i;
        if (const std::size_t reached = Reach(At(font), At(other), text); reached > furthest)
        {
            best = other;
            furthest = reached;
        }
    }
    return best;
}
