#include "levelflow/RegisterLevelFlow.h"

#include "foundation/GameSetting.h"
#include "gameplay/GameController.h"
#include "levelflow/BoosterCard.h"
#include "levelflow/DifficultyRewards.h"
#include "levelflow/EventRacingWarning.h"
#include "levelflow/GameLoseController.h"
#include "levelflow/GamePauseController.h"
#include "levelflow/GameWinController.h"
#include "levelflow/HelpPanel.h"
#include "levelflow/LevelShortcuts.h"
#include "levelflow/LostHeartController.h"
#include "levelflow/LuckyBar.h"
#include "levelflow/ManageBoostLevel.h"
#include "levelflow/NeedMoreController.h"
#include "levelflow/QuitGameplayController.h"
#include "levelflow/RestartGameplayController.h"
#include "levelflow/ReviveNowController.h"
#include "levelflow/SellectLevel.h"
#include "levelflow/UnlockNewHos.h"
#include "levelflow/WinAdvert.h"
#include "levelflow/WinItem.h"
#include "offers/EventRacingIAPController.h"
#include "popups/BackKey.h"
#include "popups/ColorLineFlyBoost.h"
#include "popups/Showcase.h"
#include "store/PackOffer.h"

namespace
{
// The end of a level is left by its own buttons.
bool HasEnded()
{
    const bool inLevel = GameSetting::STATE_GAME == StateGame::GAMEPLAY;
    return UnlockNewHos::Instance || (inLevel && (GameWinController::Instance || GameLoseController::Instance));
}
}

void RegisterLevelFlow()
{
    RegisterLevelFlowTables();
    ComponentTypes::Add<BoosterCard>("BoosterCard");
    ComponentTypes::Add<DifficultyRewards>("DifficultyRewards");
    ComponentTypes::Add<ManageBoostLevel>("ManageBoostLevel");
    ComponentTypes::Add<SellectLevel>("SellectLevel");
    ComponentTypes::Add<GamePauseController>("GamePauseController");
    ComponentTypes::Add<QuitGameplayController>("QuitGameplayController");
    ComponentTypes::Add<RestartGameplayController>("RestartGameplayController");
    ComponentTypes::Add<GameLoseController>("GameLoseController");
    ComponentTypes::Add<GameWinController>("GameWinController");
    ComponentTypes::Add<WinItem>("WinItem");
    ComponentTypes::Add<UnlockNewHos>("UnlockNewHos");
    ComponentTypes::Add<LevelShortcuts>("LevelShortcuts");
    ComponentTypes::Add<LevelShortcutButton>("LevelShortcutButton");
    ComponentTypes::Add<LostHeartController>("LostHeartController");
    ComponentTypes::Add<HelpPanel>("HelpPanel");
    ComponentTypes::Add<LuckyBar>("LuckyBar");
    ComponentTypes::Add<WinAdvert>("WinAdvert");
    ComponentTypes::Add<NeedMoreController>("NeedMoreController");
    ComponentTypes::Add<ReviveNowController>("ReviveNowController");
    ComponentTypes::Add<EventRacingWarning>("EventRacingWarning");
    PackOffer::Add({.name = "Revive", .changeType = "ReviveNow"});
    Showcase::Add("UINeedMore", [] { GameController::Instance->UseNeedMore(false); });
    BackKey::Add(HasEnded);
}
