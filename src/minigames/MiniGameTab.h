#pragma once

#include "core/GameObject.h"
#include "ui/Button.h"

// The games that the hub lists, a tab for each.
enum class MiniGameTab
{
    PullPin,
    ASMR, // the little scenes
    Draw,
    Endless,
    Runner
};
ENUM_NAMES(MiniGameTab, PullPin, ASMR, Draw, Endless, Runner)

// What the table says of a tab.
enum class TabState
{
    Hidden,
    Open,
    Soon
};

// A tab of the hub with its cards.
struct MiniGamePage
{
    MiniGameTab game = MiniGameTab::PullPin;
    Ref<Button> button;
    Ref<GameObject> notice; // something new can be played
    Ref<GameObject> panel;
    Ref<GameObject> view; // holds the cards
    Ref<GameObject> soon; // the last card
    TemplateName card;

    std::vector<Ref<GameObject>> cards; // those within reach, in the order of the table
    Ref<GameObject> next;               // the first that can be played and isn't won yet
    int nextLevel = 0;                  // its number
    bool isNew = false, hasPopped = false;
};
FIELDS(MiniGamePage, game, button, notice, panel, view, soon, card)
