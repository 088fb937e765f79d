#pragma once

#include "ui/Image.h"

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
