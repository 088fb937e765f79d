/*
 * Arms a hint for a player who does nothing, then counts frame time until its hand may show.
 * ShowArrow arms one hint at most per call, Play before the collection, and CountHints does the
 * waiting each frame. Both waits use the same clock, time.
 */
#include "map/MapHints.h"

#include "core/Clocks.h"
#include "core/Input.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"

bool MapHints::IsPlayHinted()
{
    constexpr int kLastLevel = 5;
    return canShowHand && GameData::OnGetLevel() <= kLastLevel;
}

// Whoever goes on playing after the last level of hospital 1 may have missed that there is something to build.
bool MapHints::IsDecorHinted()
{
    return canShowHand && isPlayEndLess && GameSetting::IDHospital() == 1 &&
           GameData::OnGetLevel() > GameSetting::TotalLevelHos(1) &&
           DataManager::GetDataHospital(1).CompleteStar3() == 0;
}

void MapHints::ShowArrow()
{
    if (IsPlayHinted())
        waitsForPlay = true;
    else if (IsDecorHinted())
    {
        waitsForDecor = true;
        // Used up here, so one endless level leads to one such hint at most.
        isPlayEndLess = false;
    }
}

void MapHints::HideArrow()
{
    waitsForPlay = false;
    time = 0;
    if (objArrow)
        objArrow->Active(false);
}

void MapHints::CountHints()
{
    if (waitsForPlay)
        Count(objArrow);
    if (waitsForDecor)
        Count(objArrowDecor);
}

void MapHints::Count(const Ref<GameObject>& hand)
{
    constexpr float kPatience = 5; // seconds
    time += Clocks::FrameTime();
    const bool touched = Input::TouchBegan();
    // A touch gets past this at once and hides the hand; without one it takes more than 5 seconds
    // to show it.
    if (!touched && time <= kPatience)
        return;
    time = 0;
    if (hand)
        hand->Active(!touched);
}
