#pragma once

#include "core/Single.h"
#include "draw/Sprite.h"
#include "figure/Figure.h"
#include "scene/ClipPlayer.h"
#include "ui/Image.h"

// The people beside a board of pins.
class PullPinMode final : public Single<PullPinMode>
{
public:
    Ref<Figure> anminNurse, anminCus, anminPhuTa; // the nurse, the patient, the helper
    std::string _NOhNo = "OhNo", _NWalkLeft = "WalkLeft", _NWalkRight = "WalkRight", _NWalkUp = "WalkUp",
                _Nidle = "idle", _Nwin1 = "win1", _Nwin2 = "win2", _Nwin3 = "win3", _Ntrash2 = "trash2", _Nhi = "hi";
    std::string _CusLayWaiting = "Laywaiting", _Order2 = "Order2", _CusWin = "Happy";
    std::string _PTturn = "turn", _PTwalkLeft = "walkLeft", _PTidle = "idleLeft", _PTwalkUp = "walkUp";
    Ref<ClipPlayer> _animation;  // moves the nurse
    Ref<ClipPlayer> _bg;         // brings everybody in
    Ref<ClipPlayer> objCusOrder; // the bubble
    Ref<Image> SpritemCus;       // in it
    Ref<Sprite> SpritemNurse;    // what she carries
    std::vector<Ref<GameObject>> lstPoint;

    void ShowOrder(const SpriteName& item);
    void HideOrder(); // and what she carries
    void Carry(const SpriteName& item);
    void CarryTo(std::size_t point, float seconds);
};
FIELDS(PullPinMode, anminNurse, anminCus, anminPhuTa, _NOhNo, _NWalkLeft, _NWalkRight, _NWalkUp, _Nidle, _Nwin1, _Nwin2,
       _Nwin3, _Ntrash2, _Nhi, _CusLayWaiting, _Order2, _CusWin, _PTturn, _PTwalkLeft, _PTidle, _PTwalkUp, _animation,
       _bg, objCusOrder, SpritemCus, SpritemNurse, lstPoint)
