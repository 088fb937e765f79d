#pragma once

#include "core/GameObject.h"
#include "scene/Action.h"
#include "tutorial/TargetArea.h"
#include "tutorial/TypeTutorials.h"

#include <functional>

class Spotlight;
struct ItemStepTutorial;
struct Target;

// Darkens everything but what a step talks about, and points at it. It follows what moves, such as a popup on its way.
class TutorialTarget final : public Component
{
public:
    std::vector<Ref<GameObject>> lstTarget; // the pointers by their numbers; some are the shapes of the light
    std::vector<Ref<GameObject>> onClick;   // what lies over the first and the second target and takes the taps
    Ref<Spotlight> objBlur;
    bool isHint = false; // all else on the screen can be tapped, too; it ends with its target

    void OnSetTarget(const ItemStepTutorial& step);
    void OnTutorial(std::function<void()> action); // runs with a tap on the target; before OnSetTarget
    void OnClick();
    void OnClear();

    bool HasTarget() const;                // there is something to tap
    bool CanBeTapped() const;              // and it is on the screen
    std::optional<TargetArea> Lit() const; // what the first pointer points at, on the canvas

    void OnFrame() override;

private:
    struct Pointer
    {
        Ref<GameObject> picture;
        Ref<GameObject> target;
        int kind = 0; // position in lstTarget
        Vec2 scale;
        bool isCopy = false;
    };

    void Add(const Target& target);
    void Follow();
    static void Place(const Pointer& pointer, const TargetArea& area);
    void Light(std::size_t hole, int kind);
    void CoverTaps();

    std::vector<Pointer> pointers;
    TypeTutorials type = TypeTutorials::None;
    std::function<void()> interaction;
};
FIELDS(TutorialTarget, lstTarget, onClick, objBlur)
OPERATIONS(TutorialTarget, OnClick)
