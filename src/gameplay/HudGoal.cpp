/*
 * Shows how far the level has come: progress towards the goal, the time or patients left, the
 * rules, and the coins earned. Values are pushed in from outside, and the class keeps only what it
 * showed last, so that it can animate from there and notice when a mark is passed. A new value
 * stops or finishes the tween of the former one before it starts its own. An endless level passes
 * its time on to HudRun.
 */
#include "gameplay/HudGoal.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelKind.h"
#include "gameplay/GameController.h"
#include "popups/EffectController.h"

namespace
{
constexpr std::size_t kNormal = 0, kEndless = 1, kRush = 2; // looks of the goal's panel
constexpr std::size_t kGoalIcon = 0, kModeIcon = 1;
constexpr std::size_t kNotYet = 0, kReached = 2; // looks of the goal's mark
// Indexes into Spr_Icon, so the sprites must be listed in this order; index 2 isn't used here.
constexpr std::size_t kCoinPicture = 0, kSmilePicture = 1, kClockPicture = 3, kOrderPicture = 4, kPatientPicture = 5;
constexpr float kFirstStep = 0.1f; // the bar shows at least so much of a beginning
constexpr int kMostCoins = 6;      // that fly at a time
constexpr Color kLost{1, 0.35f, 0.35f};

// Patients or seconds are counted down; otherwise the goal says it all.
bool CountsDown()
{
    return GameSetting::Mode == LevelMode::Patients || GameSetting::Mode == LevelMode::Time;
}
}

void HudGoal::SetTextComplete(int value, bool updateUI)
{
    const bool rush = GameSetting::isEmergencyRush(), mini = GameSetting::isMiniEndLess();
    topbar->Sprite(Spr_Topbar.at(rush ? kRush : mini || GameSetting::IsEndLess() ? kEndless : kNormal));
    grInfo->Active(CountsDown());
    // Here the value is a plain number without a goal, so neither the bar nor the mark is touched.
    if (mini)
        return txtInfor->Text(std::to_string(value));
    if (updateUI)
        ShowProgress(value, GameController::Goal());
}

void HudGoal::ShowProgress(int value, int goal)
{
    SetFinishGoal(value, goal);
    // In a normal run, 1 of 50 fills 0.1 of the bar instead of 0.02, while 0 still leaves it
    // empty.
    const float least = GameSetting::Run == RunKind::Normal ? kFirstStep : 0;
    percent = value > 0 && goal > 0 ? std::clamp(static_cast<float>(value) / static_cast<float>(goal), least, 1.0f) : 0;
    bar.Kill();
    bar = progressBar->ValueTo(percent, 1).Curve(Ease::OutCubic).OnRealTime();
    CountTo(value, goal);
}

void HudGoal::CountTo(int value, int goal)
{
    const auto write = [this, goal](float now)
    { txtComplete->Text(std::to_string(static_cast<int>(std::lround(now))) + "/" + std::to_string(goal)); };
    count.Kill();
    const int before = std::exchange(score, value);
    // An unchanged value is written at once. The first call with 0 needs this, since score starts
    // at 0 and the label would otherwise keep its old text.
    if (value == before)
        write(static_cast<float>(value));
    else
        count =
            TweenNumber(txtComplete, static_cast<float>(before), static_cast<float>(value), 0.5f, write).OnRealTime();
}

void HudGoal::SetFinishGoal(int value, int goal)
{
    const bool reached = value >= goal && goal > 0;
    if (GameSetting::IsEndLess())
    {
        // The exchange lets the sound play once, however often the reached goal is reported.
        if (reached && !std::exchange(isFinish3, true))
            AudioManager::PlaySoundKey();
        return;
    }
    const auto mark = img_Complete.at(0);
    mark->Sprite(Spr_Complete.at(reached ? kReached : kNotYet));
    // The sprite follows the value both ways, but the clip plays just the first time the goal is
    // reached.
    if (reached && !std::exchange(isFinish1, true))
        mark->Get<ClipPlayer>()->Play("Img_Goal1");
}

void HudGoal::SetTextInfo(const std::string& strText, float _float)
{
    if (GameSetting::Mode == LevelMode::Endless)
        return run->Show(strText, _float);
    if (!CountsDown())
        return;
    txtInfor->Text(strText);
    if (GameSetting::Mode == LevelMode::Time)
        WarnOfTime(_float);
}

