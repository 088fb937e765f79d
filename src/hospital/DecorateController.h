#pragma once

#include "core/Input.h"
#include "draw/Camera.h"
#include "hospital/ItemDecorate.h"
#include "hospital/SelectOptionController.h"

// The hospital on the map with everything that was built there. A finger drags it.
class DecorateController final : public Component
{
public:
    static inline Ref<DecorateController> Instance; // the latest one

    Ref<GameObject> parent;        // of the items
    Ref<GameObject> _itemPos;      // marks the place that the camera goes to
    Ref<GameObject> currentObject; // the item placed last
    TemplateName objSmile;
    std::vector<Ref<GameObject>> lstSmile; // in the order in which they came
    Ref<GameObject> groupAnim;             // what lives on the map
    Ref<Camera> _camera;
    Ref<SelectOptionController> _selectOption;
    std::vector<Ref<GameObject>> lstItemDeco; // in the order in which they were placed

    float minX = 0, maxX = 0, minY = 0, maxY = 0; // of the hospital's place while it is dragged
    float minXDefault = 0, maxXDefault = 0, minYDefault = 0, maxYDefault = 0;
    float tdZ = 0;
    Vec2 prevFingerPosition;

    void OnCreate() override;
    void OnFrame() override;

    // Places an item that is about to be bought; its row of the table says where, too.
    void InitDecor(Vec2 position, int ID);
    // Goes close to where an item can be built, and places it there.
    void LookAt(int ID);

    // Announce what has become available; nextStep follows. False when there is nothing.
    static bool CheckShowNewItem(const std::function<void()>& nextStep);
    static bool CheckShowNewItemDecor2(const std::function<void()>& nextStep); // the second item, for the tutorial

    // The bounds follow the camera.
    void UpdateSize(Ref<GameObject> camera);
    void SetActiveAnimMap(bool active);
    void InitSmile() { lstSmile.clear(); }

    void MoveUnlockHos2() { MoveTo(2); }
    void MoveUnlockHos3() { MoveTo(3); }
    void MoveUnlockHos4() { MoveTo(4); }

private:
    void AddBackground();
    Ref<ItemDecorate> Place(int ID);
    void MoveHos(const Touch& touch);
    static void MoveTo(int hospital);

    float restSize = 0;   // of the camera
    int finger = -1;      // that drags; -1 is none
    bool touched = false; // a finger came down on the map, and one still is there
};
FIELDS(DecorateController, parent, _itemPos, objSmile, groupAnim, _camera, _selectOption, minY, maxY)
OPERATIONS(DecorateController, MoveUnlockHos2, MoveUnlockHos3, MoveUnlockHos4, InitSmile)
