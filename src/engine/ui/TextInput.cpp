/*
 * Edits a line of UTF-8 text by keys, typed letters and taps, with the caret as a byte offset.
 * Keyboard edits go through Change, which stores the text, redraws by Refresh and then tells the
 * listeners, while Text(value) redraws and tells nobody. Letters still being composed already
 * stand in the text, as the `composed` bytes before the caret, and the next OnText replaces them.
 * KeepComposed turns them into ordinary text, so it must run before the caret moves.
 */
#include "ui/TextInput.h"

#include "core/Clocks.h"
#include "core/Lifecycle.h"
#include "core/PointerEvent.h"
#include "draw/View.h"
#include "text/Utf.h"
#include "ui/Canvas.h"

namespace
{
// There is one keyboard for all fields.
std::string composing; // by it, just now
std::string kept;      // letters that it has yet to hand over, though they stand in a field already

bool IsInside(char byte)
{
    // Further bytes of a UTF-8 character have the bits 10xxxxxx: é is C3 A9, where A9 gives 80
    // here and C3 gives C0.
    return (byte & 0xC0) == 0x80; // not the first byte of a character
}

bool IsAllowed(char32_t letter, TextKind kind)
{
    return kind == TextKind::Number ? letter >= '0' && letter <= '9' : letter >= ' ' && letter != 127;
}
}

void TextInput::RemoveListeners()
{
    changed.clear();
    submitted.clear();
    ended.clear();
}

// The letters stay in the text and only lose their mark. `kept` remembers them, so that OnText
// knows them when the keyboard hands them over as final.
void TextInput::KeepComposed()
{
    composed = 0;
    if (!composing.empty())
        kept = std::exchange(composing, {});
}

void TextInput::Text(std::string value)
{
    // `composing` is shared by all fields, so a field without composed letters of its own must
    // leave it alone.
    if (composed > 0)
        KeepComposed();
    text = std::move(value);
    place = text.size();
    Refresh();
}

bool TextInput::Writing() const
{
    return Selection::Current() == Object();
}

void TextInput::OnDisable()
{
    if (Writing())
        Selection::Clear();
}

void TextInput::OnSelect()
{
    if (!interactable)
        return Selection::Clear();
    Input::WantsText(true);
    // `place` starts as npos, which becomes the end of the text here.
    place = std::min(place, text.size());
    Refresh();
}

void TextInput::OnDeselect()
{
    KeepComposed();
    Input::WantsText(false);
    Refresh();
    Tell(ended);
}

void TextInput::OnPress(const PointerEvent& event)
{
    if (!Writing() || !label)
        return;
    const float x = label->Object()->ToLocal(Canvas::InScene(*Object()) ? event.world : event.canvas).x;
    KeepComposed();
    // Tries each gap between characters in the shown part and keeps the one nearest to the tap; at
    // equal distance the left one stays.
    place = left;
    for (std::size_t at = left + 1; at <= left + label->Text().size(); ++at)
        if ((at == text.size() || !IsInside(text[at])) && std::abs(CaretX(at) - x) < std::abs(CaretX(place) - x))
            place = at;
    Refresh();
}

void TextInput::OnKey(Key key)
{
    if (key == Key::Control) // it goes with others, which the keyboard may want for itself
        return;
    KeepComposed();
    switch (key)
    {
    case Key::Enter:
        Tell(submitted);
        // Asked after the listeners, since one of them may have moved the selection elsewhere, and
        // that must not be cleared.
        if (Writing() && !goesOn)
            Selection::Clear();
        return;
    case Key::Erase:
        // At the very start Before() equals `place`, so the text comes out the same and Change
        // does nothing.
        return Change(text.substr(0, Before()) + text.substr(place), Before());
    case Key::Delete:
        return Change(text.substr(0, place) + text.substr(After()), place);
    case Key::Left:
        place = Before();
        break;
    case Key::Right:
        place = After();
        break;
    case Key::Home:
        place = 0;
        break;
    case Key::End:
        place = text.size();
        break;
    default:
        return;
    }
    Refresh();
}

