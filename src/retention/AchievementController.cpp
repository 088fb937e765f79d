/*
 * Runs the tabbed book and the flights of what is claimed in it. UpdateUI hides the tabs without a
 * page, opens the default one through SelectTab and sets the badges. An item that pays out calls
 * FlyRewards, which counts each flight in countClaim; HasLanded counts it down and refreshes the
 * open page. While the count is above zero, both close handlers do nothing.
 */
#include "retention/AchievementController.h"

#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "hospital/DecorateController.h"
#include "hospital/DecorateManager.h"
#include "map/MapButtonController.h"
#include "retention/ClaimFlight.h"
#include "ui/Image.h"

namespace
{
// What moves on the map would show through.
void ShowLife(bool shown)
{
    // Without a DecorateController there is nothing to switch, and the book opens and closes all
    // the same.
    if (DecorateController::Instance)
        DecorateController::Instance->SetActiveAnimMap(shown);
}
}

void AchievementController::OnEnable()
{
    PopWindowsBase::OnEnable();
    ShowLife(false);
}

void AchievementController::OnDisable()
{
    ShowLife(true);
    PopWindowsBase::OnDisable();
}

void AchievementController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showCard = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void AchievementController::OnDestroy()
{
    PopWindowsBase::OnDestroy();
    // The map's button may be gone or inactive by now, so its notice is checked only while it is
    // in the active tree.
    if (MapButtonController::Instance && MapButtonController::Instance->Object()->ActiveInTree())
        MapButtonController::Instance->CheckShowNoticeDevice();
}

void AchievementController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    for (int tab = 0; tab < static_cast<int>(btnTabs.size()); ++tab)
        On(btnTabs[static_cast<std::size_t>(tab)],
           [this, tab]
           {
               AudioManager::PlaySoundClickClose();
               SelectTab(tab);
           });
}

void AchievementController::UpdateUI()
{
    for (int tab = 0; tab < static_cast<int>(btnTabs.size()); ++tab)
        btnTabs[static_cast<std::size_t>(tab)]->Object()->Active(static_cast<bool>(Page(tab)));
    SelectTab(DefaultTab());
    CheckShowNoti();
}

int AchievementController::DefaultTab() const
{
    // The order is the priority: with something to claim among both achievements and patients, the
    // achievements open. With nothing to claim, construction does.
    for (const int tab : {kConstruction, kAchievements, kPatients})
        if (const auto page = Page(tab); page && page->CanClaim())
            return tab;
    return kConstruction;
}

void AchievementController::SelectTab(int tabID)
{
    // openingTabID starts at -1, so the first choice gets through. Choosing the open tab again
    // neither reopens the page nor moves its list.
    if (tabID == openingTabID || !Page(tabID))
        return;
    openingTabID = tabID;
    for (int tab = 0; tab < static_cast<int>(btnTabs.size()); ++tab)
    {
        const auto place = static_cast<std::size_t>(tab);
        objTabs[place]->Active(tab == tabID);
        btnTabs[place]->Get<Image>()->Sprite(tab == tabID ? sprTabSelect : sprTabDeselect);
    }
    Page(tabID)->Open();
}

void AchievementController::CheckShowNoti()
{
    for (int tab = 0; tab < static_cast<int>(iconNotiTabs.size()); ++tab)
        iconNotiTabs[static_cast<std::size_t>(tab)]->Active(Page(tab) && Page(tab)->HasNews());
}

void AchievementController::FlyRewards(const std::vector<GameRewardItem>& rewards, const std::vector<Vec2>& places)
{
    // The claim is already recorded, so the badges can change at once; the rows wait for
    // HasLanded.
    CheckShowNoti();
    for (std::size_t i = 0; i < rewards.size(); ++i)
    {
        // Counted before the start, so that a landing finds its own flight in the count. Two
        // rewards make it 2, and the book can close after the second landing.
        ++countClaim;
        ClaimFlight::Start(rewards[i].type, places.at(i), Bound(this, &AchievementController::HasLanded));
    }
}

void AchievementController::HasLanded()
{
    --countClaim;
    // The player may have changed tabs during the flight: the page open now is refreshed, not the
    // one claimed on.
    if (const auto page = Page(openingTabID))
        page->Refresh();
}

void AchievementController::OnClickBtnClose()
{
    if (countClaim <= 0)
        PopWindowsBase::OnClickBtnClose();
}

void AchievementController::OnClickBtnOutside()
{
    if (countClaim <= 0)
        PopWindowsBase::OnClickBtnOutside();
}

bool AchievementController::CheckShowNotiDeco()
{
    return DecorateManager::CanBuild(false);
}

bool AchievementController::CheckShowTabsDeco()
{
    return DecorateManager::CanBuild(true);
}

bool AchievementController::CanAutoShowDeco()
{
    return GameData::OnGetLevel() > GameSetting::TotalLevelHos(GameSetting::IDHospital()) && CheckShowTabsDeco();
}
