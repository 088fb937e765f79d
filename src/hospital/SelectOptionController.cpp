/*
 * Runs the purchase of a decoration from the question to the finished item. ChangeDecor pays and
 * saves at once; then a copy of the card flies to the preview, Land refreshes the displays, and
 * ShowHospital zooms out, closes the popup and starts the item's smile. Going back instead
 * destroys the preview. Both ways share isChangeDecor, which closes the way back once building has
 * begun, and DecorateController's currentObject, which is the preview and later the new item.
 */
#include "hospital/SelectOptionController.h"

#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "draw/View.h"
#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "hospital/CameraController.h"
#include "hospital/DecorateController.h"
#include "map/MapButtonController.h"
#include "map/TopbarMapController.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "seasonal/DataHappinessTask.h"
#include "services/ByteBrewTracking.h"
#include "services/MyFirebaseTracking.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr float kFlight = 1;
}

void SelectOptionController::OnEnable()
{
    PopWindowsBase::OnEnable();
    // The popup is reused, so what the last purchase left behind is undone here: the flag is still
    // set and the buttons are still hidden.
    isChangeDecor = false;
    objButton->Active(true);
    ShowTopbar({.showCard = true});
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
}

void SelectOptionController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnChange, &SelectOptionController::ChangeDecor);
    On(btnBack, &SelectOptionController::OnClickBackUnlock);
}

// Returns true even while the item is being built, when the key does no more than play the sound.
bool SelectOptionController::OnBackKey()
{
    OnClickBackUnlock();
    return true;
}

void SelectOptionController::OnClickBackUnlock()
{
    AudioManager::PlaySoundClickClose();
    // After payment the preview is the item that was bought; going back now would destroy it while
    // the card flies towards it.
    if (isChangeDecor)
        return;
    objButton->Active(false);
    OnHide(true);
    if (const auto preview = DecorateController::Instance->currentObject)
        preview->Destroy();
}

// Leaving without a purchase comes through here and zooms out. ShowHospital has its own zoom and
// calls the base class instead.
void SelectOptionController::OnHide(bool close)
{
    if (CameraController::Instance)
        CameraController::Instance->ZoomOutCam();
    PopWindowsBase::OnHide(close);
}

void SelectOptionController::ChangeDecor()
{
    // Sets the flag and reads its old value in one step, so that a second tap can't pay twice.
    if (std::exchange(isChangeDecor, true))
        return;
    objButton->Active(false);
    AudioManager::PlaySound_ChangeDecor1();
    UIController::Instance->imgOverlay->Active(true);
    Pay();
    FlyCard();
}

// All is saved before anything moves.
void SelectOptionController::Pay() const
{
    constexpr int kArchiveCenter = 14;
    const DataWorldmap& map = DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
    DataHospital& hospital = DataManager::GetDataHospital(GameSetting::IDHospital());
    // Both are read before anything is written, because the report below needs the values before
    // and after. With 5 cards, 4 stars and a price of 2, it tells of 5 and 4 before, 3 and 5
    // after.
    const int cards = map.TotalCard(), stars = hospital.TotalStars();
    map.TotalCard(cards - ConnectDB::dictDecorate.At(IDItem).Star);
    // The whole entry is read, changed and written back, so that its other fields keep their
    // values. The id is set as well, since the entry is stored under it.
    ModelDecorateData item = hospital.dataDecorate.GetDecorateData(IDItem);
    item.id = IDItem;
    item.Unlock = 1;
    hospital.dataDecorate.SetData(item);
    hospital.TotalStars(stars + 1);

    ByteBrewTracking::TrackChangeDecor("Unlock", {{"CardBefor", std::to_string(cards)},
                                                  {"StarBefor", std::to_string(stars)},
                                                  {"CardAfter", std::to_string(map.TotalCard())},
                                                  {"StarAfter", std::to_string(hospital.TotalStars())},
                                                  {"ID", std::to_string(IDItem)}});
    DataAchievement& achievement = DataManager::GetDataModel().achievement;
    if (IDItem == kArchiveCenter)
        achievement.FinishArchiveCenter(1);
    achievement.UnlockDevices(1);
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::DecorationUnlocked, 1);
}

void SelectOptionController::FlyCard()
{
    constexpr float kHeight = 2;
    // The item stands in the world but the card flies on the canvas, so the target has to be
    // converted first.
    const Vec2 place = View::WorldToCanvas(DecorateController::Instance->currentObject->Position());
    // A copy flies and is destroyed on landing; the model stays for the next purchase.
    const auto card = objCard->Copy(UIController::Instance->Object());
    card->Position(TopbarMapController::Instance->transformCard->Position());
    card->Active(true);
    ScaleTo(card, 0.5f, kFlight);
    TurnTo(card, -360, kFlight);
    // Shrinking, turning and flying take the same time, so the end of the arc is the end of all
    // three.
    ArcTo(card, place, kHeight, kFlight)
        .OnEnd(Bound(this,
                     [this, card, place]
                     {
                         card->Destroy();
                         Land(place);
                     }));
}

void SelectOptionController::Land(Vec2 place)
{
    AudioManager::Sound_Star_explosion();
    if (const auto effect = Templates::Create(objEffect.name, UIController::Instance->Object()))
        effect->Position(place);
    // The cards were paid before the flight, but the top bar shows it only now that the card has
    // landed.
    TopbarMapController::Instance->UpdateCard();
    EventManager::RaiseOnChangeUIDecorEvent();
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::DecorationPlaced, 1);
    if (MapButtonController::Instance)
        MapButtonController::Instance->CheckShowNoticeDevice();
    TutorialManage::StopOnTutorials();
    StartRoutine(ShowHospital());
}

// The hospital as it is now; then the new item sends its smile to the stars.
Routine SelectOptionController::ShowHospital()
{
    co_await Seconds{1};
    CameraController::Instance->ZoomOutCam();
    co_await Seconds{0.5};
    // Fetched after the waits and held in a local variable, so that closing the popup below
    // doesn't matter to the last line.
    const auto item = DecorateController::Instance->currentObject;
    MyFirebaseTracking::TrackConstructions(IDItem, "");
    // The base class directly: OnHide of this class would zoom out a second time.
    PopWindowsBase::OnHide(true);
    EventDispatcher::Instance.Dispatch(EventName::ShowNavi);
    item->Get<ItemDecorate>()->InitSmile(true);
}
