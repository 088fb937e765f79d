/*
 * Plays the whole game from its first scene, as somebody with certain habits would. ActOnce is one
 * look at the screen: a tutorial is answered first, then a running level is played for a moment,
 * and otherwise popups, home visit and the next level are tried in turn. During levels a
 * LevelPlayer acts for him; it is made when play begins and dropped when another level is started.
 * Losses and refusals are remembered between calls and change what he does next.
 */
#include "Newcomer.h"

#include "app/TestDevice.h"
#include "core/Clocks.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "levelflow/SellectLevel.h"
#include "popups/PopWindowsBase.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"
#include "services/AdvertPanel.h"
#include "tutorial/TutorialManage.h"
#include "ui/Decision.h"

namespace
{
constexpr double kThinks = 0.7;   // seconds from one tap to the next
constexpr double kLooksRound = 2; // on the map
// Twelve frames a second, for the careless one's device.
constexpr double kSlowFrame = 1.0 / 12;
}

void Newcomer::Start()
{
    // Tutorials must be switched on before the first scene opens, as a newcomer is to meet them.
    TutorialManage::isOff = false;
    if (habits.isCareless)
        TestDevice::frameLength = kSlowFrame;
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
    constexpr int kOddMoment = 41;
    // Outside levels a careless player's tap counts double; within one it is single again, so this
    // is set anew at each act.
    TestDevice::taps = habits.isCareless && !GameSetting::LevelRuns() ? 2 : 1;
    // Every 41st act begins with the back button, wherever he is, and then goes on as usual with
    // what that has left on the screen.
    if (habits.usesBack && ++acts % kOddMoment == 0)
        game.Back();
    // This comes before everything else, because a tutorial may block whatever lies beneath it.
    if (Answer())
        return;
    if (GameSetting::LevelRuns())
        return PlayOn();
    if (AdvertPanel::Instance)
        return game.Seconds(kThinks);
    const auto front = UIController::Instance->currentPopup;
    // Only a popup that wasn't there at the last look makes him pause; exchange compares and
    // remembers in one step.
    if (std::exchange(seen, front) != front)
        game.Seconds(Decision::kMoment); // before he buys or leaves
    if (game.CanTap("btnPlay"))
    {
        if (IsHasty())
        {
            game.Tap("btnPlay");
            return game.Seconds(kThinks);
        }
        game.Seconds(kLooksRound);
        // A tutorial may have begun while he looked round, so it is asked for again before he taps
        // anything.
        if (Answer())
            return;
    }
    // Each is tried only if those before it found nothing. Leaving comes last, or he would close
    // popups that still have something to give.
    if (!(hands && hands->AnswerHelp()) && !WatchAdvert() && !visit.ActOnce() && !BeginLevel() && !TryAgain() &&
        !LeadOn())
        Leave();
    game.Seconds(kThinks);
}

// Now and then he wants nothing but the next level.
bool Newcomer::IsHasty() const
{
    constexpr int kNow = 3;
    // True at levels 3, 6, 9 and so on, where he skips his visit and taps play at once.
    return habits.isHasty && GameData::OnGetLevel() % kNow == 0;
}

void Newcomer::PlayOn()
{
    if (LiesOver() && Leave())
        return game.Seconds(kThinks);
    // Playing ends the last visit: the next one starts with no taps counted, so tabs and dots are
    // looked at again.
    visit = HomeVisit(game);
    if (!hands)
        hands.emplace(game, habits.plays);
    // Only a moment at a time, so that tutorials and popups are noticed during the level.
    hands->GoOn(kThinks);
}

// A popup of the map, while patients wait.
bool Newcomer::LiesOver()
{
    const auto popup = UIController::Instance->currentPopup;
    return popup && popup->ActiveInTree() && game.CanTap(*popup);
}

