#include "offers/OfferScreen.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "map/MapButtonBase.h"
#include "map/MapButtonController.h"
#include "map/MapButtonRule.h"
#include "map/MapController.h"
#include "offers/BlackFridayManager.h"
#include "offers/ButtonPiggyBank.h"
#include "offers/CyberMondayManager.h"
#include "offers/DontGiveUpManager.h"
#include "offers/GreatDealsManager.h"
#include "offers/NeverGiveUpManager.h"
#include "offers/NewBeginningManager.h"
#include "offers/NoAdsManager.h"
#include "offers/OfferRules.h"
#include "offers/PickOneOfferManager.h"
#include "offers/PiggyBankManager.h"
#include "offers/SpecialOfferManager.h"
#include "offers/StarterPackManager.h"
#include "popups/UIController.h"
#include "seasonal/DataHappinessTask.h" // upwards: to look at an offer is a task
#include "services/ByteBrewTracking.h"

#include <utility>

namespace
{
constexpr const char* kFromButton = "Click_ButtonMap";

template <class Manager>
std::vector<StoreItemData> OnePack()
{
    return {Manager::data()};
}

template <class Manager>
std::string Sale()
{
    return std::to_string(Manager::data().Sale);
}

bool IsStarterPackShown()
{
    return GameSetting::Open_IAP_StarterPack != 0 && StarterPackManager::CanShowButton();
}

// Its test counts this visit, also where something else has the player's attention.
bool DoGreatDealsShow()
{
    return GreatDealsManager::CanAutoShowPopup() && !MapController::Instance->isShowReward;
}

void CountTask(HappinessTask task)
{
    DataManager::GetDataModel().happiness.AddTaskScore(task, 1);
}

const OfferScreen kScreens[] = {
    {.name = "PiggyBank",
     .reportName = "PiggyBank",
     .popup = UIConstants::UIPiggyBank,
     .packs = [] { return std::vector{PiggyBankManager::Pack()}; },
     .button = PiggyBankManager::kButton,
     .isShown = PiggyBankManager::CanShowButton,
     .step = MapStep::CanAutoShowPiggyBank,
     .showsItself = PiggyBankManager::CanAutoShowPopup,
     .shownAs = TYPE_POPUP::CLICK_OPEN},
    {.name = "GreatDeals",
     .reportName = "GreatDeals",
     .popup = nullptr,
     .packs = GreatDealsManager::Packs,
     .secondsLeft = GreatDealsManager::GetTimeCountDown,
     .opened =
         [](TYPE_POPUP how)
     {
         if (how != TYPE_POPUP::CLICK_OPEN)
             return;
         CountTask(HappinessTask::GreatDealsOpened);
         OfferRules::Saved().SetInt(DataKey::IAPKey::IconNoticeGreatDeals, 1);
     },
     .button = "btnGreatDeals",
     .isShown = GreatDealsManager::CanShowButton,
     .sale = [] { return std::to_string(GreatDealsManager::GetSaleMax()); },
     .step = MapStep::CanAutoShowGreatDeals,
     .showsItself = DoGreatDealsShow},
    {.name = "StartingPack",
     .reportName = "StaterPack",
     .popup = UIConstants::UIStarterPack,
     .packs = OnePack<StarterPackManager>,
     .secondsLeft = StarterPackManager::GetTimeCountDown,
     .button = "btnStarterPack",
     .isShown = IsStarterPackShown,
     .sale = Sale<StarterPackManager>,
     .step = MapStep::CanAutoShowStarterPack,
     .showsItself = [] { return GameSetting::Open_IAP_StarterPack != 0 && StarterPackManager::CanAutoShowPopup(); }},
    {.name = "NewBeginning",
     .reportName = "NewBeginning",
     .popup = UIConstants::UINewBeginning,
     .packs = OnePack<NewBeginningManager>,
     .secondsLeft = NewBeginningManager::GetTimeCountDown,
     .button = "btnNewBeginning",
     .isShown = NewBeginningManager::CanShowButton,
     .sale = Sale<NewBeginningManager>,
     .step = MapStep::CanAutoShowNewBeginning,
     .showsItself = NewBeginningManager::CanAutoShowPopup},
    {.name = "DontGiveUp",
     .reportName = "DontGiveUp",
     .popup = UIConstants::UIDontGiveUp,
     .packs = OnePack<DontGiveUpManager>,
     .secondsLeft = DontGiveUpManager::GetTimeCountDown,
     .button = "btnDontGiveUp",
     .isShown = DontGiveUpManager::CanShowButton,
     .sale = Sale<DontGiveUpManager>,
     .step = MapStep::CanAutoShowDontGiveUp,
     .turn = MapTurn::Comes, // the next win ends it
     .showsItself = DontGiveUpManager::CanAutoShowPopup,
     .shownAt = "Game_Lose"},
    {.name = "NeverGiveUp",
     .reportName = "NeverGiveUp",
     .popup = UIConstants::UINeverGiveUp,
     .packs = OnePack<NeverGiveUpManager>,
     .secondsLeft = NeverGiveUpManager::GetTimeCountDown,
     .button = "btnNeverGiveUp",
     .isShown = NeverGiveUpManager::CanShowButton,
     .sale = Sale<NeverGiveUpManager>},
    {.name = "SpecialOffer",
     .reportName = "SpecialOffer",
     .popup = UIConstants::UISpecialOffer,
     .packs = OnePack<SpecialOfferManager>,
     .secondsLeft = SpecialOfferManager::GetTimeCountDown,
     .button = "btnSpecialOffer",
     .isShown = SpecialOfferManager::CanShowButton,
     .sale = Sale<SpecialOfferManager>,
     .step = MapStep::CanAutoShowSpecialOffer,
     .showsItself = SpecialOfferManager::CanAutoShowPopup,
     .shownAs = TYPE_POPUP::CLICK_OPEN},
    {.name = "NoAds",
     .reportName = "NoAds",
     .popup = UIConstants::UINoAds,
     .packs = NoAdsManager::Packs,
     .opened =
         [](TYPE_POPUP)
     {
         NoAdsManager::CountOpening();
         CountTask(HappinessTask::NoAdsOpened);
     },
     .button = "btnNoAds",
     .isShown = NoAdsManager::CanShowButton,
     .step = MapStep::CanAutoShowNoAds,
     .showsItself = NoAdsManager::CanAutoShowPopup},
    {.name = "BlackFriday",
     .reportName = "BlackFriday",
     .popup = UIConstants::UIBlackFriday,
     .packs = BlackFridayManager::Packs,
     .secondsLeft = BlackFridayManager::GetTimeCountDown,
     .closesWithEnd = true,
     .button = "btnBlackFriday",
     .isShown = BlackFridayManager::CanShowButton,
     .step = MapStep::CanAutoShowBlackFriday,
     .showsItself = BlackFridayManager::CanAutoShowPopup},
    {.name = "CyberMonday",
     .reportName = "CyberMonday",
     .popup = UIConstants::UICyberMonday,
     .packs = OnePack<CyberMondayManager>,
     .secondsLeft = CyberMondayManager::GetTimeCountDown,
     .closesWithEnd = true,
     .button = "btnCyberMonday",
     .isShown = CyberMondayManager::CanShowButton,
     .step = MapStep::CanAutoShowCyberMonday,
     .showsItself = CyberMondayManager::CanAutoShowPopup},
    {.name = "PickOne",
     .reportName = "PickOneOffer",
     .popup = UIConstants::UIPickOneOffer,
     .packs = PickOneOfferManager::Packs,
     .secondsLeft = PickOneOfferManager::GetTimeCountDown,
     .button = "btnPickOneOffer",
     .isShown = PickOneOfferManager::CanShowButton,
     .sale = []
     { return std::to_string(std::ranges::max(PickOneOfferManager::Packs(), {}, &StoreItemData::Sale).Sale); },
     .step = MapStep::CanAutoShowPickOneOffer,
     .showsItself = PickOneOfferManager::CanAutoShowPopup},
};

void Fill(const OfferScreen& screen, MapButtonBase& button)
{
    button.SetActiveGoRank(screen.sale != nullptr);
    if (screen.sale)
        button.SetTextSale("-" + screen.sale() + "%");
    if (const auto piggy = button.Get<ButtonPiggyBank>())
        piggy->PlayAnimation();
}

void Add(const OfferScreen& screen)
{
    MapButtonRule::Add({.name = screen.button,
                        .column = MapButtonRule::Column::Offers,
                        .isShown = screen.isShown,
                        .onTap =
                            [&screen]
                        {
                            AudioManager::PlaySoundClickBtn();
                            screen.Open(TYPE_POPUP::CLICK_OPEN, kFromButton);
                        },
                        .secondsLeft = screen.secondsLeft,
                        .fill = [&screen](MapButtonBase& button) { Fill(screen, button); }});
    if (screen.step == MapStep::Count)
        return;
    const auto show = [&screen](const MapChain::Next& next)
    {
        if (!screen.showsItself())
            return false;
        MapButtonController::CheckButton(screen.button);
        screen.Open(screen.shownAs, screen.shownAt, next);
        return true;
    };
    MapChain::Fill(screen.step, show, screen.turn);
}
}

const OfferScreen& OfferScreen::Find(std::string_view name)
{
    const auto found = std::ranges::find(kScreens, name, &OfferScreen::name);
    if (found == std::end(kScreens))
        throw std::out_of_range("no offer " + std::string(name));
    return *found;
}

void OfferScreen::Register()
{
    for (const OfferScreen& screen : kScreens)
        Add(screen);
}

void OfferScreen::CheckButtons()
{
    for (const OfferScreen& screen : kScreens)
        MapButtonController::CheckButton(screen.button);
}

void OfferScreen::Open(TYPE_POPUP how, const std::string& from, std::function<void()> closed) const
{
    if (popup)
        UIController::Instance->OpenPopupWindows(popup, {}, how, {}, std::move(closed));
    else
        UIController::InitUIGreatDeals({}, how, {}, std::move(closed));
    if (opened)
        opened(how);
    ByteBrewTracking::TrackIAPPopupShow(reportName, how, from);
}
