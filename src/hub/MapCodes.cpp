/*
 * Tells the tutorial what its numbered codes mean on the map and in the popups opened from it.
 * Waits and advances hold conditions, actions press or open something, and positions find the
 * object a lesson points at. Registering just stores functions; they look for popups and rows when
 * the tutorial asks, so the popup concerned has to be open by then. Each kind has its own numbers:
 * 54 is a wait, an action and a position that don't belong together.
 */
#include "data/DataManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "hospital/DecorateController.h"
#include "hospital/SelectOptionController.h"
#include "hospital/UiUpgradeGrBtn.h"
#include "hospital/UpgradeCard.h"
#include "hospital/UpgradeController.h"
#include "levelflow/BoosterCard.h"
#include "levelflow/HelpPanel.h"
#include "levelflow/ManageBoostLevel.h"
#include "levelflow/NeedMoreController.h"
#include "levelflow/SellectLevel.h"
#include "map/MapButtonBase.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "map/MapNaviItemController.h"
#include "map/MapNavigationController.h"
#include "map/RegisterMap.h"
#include "map/TopbarMapController.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "retention/AchievementController.h"
#include "retention/ConstructionItemController.h"
#include "retention/NeedMoreCard.h"
#include "services/ByteBrewTracking.h"
#include "store/ConvertController.h"
#include "store/IAPRewardController.h"
#include "store/StoreBoostItem.h"
#include "store/StoreController.h"
#include "tutorial/FirstLevelFunnel.h"
#include "tutorial/TutorialCodes.h"
#include "tutorial/TutorialManage.h"
#include "tutorial/TutorialTarget.h"