// Who doesn't listen gives in where tapping elsewhere leads nowhere.
bool Newcomer::Answer()
{
    constexpr const char *kTarget = "Tutorial/pointers/tap", *kElsewhere = "Tutorial/block";
    constexpr int kEnough = 5;
    // Somebody who doesn't listen taps elsewhere six times; then refusals is 6, above 5, and he
    // taps the target. That sets it back to 0, and his patience starts over.
    const bool listens = habits.listens || refusals > kEnough;
    for (const char* const name : {listens ? kTarget : kElsewhere, listens ? kElsewhere : kTarget})
        if (game.CanTap(name))
        {
            // Compares pointers, not text, which works because the list holds these very two
            // constants.
            refusals = name == kElsewhere ? refusals + 1 : 0;
            game.Tap(name);
            game.Seconds(kThinks);
            return true;
        }
    refusals = 0;
    return false;
}

bool Newcomer::WatchAdvert()
{
    return habits.watchesAdverts &&
           TapAny({"UIGameWin/window/buttons/moreForAdvert", "UIMysteriousGift/window/watch", "lucky/adverts"});
}

// After a loss he makes it easier for himself.
bool Newcomer::BeginLevel()
{
    constexpr int kProud = 2;
    const auto canPlay = [this]
    { return SellectLevel::Instance && game.CanTap(*SellectLevel::Instance->btnPlay->Object()); };
    if (!canPlay())
        return false;
    // After two losses in a row he goes down instead of up, by two taps at most, and fewer if the
    // button stops reacting.
    const char* const step = losses >= kProud ? "difficulty/easier" : "difficulty/harder";
    for (int i = 0; i < 2 && habits.likesItHard && game.CanTap(step); ++i)
    {
        game.Tap(step);
        game.Seconds(kThinks);
    }
    // Where none is left, one is offered, and he only plays on.
    if (std::exchange(helpedFor, losses) != losses && losses > 0 && habits.plays.takesHelp > 0 &&
        TapAny({"boostersBlock/boosters/rocket", "boostersBlock/boosters/doctor"}))
        return true;
    // The taps above let time pass, so the button is checked again. True all the same: something
    // has changed, and the next act will see to it.
    if (!canPlay()) // a lesson has begun meanwhile
        return true;
    // The next level gets a new LevelPlayer, whose count of help taken starts at 0.
    hands.reset();
    game.Tap(*SellectLevel::Instance->btnPlay->Object());
    return true;
}

bool Newcomer::TryAgain()
{
    const bool again = TapAny({"UIGameLose/window/again"});
    losses += again;
    return again;
}

bool Newcomer::LeadOn()
{
    if (TapAny({"UIGameWin/window/buttons/next", "UIGameWin/window/lucky/noThanks"}))
    {
        // Only going on after a win ends the row of losses; the other buttons below leave it as it
        // is.
        losses = 0;
        return true;
    }
    const std::string upgrades = "UIUpgrade" + std::to_string(GameSetting::IDHospital()) + "/play";
    // The first name that can be tapped wins. The general "btnPlay" stands last, so the buttons of
    // open windows are preferred to it.
    return TapAny({"update/window/choice/later", "UIPrivacyPolicy/window/btnAgree", "UIEventRacingIntro/window/btnPlay",
                   "UIInfoMiniGame/window/buttons/skip", "board/close", "UIQuitMinigame/window/leave", "claim/button",
                   upgrades.c_str(), "UISelectDecor/buttons/build", "goOn", "specialty1/choose", "specialty2/choose",
                   "specialty3/choose", "specialty4/choose", "specialty5/choose", "people/woman/choose", "btnPlay"});
}

bool Newcomer::Leave()
{
    const UIController& interface = *UIController::Instance;
    if (interface.IsNoActivePopup())
        return false;
    const auto popup = interface.currentPopup ? interface.currentPopup->Get<PopWindowsBase>() : Ref<PopWindowsBase>();
    // Who uses the back button skips the popup's own buttons. For the others it is the way out
    // only where neither of them can be tapped.
    if (!habits.usesBack && popup)
        for (const auto& button : {popup->btnClose, popup->btnOutside})
            if (button && game.CanTap(*button->Object()))
            {
                game.Tap(*button->Object());
                return true;
            }
    game.Back();
    return true;
}

bool Newcomer::TapAny(std::initializer_list<const char*> names)
{
    for (const char* const name : names)
        if (game.CanTap(name))
        {
            game.Tap(name);
            return true;
        }
    return false;
}
