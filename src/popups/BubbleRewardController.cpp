/*
 * Fills, places and animates one bubble, and ends it by a touch, the back key or a timer. Init
 * settles the size of the body and its side of the tail before StayOnScreen shifts it, since the
 * shift depends on the final width. Hide destroys the object, and OnDestroy then frees the opener
 * and runs the callback, so both also happen when the bubble goes without Hide.
 */
#include "popups/BubbleRewardController.h"

#include "core/Clocks.h"
#include "core/Input.h"
#include "draw/View.h"
#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "popups/UIController.h"
#include "ui/Image.h"

namespace
{
constexpr float kShowSeconds = 0.25f, kStaySeconds = 5;
constexpr Vec2 kTextSize{400, 160}, kFrame{60, 70}; // around the rewards

int Columns(std::size_t count)
{
    // Up to 3 rewards share one row, 4 to 6 take three columns, 7 and 8 take four, and 9 or more
    // take five.
    return count < 7 ? std::min(3, static_cast<int>(count)) : count < 9 ? 4 : 5;
}
}

void BubbleRewardController::Init(const Bubble& bubble)
{
    Object()->Position(bubble.posSpawn);
    canvas->Order(UIController::m_OrderInLayer + 10);
    groupReward->Object()->Active(!bubble.rewards.empty());
    if (bubble.rewards.empty())
    {
        txtContent->Text(bubble.text);
        rtBubble1->Size(bubble.size == Vec2() ? kTextSize : bubble.size);
    }
    else
        ShowRewards(bubble.rewards);
    if (bubble.direction == BR_DIRECTION_TYPE::TOP)
        HangBelow();
    StayOnScreen();

    opened = Clocks::Frame();
    onHideCallBack = bubble.onHide;
    opener = bubble.opener;
    if (opener)
        opener->Interactable(false);
    root->Alpha(0);
    root->FadeTo(1, kShowSeconds);
    root->Object()->Scale(0);
    ScaleTo(root->Object(), 1, kShowSeconds).Curve(Ease::OutBack);
    // Counted from the opening, so the bubble closes after 5.25 seconds, of which the first 0.25
    // are its growth.
    MonoExtensions::InvokeSafe(
        Ref<Component>(this), [this] { Hide(); }, kShowSeconds + kStaySeconds);
}

void BubbleRewardController::ShowRewards(const std::vector<GameRewardItem>& rewards)
{
    const int columns = Columns(rewards.size());
    // Rounds up: 7 rewards in 4 columns give (7 + 3) / 4 = 2 rows.
    const int rows = (static_cast<int>(rewards.size()) + columns - 1) / columns;
    groupReward->columns = columns;
    groupReward->MarkChanged();
    rtBubble1->Size(groupReward->cell * Vec2{static_cast<float>(columns), static_cast<float>(rows)} + kFrame);
    for (const GameRewardItem& reward : rewards)
    {
        const auto cell = goLayout->Copy(groupReward->Object());
        cell->GetBelow<Image>()->Sprite(GameUtils::GetRewardIcon(reward.type, REWARD_SIZE::SMALL, reward.quantity));
        cell->GetBelow<Label>()->Text(GameUtils::GetRewardQuantityFormat(reward.type, reward.quantity));
        cell->Active(true);
    }
}

void BubbleRewardController::HangBelow()
{
    // Mirrors tail and body across the tail's end. With the pivot on its upper edge, a body of
    // whatever height extends downwards.
    rtBubble2->Scale({1, -1});
    rtBubble2->Offset(rtBubble2->Offset() * Vec2{1, -1});
    rtBubble1->Pivot({0.5f, 1});
    rtBubble1->Offset(rtBubble1->Offset() * Vec2{1, -1});
}

// Its body may stand beside the tail, but not beside the screen.
void BubbleRewardController::StayOnScreen()
{
    // All in canvas pixels, with 0 in the middle. On a canvas 1080 wide, edge is 528; a tail at
    // 500 moves to 468. A body 400 wide may have its middle at 328 at most, so aside is -140 and
    // its right side ends at 528. The last clamp keeps the tail 60 inside the body's sides, which
    // needs a body at least 120 wide.
    constexpr float kMargin = 12, kTail = 60;
    const Vec2 tail = Object()->Position() * View::kPixelsPerUnit;
    const float half = rtBubble1->Size().x / 2, edge = View::CanvasSize().x / 2 - kMargin;
    const float place = std::clamp(tail.x, kTail - edge, edge - kTail), most = std::max(0.f, edge - half);
    Object()->Position(Vec2{place, tail.y} / View::kPixelsPerUnit);
    const float aside = std::clamp(std::clamp(place, -most, most) - place, kTail - half, half - kTail);
    rtBubble1->Offset(rtBubble1->Offset() + Vec2{aside, 0});
}

// Any touch closes it, also one on a button, which then does its work. So does the key that leads back.
void BubbleRewardController::OnFrame()
{
    if (Clocks::Frame() == opened) // by a tap that began and ended in this frame
        return;
    const bool touched = std::ranges::any_of(Input::Touches(), [](const Touch& touch) { return touch.began; });
    if (touched || Input::Pressed(Key::Back))
        Hide();
}

void BubbleRewardController::Hide()
{
    AudioManager::PlaySoundClickBtn();
    Object()->Destroy();
}

// Also when its popup goes.
void BubbleRewardController::OnDestroy()
{
    // The button may have gone together with its popup.
    if (opener)
        opener->Interactable(true);
    // The member is emptied before the call, so the callback can't run a second time.
    if (const auto call = std::exchange(onHideCallBack, {}))
        call();
}
