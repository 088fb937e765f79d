#include "Newcomer.h"

#include "core/Clocks.h"
#include "foundation/GameSetting.h"
#include "hospital/GameData.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr double kThinks = 0.7;   // seconds from one tap to the next
constexpr double kLooksRound = 2; // on the map
}

void Newcomer::Start()
{
    TutorialManage::isOff = false;
    Scenes::Open("SceneDownload");
    game.Until([] { return Scenes::Current().starts_with("MapHos"); }, 30);
}

bool Newcomer::ReachLevel(int level, double seconds)
{
    const double end = Clocks::Real() + seconds;
    while (GameData::OnGetLevel() < level && Clocks::Real() < end)
        ActOnce();
    return GameData::OnGetLevel() >= level;
}

void Newcomer::ActOnce()
{
    if (Answer())
        return;
    if (GameSetting::LevelRuns())
    {
        visit = HomeVisit(game);
        LevelPlayer(game, kAttentive).GoOn(kThinks);
        return;
    }
    const std::string upgrades = "UIUpgrade" + std::to_string(GameSetting::IDHospital()) + "/play";
    if (game.CanTap("btnPlay"))
    {
        game.Seconds(kLooksRound);
        if (Answer())
            return;
    }
    if (!visit.ActOnce())
        TapAny({"UIPrivacyPolicy/window/btnAgree", "UIEventRacingIntro/window/btnPlay",
                "UIInfoMiniGame/window/buttons/skip", "board/close", "UIQuitMinigame/window/leave", "claim/button",
                "UIGameWin/window/buttons/next", "UIGameLose/window/again", "UISellectLevel/window/buttons/play",
                upgrades.c_str(), "UISelectDecor/buttons/build", "goOn", "specialty1/choose", "specialty2/choose",
                "specialty3/choose", "specialty4/choose", "specialty5/choose", "people/woman/choose", "btnPlay"});
    game.Seconds(kThinks);
}

bool Newcomer::Answer()
{
    constexpr const char *kTarget = "Tutorial/pointers/tap", *kElsewhere = "Tutorial/block";
    const bool listens = manners == Manners::Listens;
    for (const char* const name : {listens ? kTarget : kElsewhere, listens ? kElsewhere : kTarget})
        if (game.CanTap(name))
        {
            game.Tap(name);
            game.Seconds(kThinks);
            return true;
        }
    return false;
}

bool Newcomer::TapAny(std::initializer_list<const char*> names)
{
    for (const char* const name : names)
        if (game.CanTap(name))
        {
            game.Tap(name);
            return true;
        }
    if (!UIController::Instance->IsNoActivePopup())
        game.Back();
    return false;
}
