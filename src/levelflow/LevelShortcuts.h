/*
 * Declares a row that creates a button from a template for each shortcut on show, and the button,
 * which draws the icon, the progress and the time left.
 */
#pragma once

#include "popups/LevelShortcut.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// One of the ways that features have added.
class LevelShortcutButton final : public Component
{
public:
    Ref<Button> button;
    Ref<Image> icon;
    Ref<ProgressBar> bar;
    Ref<Label> txtProgress, txtTime;
    // Switched off by Tick while no seconds are left.
    Ref<GameObject> objTime;

    void Show(const LevelShortcut& shortcut);

private:
    void Tick(int (*secondsLeft)());
};
FIELDS(LevelShortcutButton, button, icon, bar, txtProgress, txtTime, objTime)

// Their row.
class LevelShortcuts final : public Component
{
public:
    // Must carry a LevelShortcutButton, which OnFirstFrame looks up on each copy.
    TemplateName shortcut;

    void OnFirstFrame() override;

private:
    void Leave(const LevelShortcut& chosen);
};
FIELDS(LevelShortcuts, shortcut)