namespace
{
using Part = TutorialWait::Part;
using Callback = TutorialManage::Callback;

template <class Popup>
bool IsOpen()
{
    return static_cast<bool>(Popup::Instance);
}

template <class Popup>
bool IsClosed()
{
    return !Popup::Instance;
}

// This popup has an IsOpen of its own, which the waits use too, so the template above isn't needed
// for it.
bool IsChoiceClosed()
{
    return !SelectOptionController::IsOpen();
}

// Asked for when an action runs, since it belongs to the lesson under way. An action hands it to
// the popup it opens, or drops it as 20 and 54 do.
Callback FollowUp()
{
    return TutorialManage::Instance->TakeFinishAction();
}

MapButtonController& Hub()
{
    return *MapButtonController::Instance;
}

// Rows count from 0 within their group. UpgradeController has to be open, and at() throws for a
// row the group doesn't have.
Ref<UpgradeItemBase> UpgradeRow(UpgradeGroup group, std::size_t row = 0)
{
    return UpgradeController::Instance->Items(group).at(row);
}

Ref<StoreBoostItem> ThirdBooster()
{
    return StoreController::Instance->groupBoost->GetAllBelow<StoreBoostItem>().at(2);
}

// Rows count from 0 and hospitals from 1: the current hospital is in row IDHospital() - 1, and row
// IDHospital() is already the next one.
Ref<MapNaviItemController> Hospital(int row)
{
    return MapNavigationController::Instance->lstHos.at(static_cast<std::size_t>(row));
}

void AddWaits()
{
    TutorialCodes::AddWait(3, {.isTutorial = true, .parts = {{.holds = IsOpen<UpgradeController>, .seconds = 0.1f}}});
    TutorialCodes::AddWait(20,
                           {.isTutorial = true, .parts = {{.holds = SelectOptionController::IsOpen, .seconds = 0.3f}}});
    TutorialCodes::AddWait(21,
                           {.isTutorial = true, .parts = {{.holds = SelectOptionController::IsOpen, .seconds = 0.6f}}});
    TutorialCodes::AddWait(22,
                           {.isTutorial = true, .parts = {{.holds = IsOpen<AchievementController>, .seconds = 0.1f}}});
    TutorialCodes::AddWait(29, {.isTutorial = true, .parts = {{.holds = IsChoiceClosed}}});
    // Both popups have to be open, and the time belongs to the second.
    TutorialCodes::AddWait(
        35, {.isTutorial = true,
             .parts = {{.holds = IsOpen<SellectLevel>}, {.holds = IsOpen<ManageBoostLevel>, .seconds = 0.25f}}});
    // The order matters: before the rewards appear, closed would hold at once, so the wait has to
    // see them open first. After that the block is switched on.
    TutorialCodes::AddWait(
        39, {.parts = {{.holds = IsOpen<IAPRewardController>}, {.holds = IsClosed<IAPRewardController>, .then = [] {
                                                                    TutorialManage::Instance->objBlock->Active(true);
                                                                }}}});
    // What he opens in the first moment comes first.
    TutorialCodes::AddWait(
        52, {.isTutorial = true, .parts = {{.seconds = 0.5f}, {.holds = MapController::IsFree}}, .yields = true});
    // Asks about the hospital the player is in: one star there is enough for the lesson to count
    // as known.
    const auto hasBuilt = [] { return DataManager::GetDataHospital(GameSetting::IDHospital()).TotalStars() > 0; };
    TutorialCodes::AddWait(54, {.isTutorial = true, .parts = {{.seconds = 0.5f}}, .isKnown = hasBuilt});

    TutorialCodes::AddAdvance(3, {.parts = {{.holds = IsChoiceClosed},
                                            {.holds = IsClosed<ConvertController>},
                                            {.holds = IsClosed<StoreController>, .pause = true}}});
    TutorialCodes::AddAdvance(4, {.parts = {{.holds = IsChoiceClosed, .seconds = 1, .pause = true}}});
    TutorialCodes::AddAdvance(9, {.parts = {{.holds = IsClosed<MapNavigationController>, .pause = true}}});
}

// --- actions

void OpenCollection()
{
    MapFeatures::ClickBtnDevice();
}

void AddFeatures()
{
    using Open = void (*)(Callback);
    // Code and opener in one row, so a feature whose function takes just the closing callback
    // needs no lambda of its own.
    struct Feature
    {
        int code;
        Open open;
    };
    // What follows the tutorial then waits until the player closes them.
    for (const Feature feature : {Feature{31, MapFeatures::ClickShowEvent},
                                  {34, [](Callback closed) { MapFeatures::ClickBtnMap(std::move(closed)); }},
                                  {39, MapFeatures::ClickEditFashion},
                                  {45, MapFeatures::CLickEventEndless},
                                  {53, MapFeatures::OnClickUpgrade},
                                  {55, MapFeatures::ClickBtnDevice},
                                  {56, MapFeatures::OnClickBtnHappiness},
                                  {66, MapFeatures::OnClickBtnDailyReward},
                                  {88, MapFeatures::ClickMiniGame}})
        TutorialCodes::AddAction(feature.code, {[open = feature.open] { open(FollowUp()); }});
    TutorialCodes::AddAction(40, {[]
                                  {
                                      ByteBrewTracking::TrackSocial({{"Type", "JoinSocial"}});
                                      MapFeatures::ClickButtonSocial(FollowUp());
                                  }});
    TutorialCodes::AddAction(17, {[]
                                  {
                                      EventDispatcher::Instance.Dispatch(EventName::ShowNavi);
                                      TopbarManager::Instance->ShowTopbarMap(1);
                                      OpenCollection();
                                  }});
    // Each pair is a step of the funnel and the one after it, so the same action can stand at two
    // places: it goes from 3 to 4 or from 25 to 26. Actions 49 and 52 carry on with 4 to 5 and 5
    // to 6.
    TutorialCodes::AddAction(18, {[]
                                  {
                                      OpenCollection();
                                      FirstLevelFunnel::GoOn({{3, 4}, {25, 26}});
                                  }});
    TutorialCodes::AddAction(22, {OpenCollection});
    // Unlike 34 and 88, the actions 27 and 29 pass no callback, so what follows the tutorial isn't
    // tied to closing these popups.
    TutorialCodes::AddAction(27, {[] { MapFeatures::ClickBtnMap(); }});
    TutorialCodes::AddAction(29, {[] { MapFeatures::ClickMiniGame(); }});
    TutorialCodes::AddAction(20, {[]
                                  {
                                      // Taken and dropped: the player goes on to play, and what
                                      // was to follow the tutorial doesn't come in between.
                                      FollowUp();
                                      Hub().ClickBtnPlay();
                                      FirstLevelFunnel::GoOn({{7, 8}, {13, 14}});
                                  }});
}

// The old target is cleared before the item is shown, and the next step comes from the callback.
// That is why 70 is registered with false, as 19 and 72 are: these three move the tutorial on
// themselves.
void ShowSecondItem()
{
    TutorialManage::Instance->tutorialTarget->OnClear();
    DecorateController::CheckShowNewItemDecor2([] { TutorialManage::Instance->NextStep(); });
    FirstLevelFunnel::GoOn({{24, 25}});
}

// What is still to be built, in the order in which the collection shows it.
Ref<ConstructionItemController> Construction(std::size_t item)
{
    const auto& page = AchievementController::Instance->objTabs.at(AchievementController::kConstruction);
    auto items = page->GetAllBelow<ConstructionItemController>();
    // Works on a copy of the list, so the page stays as it is. With the first item built and two
    // to go, index 0 gives the second. Indexes count what is left, so they shift with each
    // building.
    std::erase_if(items, [](const auto& one) { return !one->IsToBuild(); });
    return items.at(item);
}

void ChooseConstruction(std::size_t item)
{
    Construction(item)->ClickChooseDecor();
    if (item == 0)
        FirstLevelFunnel::GoOn({{4, 5}});
}

void AddDecoration()
{
    // Actions 49 and 61 choose what positions 67 and 83 point at, so their indexes have to stay
    // the same.
    TutorialCodes::AddAction(49, {[] { ChooseConstruction(0); }});
    TutorialCodes::AddAction(61, {[] { ChooseConstruction(1); }});
    TutorialCodes::AddAction(51, {[] { AchievementController::Instance->OnClickBtnClose(); }});
    TutorialCodes::AddAction(19, {[]
                                  {
                                      SelectOptionController::Instance->OnClickBtnClose();
                                      TutorialManage::Instance->NextStep();
                                      // Comes on top of what NextStep has done: with the setting
                                      // at 0, idStep moves two further.
                                      if (GameSetting::Open_ASMR == 0)
                                          TutorialManage::Instance->idStep += 2;
                                  },
                                  false});
    TutorialCodes::AddAction(52, {[]
                                  {
                                      SelectOptionController::Instance->ChangeDecor();
                                      // Set under the lesson's own key as soon as the decoration
                                      // is changed, without waiting for the steps still to come.
                                      TutorialManage::SetTutorial(TutorialManage::Instance->KeySaveTut, 1);
                                      FirstLevelFunnel::GoOn({{5, 6}});
                                  }});
    TutorialCodes::AddAction(62, {[] { NeedMoreCard::Instance->onClickPlay(); }});
    TutorialCodes::AddAction(70, {ShowSecondItem, false});
}

void AddUpgrades()
{
    // Goes straight to the successful upgrade instead of pressing the button, as 65 and 71 do.
    // Position 6 belongs to it and writes Free in place of the price on the same row.
    TutorialCodes::AddAction(7, {[] { UpgradeRow(UpgradeGroup::Nurse)->OnUpgradeSuccessful(0); }});
    TutorialCodes::AddAction(64, {[] { UpgradeController::Instance->OnClickBtnTab(1); }});
    TutorialCodes::AddAction(65, {[] { UpgradeRow(UpgradeGroup::Device)->OnClickBtnUpgrade(); }});
    TutorialCodes::AddAction(71, {[] { UpgradeRow(UpgradeGroup::Doctor)->OnClickBtnUpgrade(); }});
    TutorialCodes::AddAction(72, {[]
                                  {
                                      // At rank 1 the lesson goes on to its next step; at any
                                      // other rank it ends here.
                                      const bool isFirst = UpgradeRow(UpgradeGroup::Doctor)->upgrade.Rank() == 1;
                                      const auto driver = TutorialManage::Instance;
                                      isFirst ? driver->NextStep() : driver->OnFinish();
                                  },
                                  false});
}

void AddLevelStart()
{
    TutorialCodes::AddAction(54, {[]
                                  {
                                      SellectLevel::Instance->UpDifficult();
                                      FollowUp();
                                  }});
    TutorialCodes::AddAction(57, {[] { ManageBoostLevel::Instance->UsingBoostDoctorSkill(); }});
    TutorialCodes::AddAction(58, {[] { ManageBoostLevel::Instance->UsingBoostDoubleRevenue(); }});
    TutorialCodes::AddAction(59, {[] { ManageBoostLevel::Instance->UsingBoostRocket(); }});
    TutorialCodes::AddAction(60, {[] { ManageBoostLevel::Instance->UsingBoostSuperMachine(); }});
    TutorialCodes::AddAction(63, {[] { SellectLevel::Instance->ClickUpgrade(); }});
    TutorialCodes::AddAction(67, {[] { SellectLevel::Instance->ClickPlay(); }});
}

void OpenBoosters()
{
    // Gets the store to set it up: where and how it was opened is noted before the booster tab
    // opens. What follows the tutorial is passed last in the call below, for when the store
    // closes.
    const auto fill = [](Ref<StoreController> store)
    {
        store->locationShow = "Click_ShopBoost";
        store->typeShow = TYPE_POPUP::CLICK_OPEN;
        store->OpenTabBoost();
        store->scrolling = true;
    };
    UIController::InitUIStore(fill, {}, {}, FollowUp());
}

void AddStore()
{
    TutorialCodes::AddAction(68, {OpenBoosters});
    TutorialCodes::AddAction(76, {[] { NeedMoreController::Instance->OnClickBtnBuy(); }});
    // Needs the store open with its boosters, as 68 leaves it. Position 91 points at the same one.
    TutorialCodes::AddAction(69, {[] { ThirdBooster()->ClickBuy(); }});
}

// Its pack comes first where it isn't there yet.
void GoToNextHospital()
{
    // In hospital 3 this presses row 3, the fourth in the list. Outside 2 to 5 nothing is pressed;
    // from the first hospital, 77 and 102 press the second row.
    const int hospital = GameSetting::IDHospital();
    if (hospital >= 2 && hospital <= 5)
        Hospital(hospital)->OnClickBtnSelect();
}

void AddHospitals()
{
    TutorialCodes::AddAction(35, {[] { MapNavigationController::Instance->OnClickBtnClose(); }});
    for (const int code : {77, 102})
        TutorialCodes::AddAction(code, {[] { Hospital(1)->OnClickBtnSelect(); }});
    TutorialCodes::AddAction(101, {GoToNextHospital});
    // One beyond the next: in hospital 2 it is row 3, the fourth. The list has to reach that far,
    // or at() throws; the same goes for position 129.
    TutorialCodes::AddAction(103, {[] { Hospital(GameSetting::IDHospital() + 1)->OnClickBtnSelect(); }});
}

// --- positions

void AddHubPositions()
{
    // A pointer to a member names the button without a map at hand. The button itself is fetched
    // each time the place is asked for, so it comes from the map that is there then.
    const auto at = [](int code, Ref<Button> MapButtonController::*button)
    { TutorialCodes::AddPosition(code, [button] { return (Hub().*button)->Object(); }); };
    at(25, &MapButtonController::btnDevice);
    at(30, &MapButtonController::btnDevice);
    at(28, &MapButtonController::btnPlay);
    at(44, &MapButtonController::btnMapNavigation);
    at(51, &MapButtonController::btnFashion);
    at(55, &MapButtonController::btnSocial);
    at(73, &MapButtonController::btnUpgrade);
    at(114, &MapButtonController::btnMiniGame);

    // The lambda keeps the pointer and not a copy of the text, so names have to be literals or
    // live as long as the codes.
    const auto inColumn = [](int code, const char* name)
    { TutorialCodes::AddPosition(code, [name] { return MapButtonController::FindButton(name)->Object(); }); };
    inColumn(42, "btnEventPhamarcy");
    inColumn(43, "btnEventPhamarcy");
    inColumn(63, "btnEventEndless");
    inColumn(77, "btnHappiness");
    inColumn(89, "btnDailyReward");
}

void AddTopbarPositions()
{
    const auto at = [](int code, Ref<GameObject> TopbarMapController::*group)
    { TutorialCodes::AddPosition(code, [group] { return (*TopbarMapController::Instance).*group; }); };
    at(34, &TopbarMapController::groupStars);
    at(54, &TopbarMapController::groupUsd);
    at(69, &TopbarMapController::groupCard);
    at(92, &TopbarMapController::transformCard);
    TutorialCodes::AddPosition(90, [] { return TopbarMapController::Instance->btnGem->Object(); });
}

void AddUpgradePositions()
{
    // Copied into the lambdas below, as it is gone when this function returns, before a lesson
    // asks for a place.
    const auto button = [](UpgradeGroup group, std::size_t row)
    { return UpgradeRow(group, row)->Get<UpgradeCard>()->btnUpgrade->Object(); };
    TutorialCodes::AddPosition(6,
                               [button]
                               {
                                   // Looking up this place also changes the card: the price gives
                                   // way to Free, to go with action 7. Doing it twice has the same
                                   // result.
                                   UpgradeRow(UpgradeGroup::Nurse)->Get<UpgradeCard>()->txtPrice->Term("Free");
                                   return button(UpgradeGroup::Nurse, 0);
                               });
    TutorialCodes::AddPosition(8, [button] { return button(UpgradeGroup::Doctor, 0); });
    TutorialCodes::AddPosition(9, [button] { return button(UpgradeGroup::Doctor, 1); });
    TutorialCodes::AddPosition(10, [] { return UpgradeController::Instance->bg_num->Object(); });
    for (const int code : {64, 86})
        TutorialCodes::AddPosition(code, [] { return UpgradeRow(UpgradeGroup::Nurse)->Object(); });
    TutorialCodes::AddPosition(65, [] { return UpgradeRow(UpgradeGroup::Doctor)->Object(); });
    TutorialCodes::AddPosition(87, [] { return UpgradeController::Instance->tabs->_Btn.at(1)->Object(); });
    TutorialCodes::AddPosition(88, [] { return UpgradeRow(UpgradeGroup::Device)->Object(); });
}

void AddLevelStartPositions()
{
    const auto booster = [](int code, std::size_t card)
    { TutorialCodes::AddPosition(code, [card] { return ManageBoostLevel::Instance->cards.at(card)->Object(); }); };
    // The numbers don't follow the cards: 78 is the first, then come 81, 80 and 79.
    booster(78, 0);
    booster(81, 1);
    booster(80, 2);
    booster(79, 3);
    TutorialCodes::AddPosition(75, [] { return SellectLevel::Instance->btnPlay->Object(); });
    TutorialCodes::AddPosition(76, [] { return SellectLevel::Instance->btnUp->Object(); });
    TutorialCodes::AddPosition(85, [] { return SellectLevel::Instance->btnUpgrade->Object(); });
}

// Hidden as soon as it was pressed, which the player may do before a lesson points at it.
Ref<GameObject> BuildButton()
{
    const auto button = SelectOptionController::Instance->btnChange->Object();
    // While the button is hidden an empty Ref is given, so that no lesson points at something the
    // player can't see.
    return button->ActiveInTree() ? button : Ref<GameObject>();
}

void AddOtherPositions()
{
    // Shown() is asked each time, so 99 and 101 follow whichever card is on view: the first gives
    // the card, the second its button.
    TutorialCodes::AddPosition(99, [] { return NeedMoreController::Instance->Shown()->Object(); });
    TutorialCodes::AddPosition(101, [] { return NeedMoreController::Instance->Shown()->button->Object(); });
    TutorialCodes::AddPosition(29, [] { return DecorateController::Instance->lstItemDeco.at(4); });
    TutorialCodes::AddPosition(33, [] { return DecorateController::Instance->lstSmile.at(3); });
    TutorialCodes::AddPosition(71, BuildButton);
    TutorialCodes::AddPosition(67, [] { return Construction(0)->Object(); });
    TutorialCodes::AddPosition(83, [] { return Construction(1)->Object(); });
    TutorialCodes::AddPosition(70, [] { return AchievementController::Instance->btnClose->Object(); });
    TutorialCodes::AddPosition(84, [] { return NeedMoreCard::Instance->btnPlay->Object(); });
    TutorialCodes::AddPosition(91, [] { return ThirdBooster()->Object(); });

    TutorialCodes::AddPosition(45, [] { return Hospital(0)->btnPlayEndLessMode->Object(); });
    // The current hospital here, the next one at 128 and the one after it at 129 move with the
    // player, while rows 0 and 1 are fixed.
    TutorialCodes::AddPosition(46, [] { return Hospital(GameSetting::IDHospital() - 1)->Object(); });
    TutorialCodes::AddPosition(82, [] { return Hospital(0)->Object(); });
    TutorialCodes::AddPosition(130, [] { return Hospital(1)->Object(); });
    TutorialCodes::AddPosition(128, [] { return Hospital(GameSetting::IDHospital())->Object(); });
    TutorialCodes::AddPosition(129, [] { return Hospital(GameSetting::IDHospital() + 1)->Object(); });
}
}

// The order of these calls carries no meaning, as no number comes twice within one kind. A new
// code has to keep to that, and to stay clear of the numbers the wardrobe registers.
void RegisterMapCodes()
{
    AddWaits();
    AddFeatures();
    AddDecoration();
    AddUpgrades();
    AddLevelStart();
    AddStore();
    AddHospitals();
    AddHubPositions();
    AddTopbarPositions();
    AddUpgradePositions();
    AddLevelStartPositions();
    AddOtherPositions();
}
