#pragma once

#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

#include <functional>

// The way from the popup before a level to something that the level counts for. The feature's folder adds it.
struct LevelShortcut
{
    // In the order in which they stand. Where all of them run, the piggy bank gives way.
    enum class Place
    {
        FashionWeek,
        PiggyBank,
        Racing,
        SeasonPass,
        Count
    };
    struct Progress
    {
        std::string text; // "12/20", or a term
        float part = 0;
    };

    Place place;
    SpriteName (*icon)();
    bool (*isShown)();
    Progress (*progress)(); // may be nullptr
    int (*secondsLeft)();   // below 1: it has no end
    void (*open)(std::function<void()> closed);

    static void Add(const LevelShortcut& shortcut);
    static const LevelShortcut* Find(Place place);
};

// One of them.
class LevelShortcutButton final : public Component
{
public:
    Ref<Button> button;
    Ref<Image> icon;
    Ref<ProgressBar> bar;
    Ref<Label> txtProgress, txtTime;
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
    TemplateName shortcut;

    void OnFirstFrame() override;

private:
    void Leave(const LevelShortcut& chosen);
};
FIELDS(LevelShortcuts, shortcut)