void TextInput::OnText(const std::string& typed, bool isFinal)
{
    // These letters are in the text already; to insert them again would double them.
    if (isFinal && typed == kept)
        return kept.clear();
    composing = isFinal ? "" : typed;
    if (!composing.empty())
        kept.clear(); // some keyboards forget them
    // Cuts out what was composed last, so the new letters take its place. With "ab" and a composed
    // "k", `place` is 3 and `composed` 1; a following "ka" begins at 2 and gives "abka", not
    // "abkka".
    const std::size_t begin = place - std::exchange(composed, 0);
    const std::string before = text.substr(0, begin), after = text.substr(place);
    std::string added;
    // Letters are tried one by one against the length of the whole text, and one that doesn't fit
    // is left out while the rest are still tried. With one unit left, an emoji of two units is
    // dropped but a plain letter after it goes in.
    for (std::string_view rest = typed; !rest.empty();)
    {
        const char32_t letter = Utf::TakeFirst(rest);
        std::string longer = added;
        Utf::Append(longer, letter);
        const std::size_t length = Utf::Length(before + longer + after);
        if (IsAllowed(letter, kind) && (limit <= 0 || length <= static_cast<std::size_t>(limit)))
            added = longer;
    }
    // Counts what really went in, not what was typed, because the next call cuts that many bytes
    // before the caret.
    if (!isFinal)
        composed = added.size();
    Change(before + added + after, begin + added.size());
}

std::size_t TextInput::Before() const
{
    std::size_t at = place;
    while (at > 0 && IsInside(text[--at]))
        continue;
    return at;
}

std::size_t TextInput::After() const
{
    std::size_t at = place;
    // Takes one byte at least and then the further bytes of the same character; at the end of the
    // text it stays.
    while (at < text.size() && ++at < text.size() && IsInside(text[at]))
        continue;
    return at;
}

void TextInput::Change(std::string value, std::size_t newPlace)
{
    if (text == value)
        return;
    text = std::move(value);
    place = newPlace;
    Refresh();
    Tell(changed);
}

void TextInput::Tell(const std::vector<Listener>& listeners)
{
    // Both are copies: a listener may change the list or the text, and the others should still
    // hear the same text.
    const auto called = listeners;
    const std::string now = text;
    for (const auto& listener : called)
        Lifecycle::Guard(*this, [&] { listener(now); });
}

float TextInput::CaretX(std::size_t at) const
{
    const TextLayout& letters = label->Letters();
    const float start = label->LettersAt().x;
    // The label holds the text from `left` on, so its indices are shifted back: with `left` 3, the
    // letter with index 2 is byte 5 of the text.
    for (const auto& letter : letters.letters)
        if (this->left + static_cast<std::size_t>(letter.index) >= at)
            return start + letter.at.x;
    return start + letters.size.x;
}

// Measures by putting trial texts into the label, so the caller must set the label to the result
// afterwards.
std::string TextInput::VisiblePart()
{
    const auto hasRoom = [this](std::size_t from, std::size_t to)
    {
        label->Text(text.substr(from, to - from));
        return label->PreferredSize(0).x <= label->Object()->Size().x;
    };
    const auto next = [this](std::size_t at)
    {
        while (++at < text.size() && IsInside(text[at]))
            continue;
        return at;
    };
    const std::size_t caretAt = Writing() ? std::min(place, text.size()) : 0;
    // The window stays put while the caret is inside it. It jumps back when the caret goes left of
    // it, and the loop below pushes it right until the caret fits.
    left = hasRoom(0, text.size()) ? 0 : std::min(left, caretAt);
    while (left < caretAt && !hasRoom(left, caretAt))
        left = next(left);
    std::size_t right = caretAt;
    while (right < text.size() && hasRoom(left, next(right)))
        right = next(right);
    return text.substr(left, right - left);
}

void TextInput::Refresh()
{
    since = Clocks::Real();
    const bool writing = Writing();
    if (label)
        label->Text(slides ? VisiblePart() : text);
    if (hint)
        hint->Active(text.empty() && !writing);
    if (marked)
        marked->Active(writing);
    if (!caret)
        return;
    caret->Active(writing);
    // Comes after the label has its new text and `left` is settled, as CaretX reads both.
    if (writing && label)
        caret->Position(label->Object()->ToWorld({CaretX(place), label->Object()->LocalRect().Middle().y}));
}

void TextInput::OnAnimate()
{
    constexpr double kBlink = 0.5;
    if (!Writing())
        return;
    Input::TextArea(OnScreen());
    if (caret)
        caret->Active(std::fmod(Clocks::Real() - since, 2 * kBlink) < kBlink);
}

Rect TextInput::OnScreen() const
{
    const auto onScreen = [this](Vec2 corner)
    {
        const Vec2 at = Object()->ToWorld(corner);
        return Canvas::InScene(*Object()) ? View::WorldToScreen(at) : View::CanvasToScreen(at);
    };
    const Rect field = Object()->LocalRect();
    const Vec2 corner = onScreen(field.min);
    return {corner, onScreen(field.Max()) - corner};
}
