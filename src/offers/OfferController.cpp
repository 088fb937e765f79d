#include "offers/OfferController.h"

#include "foundation/EventDispatcher.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "offers/OfferPack.h"
#include "offers/OfferScreen.h"
#include "store/TableStore.h"

void OfferController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void OfferController::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    ShowPacks();
    if (packs.size() > 1)
        PopIn();
    countdown.Stop();
    if (OfferScreen::Find(offer).secondsLeft)
        countdown = MonoExtensions::EverySecond(this, &OfferController::CountDown);
}

void OfferController::ShowPacks()
{
    const OfferScreen& screen = OfferScreen::Find(offer);
    const std::vector<StoreItemData> sold = screen.packs();
    for (std::size_t i = 0; i < packs.size(); ++i)
    {
        packs[i]->Object()->Active(i < sold.size());
        if (i >= sold.size())
            continue;
        packs[i]->SoldBy(*this, screen.reportName);
        packs[i]->Show(sold[i]);
    }
}

// One after another.
void OfferController::PopIn()
{
    constexpr float kFirst = 0.1f, kApart = 0.05f, kSeconds = 0.4f;
    float delay = kFirst;
    for (const auto& pack : packs)
    {
        pack->Object()->Scale(0);
        ScaleTo(pack->Object(), 1, kSeconds).Delay(delay += kApart).Curve(Ease::OutBack);
    }
}

void OfferController::CountDown()
{
    const OfferScreen& screen = OfferScreen::Find(offer);
    const int left = screen.secondsLeft();
    if (left > 0)
    {
        wasRunning = true;
        return txtTimeCountdown->Text(GameUtils::GetTimeStringUIMap(left));
    }
    countdown.Stop();
    txtTimeCountdown->Term("IAP/Ended");
    if (screen.closesWithEnd && wasRunning)
        OnHide(true);
}
