#include "draw/Font.h"

#include "core/Log.h"
#include "draw/BuiltFiles.h"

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
        for (const auto& entry : std::filesystem::directory_iterator(BuiltFolder("fonts"), missing))
            found.push_back({entry.path().stem(), entry.path(), nullptr});
        std::sort(found.begin(), found.end(), [](const auto& a, const auto& b) { return a.name < b.name; });
        return found;
    }();
    return all;
}
}

Font::Font(const std::string& path)
{
    if (FT_New_Face(Library(), path.c_str(), 0, &face) != 0)
        throw std::runtime_error("can't read font " + path);
    hb_blob_t* const file = hb_blob_create_from_file(path.c_str());
    hb_face_t* const shapes = hb_face_create(file, 0);
    shaper = hb_font_create(shapes); // measures in the font's own units
    hb_face_destroy(shapes);
    hb_blob_destroy(file);
    const float units = static_cast<float>(face->units_per_EM);
    const auto* const measures = static_cast<const TT_OS2*>(FT_Get_Sfnt_Table(face, FT_SFNT_OS2));
    const float capital =
        measures && measures->sCapHeight > 0 ? static_cast<float>(measures->sCapHeight) / units : 0.7f;
    ascent = (kHeight + capital) / 2;
}

Font::~Font()
{
    hb_font_destroy(shaper);
    FT_Done_Face(face);
}

bool Font::Has(char32_t character) const
{
    return FT_Get_Char_Index(face, character) != 0;
}

void Font::Set(std::string_view text, int begin, int end, std::vector<SetLetter>& letters) const
{
    hb_buffer_t* const buffer = hb_buffer_create();
    hb_buffer_add_utf8(buffer, text.data(), static_cast<int>(text.size()), static_cast<unsigned>(begin), end - begin);
    hb_buffer_guess_segment_properties(buffer);
    hb_shape(shaper, buffer, nullptr, 0);
    unsigned count = 0;
    const hb_glyph_info_t* const glyphs = hb_buffer_get_glyph_infos(buffer, &count);
    const hb_glyph_position_t* const places = hb_buffer_get_glyph_positions(buffer, &count);
    const float unit = 1 / static_cast<float>(face->units_per_EM);
    const auto length = [unit](hb_position_t value) { return static_cast<float>(value) * unit; };
    for (unsigned i = 0; i < count; ++i)
        letters.push_back({glyphs[i].codepoint,
                           static_cast<int>(glyphs[i].cluster),
                           {length(places[i].x_offset), length(places[i].y_offset)},
                           length(places[i].x_advance)});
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
    NamedFont& named = All().at(static_cast<std::size_t>(index));
    if (!named.font)
        named.font = std::make_unique<Font>(named.path);
    return *named.font;
}

int Fonts::ForLetter(int font, char32_t character)
{
    if (At(font).Has(character))
        return font;
    for (int other = 0; other < static_cast<int>(All().size()); ++other)
        if (At(other).Has(character))
            return other;
    return font;
}
