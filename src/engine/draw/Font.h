#pragma once

#include "core/Geometry.h"

#include <string>
#include <string_view>
#include <vector>

struct FT_FaceRec_;
struct hb_font_t;

// A letter as a font sets it. Lengths are in parts of the font's size.
struct SetLetter
{
    std::uint32_t glyph;
    int index; // of its first byte in the text
    Vec2 offset;
    float advance;
};

// One font file, from which letters are measured and drawn.
class Font
{
public:
    explicit Font(const std::string& path); // throws std::runtime_error
    ~Font();
    Font(const Font&) = delete;
    Font& operator=(const Font&) = delete;

    bool Has(char32_t character) const;
    // Puts the part of the text that begins at `begin` into letters, with kerning and joined forms.
    void Set(std::string_view text, int begin, int end, std::vector<SetLetter>& letters) const;

    // From line to line. Fonts disagree on it by half, so all get the same, with the capitals in its middle.
    static constexpr float kHeight = 1.25f;
    float Ascent() const { return ascent; } // from the base line to the line's top
    float Scale() const { return scale; }   // how much larger than asked for its letters are drawn
    FT_FaceRec_* Face() const { return face; }

private:
    void FitSyllables();

    FT_FaceRec_* face = nullptr;
    hb_font_t* shaper = nullptr;
    float ascent = 0;
    float scale = 1, rise = 0;
    std::uint32_t unknown = 0; // drawn for a letter that no font has
};

// The fonts that come with the game, by file name without ending. They are counted from 0.
class Fonts
{
public:
    static bool Exists(std::string_view name);
    // An unknown name gives the first font there is, and is logged once. -1 without any font.
    static int Index(std::string_view name);
    static const Font& At(int index);
    static bool Have(char32_t character); // any of them
    // The font that steps in where another one lacks the letter with which the text begins: the one named like the
    // language in use, or the one that has most of what follows, so that a name doesn't change its look within.
    static int InPlaceOf(int font, std::string_view text);
};