// More time may be bought, and runs out like the first.
void HudGoal::WarnOfTime(float seconds)
{
    constexpr float kTicks = 8;
    const float before = std::exchange(secondsLeft, seconds);
    // True for the one update that crosses the mark. Since secondsLeft starts at infinity, the
    // first update crosses each mark at or above its time.
    const auto passes = [&](float mark) { return before > mark && seconds <= mark; };
    const auto clock = img_Icon.at(kModeIcon)->Get<ClipPlayer>();
    if (seconds <= kTicks)
    {
        // Ticks once per whole second: from 7.2 to 6.9 the mark 7 is crossed, from 6.9 to 6.5 it
        // isn't. At 0 there is no tick.
        if (seconds > 0 && passes(std::ceil(seconds)))
            AudioManager::PlaySoundTimeClock();
        if (!clock->IsPlaying())
            clock->Play("img_Info");
    }
    else if (passes(60) || passes(30))
    {
        AudioManager::PlaySoundCrcleYellowTime();
        clock->Play("img_Info");
    }
}

void HudGoal::MarkLoss()
{
    if (GameSetting::Mode != LevelMode::Patients) // otherwise time is counted there
        return;
    const auto counter = grInfo->Get<Image>();
    // The old shake is finished, so that the new one starts from the panel's place of rest. The
    // blush can simply be killed, as its colour is set anew below.
    loss.Finish();
    blush.Kill();
    loss = Shake(grInfo, {14, 0}, 0.6f);
    counter->Color(kLost);
    blush = counter->ColorTo({}, 1.2f).Curve(Ease::InQuad);
}

void HudGoal::LoadInfoTopBar()
{
    const bool onTime = GameSetting::Mode == LevelMode::Time;
    img_Icon.at(kModeIcon)->Sprite(Spr_Icon.at(onTime ? kClockPicture : kPatientPicture));
    const int type = GameSetting::Type;
    run->Object()->Active(GameSetting::isMiniEndLess());
    img_Icon.at(kGoalIcon)->Sprite(Spr_Icon.at(GameSetting::isMiniEndLess() ? kClockPicture
                                               : type == GoalType::Smiles   ? kSmilePicture
                                               : type == GoalType::Orders   ? kOrderPicture
                                                                            : kCoinPicture));
    const int rules[] = {GameSetting::Condition1, GameSetting::Condition2};
    for (std::size_t i = 0; i < std::size(rules); ++i)
    {
        // Rule, picture and image share one index; a rule is in force when its setting is 1.
        img_Condition.at(i)->Sprite(Spr_Condition.at(i));
        img_Condition[i]->Object()->Active(rules[i] == 1);
    }
    ShowGems();
}

void HudGoal::ShowGems()
{
    txtGem->Text(std::to_string(DataManager::m_DataCurrency().CurrentGem()));
}

void HudGoal::HideIcons()
{
    for (const auto* const icons : {&img_Icon, &img_Condition})
        for (const auto& icon : *icons)
            icon->Object()->Scale(0);
}

void HudGoal::ScaleIcons()
{
    float delay = 0;
    for (const auto* const icons : {&img_Icon, &img_Condition})
        for (const auto& icon : *icons)
        {
            const auto object = icon->Object();
            // One icon takes 0.32 seconds and the next starts 0.08 after it, so they overlap.
            Sequence()
                .Pause(delay)
                .Then(ScaleTo(object, 1.35f, 0.12f))
                .Then(ScaleTo(object, 0.92f, 0.1f))
                .Then(ScaleTo(object, 1, 0.1f))
                .Play(object);
            delay += 0.08f;
        }
}

// The counter rings with every coin that lands, and then shows what was paid.
void HudGoal::CollectCoins(Vec2 from, int coins)
{
    if (coins <= 0)
        return;
    // One coin flies for every ten paid: 4 send 1, 25 send 2, and 60 or more send 6.
    const int flying = std::clamp(coins / 10, 1, kMostCoins);
    for (int i = 0; i < flying; ++i)
    {
        // Differences of running totals lose nothing to rounding: 25 coins in 2 flights give 12
        // and 13.
        const int share = coins * (i + 1) / flying - coins * i / flying;
        EffectController::Instance->MoveObjectFly(flyingCoin, from, coinIcon->Position(), 1, 0.5f,
                                                  0.07f * static_cast<float>(i),
                                                  Bound(this, [this, share] { AddCoins(share); }));
    }
}

void HudGoal::AddCoins(int coins)
{
    coinsShown += coins;
    txtCoin->Text(std::to_string(coinsShown));
    AudioManager::PlaySoundLastCoin();
    ring.Finish(); // coins come faster than it ends
    ring = Punch(coinIcon, 0.25f, 0.25f);
}
