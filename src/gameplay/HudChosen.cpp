/*
 * Draws the chosen boosters' icons from the flags that LevelBooster refers to. AnimUseBoost shows
 * the flags, and CountTimeBoostInfi measures the unlimited time. When that runs out, End clears
 * both flags, tells the other listeners and has the icons drawn again.
 */
#include "gameplay/HudChosen.h"

#include "foundation/EventManager.h"
#include "levelflow/ManageBoostLevel.h" // upwards: shows that a booster has run out

void HudChosen::AnimUseBoost()
{
    float delay = 0.1f;
    bool any = false;
    for (int slot = 0; slot < LevelBooster::kCount; ++slot)
    {
        const auto icon = IconBoost.at(slot);
        const LevelBooster& booster = LevelBooster::At(slot);
        any |= booster.selected;
        objInfinity.at(slot)->Active(booster.unlimited);
        lstProgressBar.at(slot)->Object()->Active(booster.unlimited);
        // An icon that already matches its flag is skipped, so a repeated call doesn't replay its
        // entrance.
        if (booster.selected == icon->Active())
            continue;
        icon->Active(booster.selected);
        icon->Scale(0);
        ScaleTo(icon, 1, 0.35f).Curve(Ease::OutBack).Delay(delay);
        delay += 0.1f;
    }
    imgBlur->Object()->Active(any);
}

void HudChosen::CountTimeBoostInfi()
{
    for (int slot = 0; slot < LevelBooster::kCount; ++slot)
    {
        if (!LevelBooster::At(slot).unlimited)
            continue;
        const int left = LevelBooster::At(slot).UnlimitedSeconds();
        if (left <= 0)
        {
            End(slot);
            continue;
        }
        int& longest = lstTime.at(slot);
        // The largest rest seen fills the bar: after 600 seconds, 300 show as 0.5. More time
        // raises it again.
        longest = std::max(longest, left);
        lstProgressBar.at(slot)->Value(static_cast<float>(left) / static_cast<float>(longest));
    }
}

void HudChosen::End(int slot)
{
    const LevelBooster& booster = LevelBooster::At(slot);
    // These are references to the game's settings, hence writable through a const booster.
    booster.unlimited = booster.selected = false;
    lstTime.at(slot) = 0;
    if (ManageBoostLevel::Instance)
        ManageBoostLevel::Instance->LoadInfoBoot();
    EventManager::RaiseOnUsingBoostRocketEvent();
    EventManager::RaiseOnUsingBoostSuperMachineEvent();
    AnimUseBoost();
}
