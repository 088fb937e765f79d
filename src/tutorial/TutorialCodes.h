#pragma once

#include "core/GameObject.h"

#include <functional>
#include <optional>
#include <source_location>

// What a step waits for, one part after the other.
struct TutorialWait
{
    struct Part
    {
        std::function<bool()> holds = {}; // asked in each frame; none: always
        float seconds = 0;                // of game time, once it holds
        bool pause = false;               // then the step's own timeWaitShowNextStep, too
        std::function<void()> then = {};
    };

    bool isTutorial = false; // from the beginning nobody comes, and nobody loses patience
    std::vector<Part> parts = {};
    std::function<bool()> isKnown = {}; // the player has what the tutorial teaches, which ends it
    bool yields = false;                // to what he does until it holds
};

// What the player's answer to a step presses.
struct TutorialAction
{
    std::function<void()> press = {};
    bool goesOn = true; // false: it moves the tutorial on by itself
};

// The numbers that the tutorials' tables use. Each folder adds those of its own screens in its Register function:
//
//     TutorialCodes::AddWait(22, {.isTutorial = true, .parts = {{.holds = IsBookOpen, .seconds = 0.1f}}});
//     TutorialCodes::AddAdvance(14, {.parts = {{.holds = IsHubClosed}}});
//     TutorialCodes::AddAction(29, {[] { MapButtonController::Instance->ClickMiniGame({}); }});
//     TutorialCodes::AddPosition(114, [] { return MapButton("btnMiniGame"); });
//
// They may use what isn't there: a throw counts as a condition that doesn't hold, an action that does nothing but go
// on, and a place that nothing points at.
namespace TutorialCodes
{
using Place = std::source_location; // where a code is added, to tell when two want the same

void AddWait(int code, TutorialWait wait, Place place = Place::current());       // before a step shows
void AddAdvance(int code, TutorialWait advance, Place place = Place::current()); // before a shown step ends by itself
void AddAction(int code, TutorialAction action, Place place = Place::current());
void AddPosition(int code, std::function<Ref<GameObject>()> position, Place place = Place::current());

// Empty, and logged once, for a code that nobody added.
std::optional<TutorialWait> Wait(int code);
std::optional<TutorialWait> Advance(int code);
std::optional<TutorialAction> Action(int code);
Ref<GameObject> Position(int code); // also empty when the object isn't there

// All that were added, for the check of the tables.
enum class Kind
{
    Wait,
    Advance,
    Action,
    Position
};
std::vector<int> All(Kind kind);
std::vector<std::string> Clashes(); // codes that were added in two places
}
