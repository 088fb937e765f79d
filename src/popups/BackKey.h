#pragma once

#include "core/GameObject.h"

class UIController;

// What the device's back key does, and the keys for developers: it closes the popup in front, pauses and resumes a
// level, and leaves the game where nothing is open.
class BackKey
{
public:
    explicit BackKey(UIController& controller) : controller(controller) {}

    void Read(); // each frame

private:
    static void ReadShortcuts();
    static bool IsBlocked();
    void Press();

    // Whether the popup in front is to be closed; otherwise they have done what there was to do.
    bool PressInLevel() const;
    bool PressElsewhere() const;
    bool PressWithPopup() const;
    bool PressWithoutPopup() const;
    void CloseQuietPopup() const;

    template <class T>
    Ref<T> Current() const; // that part of the popup in front

    UIController& controller;
};
