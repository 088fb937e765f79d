/*
 * Shows a text or a translated term in a style, and works out both only when asked. Setters store
 * their value and call Changed, which makes the results stale; Update then renews the text and
 * look, and Letters sets the lines anew if those or the room have changed. RefreshAll raises a
 * shared counter, against which each label compares its own, so labels that are off catch up when
 * they are enabled.
 */
#include "ui/Label.h"

#include "draw/DrawList.h"
#include "text/Languages.h"
#include "ui/Styles.h"

namespace
{
// A negative red marks a label without a colour of its own; the alpha still counts.
constexpr Color kColorOfStyle{-1, -1, -1, 1};
}

Label::Label()
{
    color = kColorOfStyle;
    takesTaps = false;
}

void Label::OnEnable()
{
    Graphic::OnEnable();
    if (update != updates)
        Changed(); // the language may have changed while it was off
}

void Label::Changed()
{
    // The shared counter starts at 1 and goes up, so 0 never matches it.
    update = 0;
    Object()->Reshaped();
}

void Label::RefreshAll()
{
    ++updates;
    for (Graphic* const graphic : Shown())
        if (const auto label = dynamic_cast<Label*>(graphic))
            label->Changed();
}

void Label::Update() const
{
    if (update == updates)
        return;
    update = updates;
    // The letters belong to the old text and look, even if the room stays the same.
    set = false;
    shown = text;
    if (!plain && Languages::HasTerm(text))
    {
        // Without a translation the term's own name is shown.
        if (const std::string& translated = Languages::Text(text); !translated.empty())
            shown = translated;
        Languages::FillIn(shown, values);
    }
    look = restyled ? given : Styles::Find(style);
    if (fontSize > 0)
    {
        // Outline and shadow keep their proportion: a style of size 40 with outline 4, shown at
        // 20, gets outline 2.
        const float scale = fontSize / look.size;
        look.size = fontSize;
        look.outline *= scale;
        look.shadow = look.shadow * scale;
    }
}

const std::string& Label::Text() const
{
    Update();
    return shown;
}

void Label::Text(std::string value)
{
    // Only a plain text can be skipped; the same string as a term may be shown translated.
    if (plain && text == value)
        return;
    text = std::move(value);
    plain = true;
    Changed();
}

void Label::Term(std::string name, Values newValues)
{
    text = std::move(name);
    plain = false;
    values = std::move(newValues);
    Changed();
}

const Lettering& Label::Look() const
{
    Update();
    return look;
}

void Label::Look(Lettering value)
{
    restyled = true;
    given = std::move(value);
    // The size in the given look counts from now on, not one set earlier.
    fontSize = 0;
    Changed();
}

void Label::Style(StyleName name)
{
    // Asked before the style changes, so the label keeps the size it had under the old one.
    if (fontSize == 0)
        fontSize = Look().size;
    restyled = false;
    style = std::move(name);
    color = kColorOfStyle;
    Changed();
}

void Label::FontSize(float value)
{
    if (fontSize == value)
        return;
    fontSize = value;
    Changed();
}

void Label::Fit(bool value, float smallestSize, float largestSize)
{
    fit = value;
    smallest = smallestSize;
    fontSize = largestSize;
    Changed();
}

Color Label::Color() const
{
    if (color.r >= 0)
        return color;
    const ::Color own = Look().color;
    return {own.r, own.g, own.b, own.a * color.a};
}

void Label::Color(::Color value)
{
    color = value;
}

Vec2 Label::PreferredSize(float width)
{
    Update();
    const Vec2 around{Inset(0) + Inset(2), Inset(1) + Inset(3)};
    // A width of 0 stands for no line breaks, so a room used up by the insets still counts as 1.
    return ::Text::Measure(look, shown, wrap && width > 0 ? std::max(1.0f, width - around.x) : 0) + around;
}

// Where the text may stand, seen from the object.
Rect Label::Room() const
{
    const Rect all = Object()->LocalRect();
    const Vec2 around{Inset(0) + Inset(2), Inset(1) + Inset(3)};
    // Insets run left, top, right, bottom, while the rectangle starts at the lower left: hence 0
    // and 3.
    return {all.min + Vec2{Inset(0), Inset(3)}, all.size - around};
}

const TextLayout& Label::Letters() const
{
    Update();
    const Vec2 size = Room().size;
    // Moving the object doesn't set the letters again; another size does.
    if (set && room == size)
        return letters;
    set = true;
    room = size;
    // Without a real area there is nothing to shrink into, so the letters keep their full size.
    const bool boxed = size.x > 0 && size.y > 0;
    if (fit && boxed)
        letters = ::Text::Fit(look, shown, size, smallest, align, wrap);
    else
        letters = ::Text::Layout(look, shown, wrap ? size.x : 0, align);
    return letters;
}

Vec2 Label::LettersAt() const
{
    const Vec2 text = Letters().size;
    const Rect box = Room();
    const float x = align == TextAlign::Left ? 0 : align == TextAlign::Right ? 1 : 0.5f;
    const float y = level == TextLevel::Bottom ? 0 : level == TextLevel::Top ? 1 : 0.5f;
    const Vec2 corner = box.min + (box.size - text) * Vec2{x, y};
    // The corner so far is the lower left; the text's height leads to the upper one.
    return {corner.x, corner.y + text.y};
}

void Label::Draw(DrawList& list)
{
    const ::Color now = Color();
    if (now.a <= 0 || Text().empty())
        return;
    const TextLayout& all = Letters();
    const Vec2 at = LettersAt();
    look.color = {now.r, now.g, now.b, 1};
    list.Text(look, all, Object()->World() * Affine{1, 0, 0, 1, at.x, at.y}, {1, 1, 1, now.a});
}
