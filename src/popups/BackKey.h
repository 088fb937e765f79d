#pragma once

#include "core/GameObject.h"

class PopWindowsBase;
class UIController;

// What the device's back key does, and the keys for developers: it closes the popup in front, pauses and resumes a
// level, and leaves the game where nothing is open. A popup with a rule of its own overrides OnBackKey; whatever else
// has a say adds a rule here.
class BackKey
{
public:
    using Rule = bool (*)(); // true when the key ends there

    // Asked before any popup, in the order in which they were added.
    static void Add(Rule rule);

    explicit BackKey(UIController& controller) : controller(controller) {}

    void Read(); // each frame

private:
    static void ReadShortcuts();
    void Press();

    // Whether the popup in front is to be closed; otherwise they have done what there was to do.
    bool PressInLevel() const;
    bool PressElsewhere() const;
    bool IsInFront() const; // there is a popup, and it is shown

    static std::vector<Rule> rules;

    UIController& controller;
};
