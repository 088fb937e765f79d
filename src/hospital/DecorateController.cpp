/*
 * Builds the hospital on the map from what was bought, lets one finger drag it, and leads to new
 * items. OnCreate fixes the default bounds and places the unlocked items. LookAt sends the camera
 * to an item's place, and on arrival InitDecor places the item and opens the choice for it.
 * UpdateSize derives the drag bounds from the defaults and the camera's present place and size, so
 * it has to run before a position is clamped. MoveTo changes the current hospital and loads its
 * scene.
 */
#include "hospital/DecorateController.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "downloads/SceneName.h"
#include "draw/View.h"
#include "foundation/ConnectDB.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "hospital/CameraController.h"
#include "hospital/DecorateManager.h"
#include "hospital/HospitalObjects.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "tutorial/TutorialManage.h"
#include "ui/Selection.h"

namespace
{
// Only whole pixels of the screen: pictures that move so needn't be scaled anew.
Vec2 WholePixels(Vec2 way)
{
    // The height of the view in units over the height of the screen in pixels: a half height of
    // 4.6 on 920 pixels makes a pixel 0.01 units.
    const float pixel = 2 * View::CameraHalfHeight() / View::ScreenSize().y;
    return {std::round(way.x / pixel) * pixel, std::round(way.y / pixel) * pixel};
}

// Once the list of the world map counted.
bool WasShown(const ItemDecorCfg& item)
{
    const int hospital = GameSetting::IDHospital();
    return DataManager::GetItemDecorUnlock(hospital, item.ID) || DataManager::CheckShowItemDeoco(hospital, item.ID) ||
           DataManager::CheckBuyItemDeoco(GameSetting::IDWorldMap, item.ID);
}

bool Announce(const ItemDecorCfg& item, const std::function<void()>& nextStep)
{
    DataDecorateSync& decoration = DataManager::GetDataHospital(GameSetting::IDHospital()).dataDecorate;
    ModelDecorateData shown = decoration.GetDecorateData(item.ID);
    shown.id = item.ID;
    // The item is recorded as shown before the popup opens, so WasShown may find it from then on.
    shown.ShowOption = 1;
    decoration.SetData(shown);
    UIController::InitNewItemDecor(item, nextStep);
    // Always true, so that callers can end a chain of && with it and report that something was
    // announced.
    return true;
}
}

void DecorateController::OnCreate()
{
    Instance = Ref<DecorateController>(this);
    AddBackground();
    tdZ = Object()->Depth();
    // The size at this moment counts as the rest size; UpdateSize measures every zoom against it.
    // The limits sideways come from it and the screen's shape, those up and down from the fields
    // minY and maxY.
    restSize = _camera->Size();
    maxX = CameraController::Reach(restSize);
    minX = -maxX;
    minXDefault = minX;
    maxXDefault = maxX;
    minYDefault = minY;
    maxYDefault = maxY;
    ConnectDB::LoadDataDecorate();
    // Has to come before the loop, which places only what counts as unlocked in the hospital's own
    // data.
    DecorateManager::TakeOverOldSaves();
    for (const auto& [id, item] : ConnectDB::dictDecorate)
        if (DataManager::GetItemDecorUnlock(GameSetting::IDHospital(), item.ID))
            Place(item.ID);
}

void DecorateController::AddBackground()
{
    if (GameSetting::IDHospital() > SceneName::kLastBuiltInMap)
        HospitalObjects::Create("Background", {}, Object());
}

Ref<ItemDecorate> DecorateController::Place(int ID)
{
    const std::string id = std::to_string(ID);
    const std::string folder = "Decorate/Prefabs/Hos" + std::to_string(GameSetting::IDHospital()) + "/";
    const auto object = HospitalObjects::Create(id, folder + id, parent);
    if (!object)
        return {};
    const auto item = object->Get<ItemDecorate>();
    if (item)
        item->UpdateUI(ID);
    // An object without an ItemDecorate is still kept and listed; only the returned reference is
    // empty then.
    currentObject = object;
    lstItemDeco.push_back(object);
    return item;
}

void DecorateController::InitDecor(Vec2, int ID)
{
    const auto place = [this, ID]
    {
        const auto item = Place(ID);
        if (_selectOption)
        {
            _selectOption->IDItem = ID;
            _selectOption->Object()->Active(true);
        }
        if (!item || item->IsBought()) // else the taps are free once it asks whether to build it
            UIController::Instance->imgOverlay->Active(false);
    };
    Later("InitDecor", 0.1, place);
}

