/*
 * Keeps a column of buttons in step with their rules. Check creates, refreshes or removes the
 * button of one rule, and a countdown that runs out leads back into Check. The list of shown
 * buttons decides where a new one goes and whether the column scrolls and has arrows.
 */
#include "map/MapButtonColumn.h"

#include "core/Tween.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "scene/Templates.h"

namespace
{
constexpr std::size_t kFitting = 3; // buttons in view at once
}

void MapButtonColumn::OnCreate()
{
    // Position 1 is the top of the column, 0 the bottom.
    btnArrowUp->AddListener(Bound(this, [this] { Step(1); }));
    btnArrowDown->AddListener(Bound(this, [this] { Step(0); }));
    scroll->AddListener(Bound(this, &MapButtonColumn::CheckArrows));
    CheckArrows();
}

Ref<MapButtonBase> MapButtonColumn::Find(const std::string& name) const
{
    const auto found = std::ranges::find(shown, name, [](const auto& button) { return button->Object()->Name(); });
    return found == shown.end() ? Ref<MapButtonBase>() : *found;
}

void MapButtonColumn::Check(const MapButtonRule& rule)
{
    auto button = Find(rule.name);
    const bool wanted = rule.isShown();
    if (!wanted && button)
    {
        std::erase(shown, button);
        button->Object()->Destroy();
    }
    else if (wanted && !button)
    {
        const auto object = Templates::Create("map/buttons/" + rule.name, scroll->Content());
        object->Name(rule.name);
        // Keeps the order of the rules whatever the order of appearance. With A and C shown out of
        // A, B, C, a new B counts one above it and lands between them.
        object->Order(CountAbove(rule));
        button = object->Get<MapButtonBase>();
        button->button->AddListener(rule.onTap);
        button->SetUI();
        shown.push_back(button);
    }
    // Runs on each check, for buttons that were there already as well as for new ones.
    if (wanted && rule.fill)
        rule.fill(*button);
    if (wanted && rule.secondsLeft)
    {
        // The rule is held by reference, so it has to live as long as the countdown.
        const auto over = [this, &rule]
        {
            Check(rule);
            if (!Find(rule.name)) // one offer follows another
                EventManager::RaiseOnCheckShowNotiEvent();
        };
        button->SetActiveGoTimeCountdown(true);
        button->CountDown(rule.secondsLeft, Bound(this, over));
    }
    CheckArrows();
}

int MapButtonColumn::CountAbove(const MapButtonRule& rule) const
{
    const auto& rules = MapButtonRule::All();
    const auto own = std::ranges::find(rules, rule.name, &MapButtonRule::name);
    return static_cast<int>(
        std::count_if(rules.begin(), own, [this](const MapButtonRule& above) { return Find(above.name); }));
}

void MapButtonColumn::ToTop()
{
    scroll->Position({0, 1});
    CheckArrows();
}

void MapButtonColumn::CheckArrows()
{
    constexpr float kNear = 0.01f;
    // Three buttons fit, so a fourth makes it scroll. Positions within 0.01 of an end count as
    // that end: at 0.995 the arrow up is hidden.
    const bool scrolls = shown.size() > kFitting;
    scroll->Enabled(scrolls);
    btnArrowUp->Object()->Active(scrolls && scroll->Position().y < 1 - kNear);
    btnArrowDown->Object()->Active(scrolls && scroll->Position().y > kNear);
}

void MapButtonColumn::Step(float way)
{
    AudioManager::PlaySoundClickBtn();
    // The view's own movement and the step before are ended first, or they would pull against the
    // new one.
    scroll->Stop();
    step.Kill();
    step = TweenNumber(Ref<Entity>(this), scroll->Position().y, way, scrollTime,
                       [this](float position) {
                           scroll->Position({0, position});
                       });
}
