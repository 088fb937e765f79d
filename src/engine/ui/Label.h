#pragma once

#include "draw/Text.h"
#include "ui/Graphic.h"
#include "ui/Layout.h"

enum class TextLevel
{
    Top,
    Middle,
    Bottom
};
ENUM_NAMES(TextLevel, Top, Middle, Bottom)

// A text in one of the game's styles. A term is shown in the player's language.
class Label final : public Graphic, public Measured
{
public:
    using Values = OrderedMap<std::string, std::string>;

    std::string text;   // a term or, where no term is called so, the text itself
    bool plain = false; // never a term, such as a player's name
    Values values;      // what stands for {[NAME]} in the term
    StyleName style{"Text"};
    float fontSize = 0;       // 0: as the style says
    std::vector<float> inset; // left, top, right and bottom of the object's rectangle that stay free
    TextAlign align = TextAlign::Middle;
    TextLevel level = TextLevel::Middle;
    bool wrap = true;    // breaks lines that are too long
    bool fit = true;     // makes the letters smaller until all fits into the object's rectangle
    float smallest = 12; // but never smaller than this
    bool restyled = false;
    Lettering given; // the look, once code has changed it

    Label();
    void OnEnable() override;

    const std::string& Text() const; // as it is shown
    void Text(std::string value);    // as it stands
    void Term(std::string name, Values newValues = {});

    const Lettering& Look() const;
    void Look(Lettering value);
    void Style(StyleName name);
    void FontSize(float value);
    void Fit(bool value, float smallestSize, float largestSize);

    ::Color Color() const override;
    void Color(::Color value) override;

    Vec2 PreferredSize(float width) override;
    void Draw(DrawList& list) override;

    // The letters as they are set, and where their upper left corner is, seen from the object.
    const TextLayout& Letters() const;
    Vec2 LettersAt() const;

    // After a change of the language or of the styles.
    static void RefreshAll();

private:
    void Changed();
    void Update() const;
    Rect Room() const;
    float Inset(std::size_t side) const { return side < inset.size() ? inset[side] : 0; }

    // Worked out when somebody asks.
    mutable std::string shown;
    mutable Lettering look;
    mutable TextLayout letters;
    mutable Vec2 room;      // for which the letters were set
    mutable int update = 0; // `updates` when all this was worked out; 0 is never
    mutable bool set = false;
    static inline int updates = 1;
};
FIELDS(Label, text, plain, values, style, fontSize, inset, align, level, wrap, fit, smallest, restyled, given)
