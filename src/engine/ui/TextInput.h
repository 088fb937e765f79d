#pragma once

#include "core/Callbacks.h"
#include "ui/Label.h"
#include "ui/Selection.h"

enum class TextKind
{
    Any,
    Number
};
ENUM_NAMES(TextKind, Any, Number)

// One line that the player writes. A tap selects it; Enter or a tap elsewhere ends the writing.
// What a Japanese, Korean or Chinese keyboard still composes can be seen, and counts as soon as anything else is done.
class TextInput final : public Component, public Selectable
{
public:
    std::string text;
    int limit = 0; // in UTF-16 units, as rules and servers count; 0 is none
    TextKind kind = TextKind::Any;
    bool interactable = true;
    bool goesOn = false;    // after Enter, too, as in a chat
    bool slides = false;    // shows the part round the caret of a text that is longer than the label
    Ref<Label> label;       // shows the text
    Ref<GameObject> hint;   // seen while it is empty
    Ref<GameObject> caret;  // blinks where the next letter goes
    Ref<GameObject> marked; // seen while it is selected

    const std::string& Text() const { return text; }
    void Text(std::string value);
    bool Writing() const; // is selected
    void Select() { Selection::Set(Object()); }

    using Listener = std::function<void(const std::string& text)>;
    void WhenChanged(Listener listener) { changed.push_back(std::move(listener)); }
    void WhenSubmitted(Listener listener) { submitted.push_back(std::move(listener)); } // with Enter
    void WhenEnded(Listener listener) { ended.push_back(std::move(listener)); }         // in either way
    void RemoveListeners();

    void OnEnable() override { Refresh(); }
    void OnDisable() override;
    void OnPress(const PointerEvent& event) override;
    void OnAnimate() override;

    void OnSelect() override;
    void OnDeselect() override;
    void OnKey(Key key) override;
    void OnText(const std::string& typed, bool isFinal) override;

private:
    void Refresh();
    void KeepComposed();
    std::string VisiblePart();
    Rect OnScreen() const; // in pixels
    void Change(std::string value, std::size_t newPlace);
    void Tell(const std::vector<Listener>& listeners);
    float CaretX(std::size_t at) const; // seen from the label
    std::size_t Before() const;
    std::size_t After() const;

    std::size_t place = std::string::npos; // of the caret, in bytes; far out is the end
    std::size_t composed = 0;              // bytes before the caret that the keyboard may still change
    std::size_t left = 0;                  // the first letter that the label shows, in bytes
    double since = 0;                      // the caret is seen whole after each key
    std::vector<Listener> changed, submitted, ended;
};
FIELDS(TextInput, text, limit, kind, interactable, goesOn, slides, label, hint, caret, marked)
