/*
 * Runs the screen on which the hospital is improved before a level. UpdateUI builds the cards once
 * from Upgrade::All; a card then handles its own purchase and calls back here for a fresh
 * recommendation. The marked cards are kept in best and good so that the next recommendation can
 * unmark them. Play and back act differently on the map and inside a level.
 */
#include "hospital/UpgradeController.h"

#include "core/Clocks.h"
#include "core/Input.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nManager.h"
#include "foundation/RunTitle.h"
#include "gameplay/GameController.h" // upwards: leaves the level that it was opened from
#include "hospital/UiUpgradeGrBtn.h"
#include "hospital/UpgradeAdverts.h"
#include "hospital/UpgradeButtonAds.h"
#include "levelflow/SellectLevel.h" // upwards: stands over the popup before a level
#include "map/HospitalWay.h"
#include "map/LevelEntry.h"
#include "map/MapButtonController.h"
#include "popups/EffectController.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "text/Utf.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr const char* kUnlockPlay = "UnlockPlay";
}

void UpgradeController::OnEnable()
{
    PopWindowsBase::OnEnable();
    EventDispatcher::Instance.AddListener(EventName::UpgradeFocusItem, {this, &UpgradeController::OnFocus});
    TutorialManage::InitStepTutorial(true, TutorialOccasion::Upgrades);
}

void UpgradeController::OnDisable()
{
    EventDispatcher::Instance.RemoveListener(EventName::UpgradeFocusItem, {this, &UpgradeController::OnFocus});
    PopWindowsBase::OnDisable();
}

void UpgradeController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .blockClick = false});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    // Reset before CheckShowRecommend, which may scroll on to the best card.
    scrollRect->Position({});
    SetDifficulty(false);
    SetUiButtonAds();
    CheckShowRecommend();
}

void UpgradeController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnBackMap, &UpgradeController::OnClickBtnBackMap);
    On(btnPlay, &UpgradeController::OnClickBtnPlay);
    btnPlay->Interactable(false); // it appears under the finger that has tapped the map's Play, perhaps twice
    Later(kUnlockPlay, 0.3f, [this] { btnPlay->Interactable(true); });
    On(btnInfoDifficulty,
       []
       {
           AudioManager::PlaySoundClickBtn();
           UIController::InitUIIllnessDifficulty();
       });
}

void UpgradeController::UpdateUI()
{
    Upgrade::SetTreatmentTimes();
    InitUpgradeItems();
    const char* const run = RunTitle(GameSetting::Run);
    const std::string level = run ? I18nManager::GetTextI18n(run)
                                  : I18nManager::GetTextI18n("Level", {{"0", std::to_string(GameData::OnGetLevel())}});
    txtShowLevel->Text(Utf::ToUpper(level));
    txt_NumDifficulty->Text(std::to_string(GameSetting::Difficulty));
}

// --- the cards

void UpgradeController::InitUpgradeItems()
{
    // Later calls of UpdateUI keep the cards, which redraw themselves after a purchase.
    if (!items.empty())
        return;
    // All places are emptied before the first card is made. Upgrades can share a place, so
    // clearing in the second loop would destroy cards just created.
    for (const Upgrade& upgrade : Upgrade::All())
        PlaceFor(upgrade)->DestroyChildren();
    for (const Upgrade& upgrade : Upgrade::All())
    {
        const auto card = Templates::Create(cards.at(static_cast<std::size_t>(upgrade.group)).name, PlaceFor(upgrade));
        items.push_back(card->Get<UpgradeItemBase>());
        items.back()->OnSetItemData(upgrade);
    }
}

// What works by itself stands beside the machines, or in the waiting room.
Ref<GameObject> UpgradeController::PlaceFor(const Upgrade& upgrade) const
{
    // An AutoDevice with ID 1 goes under Device and the others under Patience, in the child chosen
    // by ItemType. Only the place changes: upgrade.group stays AutoDevice, so Items still lists
    // the card there.
    UpgradeGroup group = upgrade.group;
    if (group == UpgradeGroup::AutoDevice)
        group = upgrade.data.ID == 1 ? UpgradeGroup::Device : UpgradeGroup::Patience;
    const auto& parent = groups.at(static_cast<std::size_t>(group));
    const bool isPerson = group == UpgradeGroup::Nurse || group == UpgradeGroup::Doctor;
    return isPerson ? parent : parent->Child(upgrade.data.ItemType);
}

std::vector<Ref<UpgradeItemBase>> UpgradeController::Items(UpgradeGroup group) const
{
    auto found = items;
    std::erase_if(found, [group](const auto& item) { return item->upgrade.group != group; });
    return found;
}

Ref<UpgradeItemBase> UpgradeController::CardOf(const Upgrade& upgrade) const
{
    // Both are compared, because an ID such as 1 is used in more than one group.
    const auto found = std::ranges::find_if(
        items, [&](const auto& item)
        { return item->upgrade.group == upgrade.group && item->upgrade.data.ID == upgrade.data.ID; });
    return found == items.end() ? Ref<UpgradeItemBase>() : *found;
}

