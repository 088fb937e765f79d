/*
 * Decides for each tutorial step of the map's chain whether there is something to teach now, and
 * starts the lesson if so. The functions look at saved progress and settings. True goes together
 * with next having been handed to a lesson, false with next left untouched, and a new step has to
 * keep the two together. RegisterTutorialSteps binds them to their steps.
 */
#include "data/DataFashion.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "map/MapButtonController.h"
#include "map/MapChain.h"
#include "services/ByteBrewTracking.h"
#include "tutorial/RegisterTutorial.h"
#include "tutorial/TutorialManage.h"

namespace
{
using Next = MapChain::Next;

// Returns true in any case, so a step can put it last behind its conditions.
bool Teach(TutorialOccasion occasion, const Next& next)
{
    TutorialManage::InitStepTutorial(true, occasion, next);
    return true;
}

// Those that were missed at their level, too.
bool TeachLate(TutorialOccasion occasion, const Next& next)
{
    TutorialManage::InitStepTutorialMap(true, occasion, next);
    return true;
}

bool FirstTimeOpenGame(const Next& next)
{
    if (TutorialManage::HasTutorial("FirstTimeOpenGame"))
        return false;
    // Not sent any more once the lesson is on record.
    ByteBrewTracking::TrackUserOpenToCompleteLevel1(2);
    return Teach(TutorialOccasion::Visit, next);
}

bool FirstStory(const Next& next)
{
    return !TutorialManage::HasTutorial("TutorialASMR1") && Teach(TutorialOccasion::Visit, next);
}

bool Decorating(const Next& next)
{
    // Goes by the latest hospital unlocked, not by the one on view. If its levels end at 20, level
    // 20 is too early and 21 will do, unless its third star reward is complete.
    const int top = DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked();
    if (GameData::OnGetLevel() <= GameSetting::TotalLevelHos(top) ||
        DataManager::GetDataHospital(top).CompleteStar3() == 1)
        return false;
    if (top != 1)
        return TeachLate(TutorialOccasion::Decorate, next);
    // In hospital 1 two lessons follow each other, and the real next comes after the second. It is
    // captured by copy, since the lambda may run after this function has returned.
    return TeachLate(TutorialOccasion::Decorate, [next] { TeachLate(TutorialOccasion::Stars, next); });
}

bool Visit(const Next& next)
{
    return TutorialManage::Instance && Teach(TutorialOccasion::Visit, next);
}

bool BuyingBoosters(const Next& next)
{
    return TutorialManage::Instance && TutorialManage::HasTutorial("Boost1_Map") &&
           TeachLate(TutorialOccasion::BuyBooster, next);
}

bool AfterTheFirstMiniGame(const Next& next)
{
    // The key only has to exist; its value does not matter.
    return TutorialManage::Instance && Preferences::HasKey("SkipMiniLevel1") && Teach(TutorialOccasion::Begin, next);
}

bool FirstUpgrade(const Next& next)
{
    return TutorialManage::Instance && Teach(TutorialOccasion::FirstUpgrade, next);
}

// Whoever has changed clothes needs no lesson, which would point at what he wears.
bool Outfits(const Next& next)
{
    constexpr const char* kLesson = "TutorialFashion";
    if (TutorialManage::HasTutorial(kLesson) || !MapFeatures::CheckOpenFashion())
        return false;
    const DataFashion& worn = DataManager::m_DataFashion();
    // Both have to be 0; one changed piece is enough to skip the lesson.
    if (worn.currentHead() == 0 && worn.currentBody() == 0)
        return TeachLate(TutorialOccasion::Outfits, next);
    // Put on record as if taught, so later calls end at the first check. The false lets the chain
    // go on.
    TutorialManage::SetTutorial(kLesson, 1);
    return false;
}

bool Drawing(const Next& next)
{
    return TutorialManage::Instance && !TutorialManage::HasTutorial("TutorialDraw") &&
           GameConfigManager::Instance->tableGameConfig.StateBtnMinigame == 1 &&
           TeachLate(TutorialOccasion::Draw, next);
}
}

// Has to run before the chain reaches these steps. Those without a MapTurn take the default of
// Fill.
void RegisterTutorialSteps()
{
    MapChain::Fill(MapStep::CheckShowTutorialFirstTimeOpenGame, FirstTimeOpenGame);
    MapChain::Fill(MapStep::CheckShowTutorialTutorialASMR, FirstStory);
    MapChain::Fill(MapStep::CanShowTutorialsDecor, Decorating);
    MapChain::Fill(MapStep::CheckShowTutorial, Visit);
    MapChain::Fill(MapStep::CheckShowTutorialBuyBoost, BuyingBoosters, MapTurn::Waits);
    MapChain::Fill(MapStep::CheckShowTutorialType1, AfterTheFirstMiniGame);
    MapChain::Fill(MapStep::CheckShowTutorialUpgrade, FirstUpgrade);
    MapChain::Fill(MapStep::CheckShowTutorialFashion, Outfits, MapTurn::Waits);
    MapChain::Fill(MapStep::CheckShowTutorialDraw, Drawing, MapTurn::Waits);
}
