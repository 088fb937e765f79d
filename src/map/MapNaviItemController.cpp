/*
 * Draws one hospital's row from its table data and acts on the taps it gets. SetUI copies the data
 * and fills in pictures, name and progress, then ShowButtons picks the button that fits the state.
 * OnFrame follows the download queue and redraws when a download begins or ends. Taps ask
 * HospitalWay for the state anew, so they go by what is true now and not by what was drawn.
 */
#include "map/MapNaviItemController.h"

#include "data/DataManager.h"
#include "downloads/DownloadBundleHospital.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nExtension.h"
#include "map/HospitalWay.h"
#include "map/MapNavigationController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"

namespace
{
// Words on the bar turn green once half of the levels are played.
const char* StyleOf(float played)
{
    // With 40 levels, 20 played give 0.5 and green, 19 give 0.475 and blue.
    return played >= 0.5f ? UIConstants::ButtonGreen : UIConstants::TextBlue;
}
}

void MapNaviItemController::OnCreate()
{
    // These four share a handler, which decides by the hospital's state and not by the button that
    // was tapped.
    for (const auto& button : {btnSelect, btnPlay, btnLock, btncoomingsoon})
        button->AddListener(Bound(this, &MapNaviItemController::OnClickBtnSelect));
    btnPlayEndLessMode->AddListener(Bound(this, &MapNaviItemController::PlayEndLessLevel));
    btnDownload->AddListener(Bound(this, &MapNaviItemController::OnClickDownload));
}

void MapNaviItemController::SetUI(const HospitalItemData& hospital)
{
    data = hospital;
    const std::string id = std::to_string(data.ID);
    const bool soon = data.ComingSoon == 1;
    // With 2 unlocked, hospital 3 is locked and hospital 2 is not.
    const bool locked = data.ID > DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked();
    imgHospital->Sprite({soon ? "HospitalIcon/Coming_soon" : "HospitalIcon/icon-hos" + id});
    imgFlag->Sprite({soon ? "" : "HospitalIcon/Flag" + id});
    imgFlag->Object()->Active(!soon);
    imgCus->Object()->Active(!soon && !locked);
    // IDs count from 1 and the list from 0. A hospital that isn't coming soon needs an entry here,
    // or at() throws.
    if (!soon)
        imgCus->Sprite(sprCus.at(static_cast<std::size_t>(data.ID - 1)));
    txtName->Term(soon ? "MapNavigation/Hos_Navi" : "MapNavigation/" + data.Name);
    BgDownload->Sprite(sprDownload.at(locked && !soon ? 1 : 0));
    objLock->Active(locked && !soon);

    const int played = HospitalWay::PlayedLevels(data);
    // The lower bound of 1 keeps a total of 0 from dividing by zero.
    const float part = static_cast<float>(played) / static_cast<float>(std::max(data.TotalLevel, 1));
    processCard->Object()->Active(!soon);
    processCard->Value(part);
    txtCard->Text(std::to_string(played) + "/" + std::to_string(data.TotalLevel));
    txtCard->Style({StyleOf(part)});
    ShowButtons();
}

void MapNaviItemController::ShowButtons()
{
    // Shows at most one of the five buttons. While the pack loads there is none, and the progress
    // takes their place.
    const auto queue = DownloadBundleHospital::Instance;
    isLoading = queue && queue->IsDownloading(data.ID);
    // No real percentage is -1, so the next frame of a download is sure to fill in the bar.
    percent = -1;
    objProcess->Active(isLoading);
    const HospitalState state = HospitalWay::StateOf(data);
    const std::pair<Ref<Button>, HospitalState> buttons[] = {{btncoomingsoon, HospitalState::ComingSoon},
                                                             {btnDownload, HospitalState::NeedsPack},
                                                             {btnLock, HospitalState::Locked},
                                                             {btnPlay, HospitalState::Running},
                                                             {btnPlayEndLessMode, HospitalState::Finished}};
    for (const auto& [button, shownIn] : buttons)
        button->Object()->Active(!isLoading && state == shownIn);
}

void MapNaviItemController::OnFrame()
{
    const auto queue = DownloadBundleHospital::Instance;
    if (!queue)
        return;
    // A download that has begun or ended since the last drawing shows up as this difference. The
    // buttons thus come back even if no event tells the row about it.
    if (queue->IsDownloading(data.ID) != isLoading)
        return ShowButtons();
    // Cut to whole percent, so 0.426 becomes 42 and the label changes only when that number does.
    // Without a download this is -1, which equals percent, and nothing is drawn.
    const int loaded = isLoading ? static_cast<int>(queue->Progress() * 100) : -1;
    if (loaded == percent)
        return;
    percent = loaded;
    imgProcess->Value(queue->Progress());
    txtProcess->Text(std::to_string(loaded) + "%");
}

void MapNaviItemController::OnClickBtnSelect()
{
    AudioManager::PlaySoundClickBtn();
    const HospitalState state = HospitalWay::StateOf(data);
    if (state == HospitalState::Running || state == HospitalState::Finished)
        PlayEndLessLevel();
    else if (state == HospitalState::NeedsPack)
        OnClickDownload();
    else
        ExplainLock();
}

void MapNaviItemController::ExplainLock()
{
    animLock->Play();
    const char* const why = data.ComingSoon == 1 ? "MapNavigation/Comming_soon" : "MapNavigation/Tut_Decor_Unlock_hos2";
    btnSelect->Interactable(false); // the tap that closes the bubble doesn't open it again
    UIController::ShowBubbleReward({.parent = UIController::Instance->Object(), // which is as large as the screen
                                    .posSpawn = animLock->Object()->Position(),
                                    .text = I18nExtension::GetTextI18n(why),
                                    .size = {650, 200},
                                    .opener = data.ComingSoon == 1 ? btncoomingsoon : btnLock,
                                    .onHide = Bound(this, [this] { btnSelect->Interactable(true); })});
}

void MapNaviItemController::PlayEndLessLevel()
{
    const auto list = MapNavigationController::Instance;
    // The player is already in this hospital, so closing the list is enough.
    if (data.ID == GameSetting::IDHospital())
        return list->OnClickBtnClose();
    // Where the player can't go there, the row is drawn again from the current state.
    if (!HospitalWay::Go(data))
        return Refresh();
    // The callback is dropped before the list hides; the other way round it could still run.
    list->DeleteNextStep();
    list->OnHide(true);
}

void MapNaviItemController::OnClickDownload()
{
    AudioManager::PlaySoundClickBtn();
    const auto queue = DownloadBundleHospital::Instance;
    if (queue->IsDownloading(data.ID))
        return;
    // A pack that is shipped with the game needs no network, so only the others ask for a
    // connection.
    if (!PackQueue::IsShipped(data.Link1And) && !GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    queue->Fetch(data);
    // The list takes its lock off in the first frame in which the queue isn't loading this pack,
    // so Fetch must have taken it by then.
    MapNavigationController::Instance->WaitFor(data.ID);
    ShowButtons();
}
