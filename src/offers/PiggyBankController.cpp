/*
 * Shows the piggy bank's gems, goals, price and remaining time, and starts its purchase. The
 * numbers are asked of PiggyBankManager whenever they are drawn, so the popup keeps no copy of
 * them. UpdateUI writes the texts and restarts the countdown, FillBar moves the bar on the first
 * frame, and a price event redraws the price alone while the popup is enabled.
 */
#include "offers/PiggyBankController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "offers/PiggyBankManager.h"
#include "offers/TablePiggyBank.h"
#include "popups/UIController.h"
#include "scene/ClipPlayer.h"
#include "store/PackSale.h"
#include "store/StoreItemBase.h"

namespace
{
// The whole numbers of a bank that is filled from 0 to 1.
float Part(int gems)
{
    // The 1 avoids a division by zero if Rank2 is 0. With Rank2 at 200, 50 gems give 0.25.
    return static_cast<float>(gems) / static_cast<float>(std::max(1, PiggyBankManager::data().Rank2));
}
}

void PiggyBankController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    FillBar();
}

void PiggyBankController::OnEnable()
{
    PopWindowsBase::OnEnable();
    EventManager::onRefreshPriceIAP += {this, &PiggyBankController::RefreshPriceButton};
}

void PiggyBankController::OnDisable()
{
    PopWindowsBase::OnDisable();
    // Takes back what OnEnable added, so that enabling the popup again does not refresh the price
    // twice.
    EventManager::onRefreshPriceIAP -= {this, &PiggyBankController::RefreshPriceButton};
}

void PiggyBankController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnBuy, &PiggyBankController::OnClickBtnBuy);
    On(btnInfo, &PiggyBankController::OnClickBtnInfo);
}

void PiggyBankController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    const PiggyBankData& data = PiggyBankManager::data();
    const bool canBuy = PiggyBankManager::CanBuyPiggyBank();
    btnBuy->Get<Image>()->Sprite(canBuy ? sprBtnGreen : sprBtnGrey);
    txtGem->Text(std::to_string(PiggyBankManager::Gem()));
    txtGemRank1->Text(std::to_string(data.Rank1));
    txtGemRank2->Text(std::to_string(data.Rank2));
    if (canBuy)
        txtContent->Term("PiggyBank/Content3");
    else
        txtContent->Term("PiggyBank/Content1", {{"0", std::to_string(data.Rank1)}});
    RefreshPriceButton();
    // UpdateUI may run again, and without this stop the former routine would go on counting beside
    // the new one.
    countdown.Stop();
    countdown = MonoExtensions::EverySecond(this, &PiggyBankController::CountDown);
}

void PiggyBankController::RefreshPriceButton()
{
    StoreItemBase::ShowPrice(txtPrice, PiggyBankManager::data().Bundle);
}

void PiggyBankController::CountDown()
{
    // Without an end the time is hidden but the routine goes on, so an end that is set later still
    // appears.
    objCoutime->Active(PiggyBankManager::HasEnd());
    if (!PiggyBankManager::HasEnd())
        return;
    // 0 and below count as ended, which includes the -1 for a text that is no date.
    const int left = PiggyBankManager::GetTimeCountDown();
    if (left > 0)
        return txtTimeCountdown->Text(GameUtils::GetTimeStringUIMap(left));
    txtTimeCountdown->Term("IAP/Ended");
    countdown.Stop();
}

// An amount that the bank has reached begins to move.
void PiggyBankController::FillBar()
{
    constexpr float kSeconds = 0.7f;
    progressBar->Value(0);
    progressBar->ValueTo(Part(PiggyBankManager::Gem()), kSeconds);
    const std::pair<Ref<GameObject>, int> marks[] = {{imgGemRank1, PiggyBankManager::data().Rank1},
                                                     {imgGemRank2, PiggyBankManager::data().Rank2}};
    // Reaching a goal exactly is enough: with goals of 100 and 200, 100 gems move the first mark
    // and not the second.
    for (const auto& [mark, gems] : marks)
        mark->GetBelow<ClipPlayer>()->Enabled(PiggyBankManager::Gem() >= gems);
}

void PiggyBankController::OnClickBtnBuy()
{
    // The grey button still reacts: below Rank1 it opens the explanation, which plays the click
    // sound itself.
    if (!PiggyBankManager::CanBuyPiggyBank())
        return OnClickBtnInfo();
    AudioManager::PlaySoundClickBtn();
    // The cast gives nullptr if args holds no TYPE_POPUP, and the purchase then counts as opened
    // by a click.
    const auto* const how = std::any_cast<TYPE_POPUP>(&args);
    PackSale{.pack = PiggyBankManager::Pack(),
             .popupName = "PiggyBank",
             .typeShow = how ? *how : TYPE_POPUP::CLICK_OPEN,
             .seller = Ref<PopWindowsBase>(this)}
        .Buy();
}

void PiggyBankController::OnClickBtnInfo()
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIPiggyBankInfo();
}
