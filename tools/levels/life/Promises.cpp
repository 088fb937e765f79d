#include "life/Promises.h"

#include "data/DataLoginUtils.h"
#include "data/GameData.h"
#include "events/EventRacingManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "seasonal/SeasonPassManager.h"
#include "server/APIServerManager.h"
#include "server/LoginFBController.h"
#include "settings/RateController.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr int kTakesTurns = 20; // sessions: as much can wait, and one comes on each visit

const TableLevelUnlockFeature& Levels()
{
    return GameConfigManager::Instance->tableLevelUnlockFeature;
}

struct Promise
{
    const char* name;
    int mayWait;          // sessions
    int (*level)();       // from which on
    bool (*isOpen)();     // otherwise it isn't due
    bool (*comes)() = {}; // now; without one it isn't open any more afterwards
};

bool IsUntaught(const char* lesson)
{
    return !TutorialManage::HasTutorial(lesson);
}

int LevelOf(const char* lesson)
{
    return std::ranges::find(TutorialManage::TutorialMap, lesson, &DataTutorialMap::KeySaveTut)->Level;
}

constexpr Promise kPromises[] = {
    {"the lesson about buying boosters", kTakesTurns, [] { return LevelOf("ShopAI"); },
     [] { return IsUntaught("ShopAI"); }},
    {"the lesson about outfits", kTakesTurns, [] { return LevelOf("TutorialFashion"); },
     [] { return IsUntaught("TutorialFashion"); }},
    {"the lesson about drawing", kTakesTurns, [] { return LevelOf("TutorialDraw"); },
     [] { return IsUntaught("TutorialDraw"); }},
    {"the lesson about teams", kTakesTurns, [] { return GameSetting::LevelUnlock_Social; },
     [] { return APIServerManager::IsOn() && IsUntaught("TutorialsOpenSocial"); }},
    {"the question for a rating", kTakesTurns, [] { return Levels().Level_unlock_RateInMap; }, [] { return true; },
     [] { return static_cast<bool>(RateController::Instance); }},
    {"the offer of an account", kTakesTurns, [] { return Levels().Level_unlock_Facebook; },
     [] { return APIServerManager::IsOn() && DataLoginUtils::SyncLoginType() != LoginType::Account; },
     [] { return static_cast<bool>(LoginFBController::Instance); }},
    {"the season's first popup", 0, [] { return GameSetting::LevelUnlock_SSP; }, SeasonPassManager::CanShowIntro},
    {"the invitation to the race", 0, [] { return Levels().Level_unlock_EventRace; },
     [] { return EventRacingManager::CanShowEventPopup() && EventRacingManager::FirstTimeShowIntro() == 0; }},
};
static_assert(std::size(kPromises) <= std::tuple_size_v<decltype(LifeRecord::awaited)>);
}

void Promises::Look()
{
    if (GameSetting::STATE_GAME != StateGame::MAP)
        return;
    if (level == 0)
        level = GameData::OnGetLevel();
    for (std::size_t i = 0; i < std::size(kPromises); ++i)
        if (kPromises[i].comes && kPromises[i].comes())
            witness.Record().awaited[i].hasCome = true;
}

void Promises::Check()
{
    for (std::size_t i = 0; i < std::size(kPromises); ++i)
    {
        const Promise& promise = kPromises[i];
        Awaited& awaited = witness.Record().awaited[i];
        const bool isDue = level >= promise.level() && promise.isOpen() && !awaited.hasCome;
        awaited.sessions = isDue ? awaited.sessions + 1 : 0;
        if (awaited.sessions > promise.mayWait)
            witness.Tell(std::string(promise.name) + " doesn't come");
    }
}