void UpgradeController::CheckShowRecommend()
{
    // The old marks go first: a card marked before may no longer be recommended, or may be full by
    // now.
    for (const auto& marked : {best, good})
        if (marked)
            marked->ShowRecommend(false, false, false);
    best = good = {};
    tabs->Recommend({});
    const auto recommended = Upgrade::Recommended();
    if (recommended.empty())
        return;
    best = CardOf(recommended[0]);
    // The hand is asked for only while isScroll is still false, that is, on the first
    // recommendation. So this line must stay ahead of the exchange below.
    best->ShowRecommend(true, true, !isScroll);
    tabs->Recommend(best->Object());
    if (!std::exchange(isScroll, true)) // later it stays where the player's finger is
        tabs->FocusOn(best->Object());
    if (recommended.size() > 1)
    {
        good = CardOf(recommended[1]);
        good->ShowRecommend(true, false, false);
    }
}

void UpgradeController::OnFocus(EventName, const EventData& data)
{
    const auto* const badge = std::get_if<Ref<GameObject>>(&data);
    if (!badge || !*badge)
        return;
    const auto card = (*badge)->GetAbove<UpgradeItemBase>()->Object();
    tabs->FocusOn(card);
    // Ends a nod still running, so that two don't move the same card at once.
    nod.Finish();
    nod = Punch(card, 0.04f, 0.3f); // it may stand in the middle already
}

void UpgradeController::OnClickBtnTab(int idButton)
{
    tabs->Scroll(idButton);
}

// --- the coming level

void UpgradeController::SetDifficulty(bool ischeck)
{
    constexpr int kAllIsWell = 1;
    constexpr Color kCalm{0x28 / 255.f, 0xaf / 255.f, 0xfb / 255.f}, kWarning{1, 0x3d / 255.f, 0x3c / 255.f};
    const bool well = Upgrade::DoctorsKeepUp();
    bg_num->Sprite(well ? Ui_upgrade_bg_number_difficulty1 : Ui_upgrade_bg_number_difficulty2);
    _WarningDifficulty->Color(well ? kCalm : kWarning);
    const auto effects = EffectController::Instance;
    // The effect plays only when asked for, as after a doctor's upgrade; opening the screen passes
    // false.
    if (well && ischeck)
        effects->InsEffect(effects->EffectInit.at(kAllIsWell), _WarningDifficulty->Object()->Position(), 0, 1,
                           btnInfoDifficulty->Object());
}

void UpgradeController::SetUiButtonAds()
{
    const bool rush = GameSetting::isEmergencyRush(); // which keeps what an earlier advert gave
    if (!rush)
        UpgradeAdverts::Load();
    for (const auto& button : upgradeButtonAds)
        if (rush)
            button->Object()->Active(false);
        else
            button->Show();
}

void UpgradeController::OnClickBtnPlay()
{
    // A pending unlock would otherwise turn the button on again after this press has turned it
    // off.
    Cancel(kUnlockPlay);
    btnPlay->Interactable(false);
    AudioManager::PlaySoundClickBtn();
    GameSetting::collectedKey = 0;
    // Outside the map the level starts at once and this window hides. From the map, the start is
    // handed to the loading screen as a callback.
    if (GameSetting::STATE_GAME != StateGame::MAP)
    {
        LevelEntry::OpenLevelStart();
        return OnHide(false);
    }
    UIController::CreatLoadingSceneGameplay(LevelEntry::OpenLevelStart);
    HideOnceCovered();
}

bool UpgradeController::OnBackKey()
{
    OnClickBtnBackMap();
    return true;
}

void UpgradeController::OnClickBtnBackMap()
{
    const bool inLevel = GameSetting::STATE_GAME == StateGame::GAMEPLAY;
    // Inside a level, an existing SellectLevel means there is a popup to return to, so this screen
    // just closes. On the map it closes when CancelRun returns false. Otherwise the level is quit,
    // or the run has been cancelled. CancelRun isn't called inside a level.
    if (inLevel ? static_cast<bool>(SellectLevel::Instance) : !HospitalWay::CancelRun())
        return OnClickBtnClose(); // back to the popup or the map from which it was opened
    AudioManager::PlaySoundClickClose();
    if (inLevel)
        GameController::Instance->QuitGameplay();
    HideOnceCovered(true);
}

// The hand shows beginners where it goes on.
void UpgradeController::OnFrame()
{
    constexpr int kLastLevel = 6;
    constexpr float kNextTime = 5; // seconds
    if (GameData::OnGetLevel() > kLastLevel || UIController::Instance->lstPopupShow.size() > 1)
        return;
    const bool touched = Input::TouchBegan();
    // Counts idle seconds. The hand first appears after more than 1 second; from then on the limit
    // is 5. A touch or a tutorial hides it and restarts the count. The reset to 0 below doesn't
    // hide it, because the next frame adds its duration before the test.
    time = touched || TutorialManage::isTutorial ? 0 : time + Clocks::FrameTime();
    if (time == 0)
        showHand = false;
    else if (time > timmCountDownHand)
    {
        showHand = true;
        time = 0;
        timmCountDownHand = kNextTime;
    }
    objHand->Active(showHand);
}
