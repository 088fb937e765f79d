/*
 * Shows the world map's hospitals as a row of items and scrolls to the one that matters. The first
 * frame creates the items and then places the view, which needs their positions. When an item
 * starts a download it calls WaitFor, which locks the list until OnFrame sees that the queue is
 * done with that pack. The download events, heard only while the list is enabled, redraw the item
 * or warn that there is no connection.
 */
#include "map/MapNavigationController.h"

#include "core/Tween.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "downloads/DownloadBundleHospital.h"
#include "foundation/AbsentHospital.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TableHospitals.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "scene/Templates.h"
#include "services/AIHelpServiceManager.h"
#include "tutorial/TutorialManage.h"

namespace
{
const std::vector<HospitalItemData>& Rows()
{
    return GameConfigManager::Instance->tableHospitals.At(GameSetting::IDWorldMap);
}
}

void MapNavigationController::OnEnable()
{
    PopWindowsBase::OnEnable();
    EventManager::onDownloadHosDone += {this, &MapNavigationController::OnDownloaded};
    EventManager::onDownloadHosError += {this, &MapNavigationController::OnOffline};
    // OnClickBtnHelp uses the service without a check and relies on the button being hidden where
    // there is none.
    btnHelp->Object()->Active(static_cast<bool>(AIHelpServiceManager::Instance));
    CheckTutorial();
}

void MapNavigationController::OnDisable()
{
    PopWindowsBase::OnDisable();
    // Undoes what OnEnable added, so that a closed list isn't called and a reopened one isn't
    // called twice.
    EventManager::onDownloadHosDone -= {this, &MapNavigationController::OnDownloaded};
    EventManager::onDownloadHosError -= {this, &MapNavigationController::OnOffline};
}

void MapNavigationController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnHelp, &MapNavigationController::OnClickBtnHelp);
}

// Each hospital that follows the second one has a tutorial of its own.
void MapNavigationController::CheckTutorial() const
{
    constexpr int kFirstLevel = 42;
    static constexpr const char* kTutorials[] = {"Map101", "Map161", "Map221", "Map281"};
    const auto count = Rows().size();
    const int hospital = GameSetting::IDHospital();
    // The limits on count also keep the range below within the table: 4 to 7 hospitals give 1 to 4
    // names.
    if (count < 4 || count > 7 || GameData::OnGetLevel() < kFirstLevel ||
        DataManager::GetDataHospital(hospital).CompleteStar3() != 1 ||
        DataManager::GetDataHospital(hospital + 1).HospitalGift() != 0) // the next one isn't new
        return;
    // With 5 hospitals the names Map101 and Map161 are asked for, and the steps begin unless
    // HasTutorial holds for both.
    if (!std::all_of(kTutorials, kTutorials + count - 3, TutorialManage::HasTutorial))
        TutorialManage::InitStepTutorial(true, TutorialOccasion::Hospitals);
}

void MapNavigationController::OnFirstFrame()
{
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    // Has to come first, as ShowNew finds its places through lstHos.
    ShowHospitals();
    ShowNew();
}

void MapNavigationController::ShowHospitals()
{
    scroll->Content()->DestroyChildren();
    for (const HospitalItemData& hospital : Rows())
    {
        const auto row = Templates::Create(itemmap.name, scroll->Content())->Get<MapNaviItemController>();
        row->SetUI(hospital);
        lstHos.push_back(row);
    }
}

// Begins with the player's hospital in view, and glides on to a new one.
void MapNavigationController::ShowNew()
{
    constexpr float kSeconds = 0.5f;
    const auto placeOf = [this](int hospital) // of the view, with the hospital in its middle
    {
        const float hidden = scroll->Hidden().x, width = scroll->Content()->Size().x;
        const float middle = lstHos.at(static_cast<std::size_t>(hospital - 1))->Object()->LocalPosition().x;
        // With a content 3000 wide of which 2000 are hidden, the view is 1000 wide. A hospital at
        // 1500 gives (1500 - 500) / 2000 = 0.5, and one at 300 would give less than 0 and is held
        // at 0. If nothing is hidden, there is nothing to scroll.
        return hidden <= 0 ? 0 : std::clamp((middle - (width - hidden) / 2) / hidden, 0.f, 1.f);
    };
    const int own = AbsentHospital::own != 0 ? AbsentHospital::own : GameSetting::IDHospital();
    // Held within the list, because placeOf takes the hospital's number minus 1 as its index. The
    // table's rows must therefore stand in the order of their IDs, from 1.
    const int last = static_cast<int>(lstHos.size()), current = std::clamp(own, 1, last);
    scroll->Position({placeOf(current), 0});
    // No glide to a hospital that isn't further on, isn't in the list or has its gift entry set
    // already. The default of 0 ends here, too.
    if (IDNewHos <= current || IDNewHos > last || DataManager::GetDataHospital(IDNewHos).HospitalGift() != 0)
        return;
    lstHos.at(static_cast<std::size_t>(IDNewHos - 1))->Get<ClipPlayer>()->Play("LoopZoom");
    TweenNumber(Ref<Entity>(this), placeOf(current), placeOf(IDNewHos), kSeconds,
                [this](float place) {
                    scroll->Position({place, 0});
                })
        .OnRealTime();
}

void MapNavigationController::WaitFor(int hospital)
{
    awaited = hospital;
    objLock->Active(true);
}

void MapNavigationController::OnFrame()
{
    // The lock goes whichever way the download ended, so a failed one doesn't leave the list
    // blocked.
    if (awaited == 0 || DownloadBundleHospital::Instance->IsDownloading(awaited))
        return;
    awaited = 0;
    objLock->Active(false);
}

void MapNavigationController::OnDownloaded(int hospital)
{
    for (const auto& row : lstHos)
        if (row->ID() == hospital)
            row->Refresh();
}

void MapNavigationController::OnOffline(int)
{
    UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
}

void MapNavigationController::OnClickBtnHelp()
{
    AudioManager::PlaySoundClickBtn();
    AIHelpServiceManager::Instance->Answer();
}
