/*
 * Shows either the number of hearts or the unlimited time that remains, and switches the add
 * button to match. The timed update first lets HeartController bring its state up to date, then
 * picks icon and text, and ends in the quantity update, which leaves the text alone while
 * unlimited time runs.
 */
#include "popups/TopbarLives.h"

#include "data/HeartController.h"
#include "foundation/GameUtils.h"

void TopbarLives::UpdateHeartTime()
{
    HeartController::StartInfinityBackup();
    HeartController::RestoreHearts();
    const int unlimited = HeartController::GetTotalTimeRemainInfinity();
    const REWARD_TYPE shown = unlimited > 0 ? REWARD_TYPE::INFINITY_HEART : REWARD_TYPE::HEART;
    // Without an icon the heart keeps the sprite it has.
    if (const SpriteName icon = GameUtils::GetRewardIcon(shown, REWARD_SIZE::SMALL))
        imgHeart->Sprite(icon);
    if (unlimited > 0)
        txtHeart->Text(GameUtils::GetShortTimeString(unlimited));
    UpdateHeartQuantity();
}

void TopbarLives::UpdateHeartQuantity()
{
    const int hearts = HeartController::GetCurrentHeart(), most = HeartController::GetMaxHeart();
    if (hearts == most && !HeartController::CheckHasTimeInfinity())
        txtHeart->Term("Full_heart");
    else if (!HeartController::CheckHasTimeInfinity())
        txtHeart->Text(std::to_string(hearts) + "/" + std::to_string(most));
    if (!keepsButton)
        UpdateStateBtnAddHeart(CanShowAddHeartButton());
}

void TopbarLives::UpdateStateBtnAddHeart(bool active)
{
    imgPlusHeart->Object()->Active(active);
    btnHeart->Interactable(active);
    // Without the plus sign the text moves 23 to the right.
    txtHeart->Object()->Offset(active ? Vec2{2, 1} : Vec2{25, 1});
}

bool TopbarLives::CanShowAddHeartButton()
{
    return !HeartController::CheckMaxHeart() && !HeartController::CheckHasTimeInfinity();
}
