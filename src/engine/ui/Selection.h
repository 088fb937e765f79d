#pragma once

#include "core/GameObject.h"
#include "core/Input.h"

// A component that wants to know when its object is the selected one, and then gets the keys.
class Selectable
{
public:
    virtual ~Selectable() = default;

    virtual void OnSelect() {}
    virtual void OnDeselect() {}
    virtual void OnKey(Key) {}
    virtual void OnText(const std::string& /*typed*/, bool /*isFinal*/) {}
};

// The widget that was touched last; a touch elsewhere clears it.
class Selection
{
public:
    static Ref<GameObject> Current();
    static void Set(Ref<GameObject> object); // an empty one clears it
    static void Clear() { Set({}); }

    static void Send(const InputEvent& event); // a key or a text
};