void DecorateController::LookAt(int ID)
{
    // The row must exist for this ID. The marker gets the place in the hospital's own coordinates,
    // and its Position is then what the camera is sent to.
    const auto [x, y, depth] = ItemDecorate::PlaceOf(ConnectDB::dictDecorate.At(ID));
    _itemPos->LocalPosition({x, y});
    const auto place = Bound(this, [this, ID, at = Vec2{x, y}] { InitDecor(at, ID); });
    CameraController::Instance->ZoomInCam(_itemPos->Position(), place);
}

void DecorateController::UpdateSize(Ref<GameObject> camera)
{
    const Vec2 at = camera->LocalPosition();
    // With the camera at rest size and x = 1, both x limits shift by 1. Zoomed in from 4.6 to 2.5,
    // the limits up and down each move 2.1 outwards.
    const float closer = restSize - _camera->Size(); // seen from closer, the edges are farther away
    const float aside = closer * View::Aspect();
    minX = minXDefault + at.x - aside;
    maxX = maxXDefault + at.x + aside;
    minY = minYDefault + at.y - closer;
    maxY = maxYDefault + at.y + closer;
}

void DecorateController::SetActiveAnimMap(bool active)
{
    if (groupAnim)
        groupAnim->Active(active);
}

void DecorateController::OnFrame()
{
    const auto& touches = Input::Touches();
    // Set only by a touch that begins past the check for the interface below, so a finger that
    // comes down on a button and slides onto the map doesn't drag it.
    touched = touched && !touches.empty();
    // With two fingers or none the drag is forgotten. When one finger of a pinch stays, it starts
    // afresh, and the map doesn't jump.
    if (touches.size() != 1)
        finger = -1;
    if (touches.empty() || GameSetting::IsPointerOverGameObject() || Selection::Current())
        return;
    if (touches[0].began)
    {
        touched = true;
        EventDispatcher::Instance.Dispatch(EventName::HideHandPlay);
    }
    if (touches.size() == 1 && touched && !SelectOptionController::IsOpen() && !TutorialManage::isTutorial)
        MoveHos(touches[0]);
}

void DecorateController::MoveHos(const Touch& touch)
{
    const Vec2 point = View::ScreenToWorld(touch.at);
    // A finger that is new to the drag only sets the starting point, so its first step is zero.
    if (std::exchange(finger, touch.id) != touch.id)
        prevFingerPosition = point;
    // With a pixel of 0.01, a move of 0.004 rounds to nothing and leaves the previous point alone;
    // another 0.004 makes 0.008, which rounds to one pixel. Slow drags therefore aren't lost.
    const Vec2 way = WholePixels(point - prevFingerPosition);
    prevFingerPosition = prevFingerPosition + way; // what is left over counts next time
    if (way == Vec2())
        return;
    // A zoom may have changed the camera since the last drag, so the bounds are renewed before
    // they are used.
    UpdateSize(_camera->Object());
    const Vec2 at = Object()->Position() + way;
    Object()->Position({std::clamp(at.x, minX, maxX), std::clamp(at.y, minY, maxY)});
}

// Also where the player went by it at its level.
bool DecorateController::CheckShowNewItem(const std::function<void()>& nextStep)
{
    // Finds the highest unlock level that the player has reached, leaving out items open from
    // level 1; of equal ones the first in the table wins. At level 7, items of levels 3, 5 and 9
    // lead to the one of 5. If that was shown already, the answer is false and the one of 3 isn't
    // tried.
    const ItemDecorCfg* newest = nullptr;
    for (const auto& [id, item] : ConnectDB::dictDecorate)
        if (item.LevelUnlock > 1 && item.LevelUnlock <= GameData::OnGetLevel() &&
            (!newest || item.LevelUnlock > newest->LevelUnlock))
            newest = &item;
    return newest && !WasShown(*newest) && Announce(*newest, nextStep);
}

bool DecorateController::CheckShowNewItemDecor2(const std::function<void()>& nextStep)
{
    const ItemDecorCfg* const item = ConnectDB::dictDecorate.Find(2);
    // WasShown isn't asked here, so the announcement depends only on the item's row.
    return item && item->LevelUnlock == 1 && Announce(*item, nextStep);
}

void DecorateController::MoveTo(int hospital)
{
    // The scene is worked out from the hospital's number, so the number must be set first and the
    // scene read last.
    GameSetting::IDHospital(hospital);
    GameSetting::GetCurrentSceneMap();
    UIController::CreatLoadingScene(GameSetting::CurrentSceneMap, {}, true, false);
}
