#pragma once

#include "scene/ClipPlayer.h"

#include <array>

struct ItemDecorCfg;

// An item that decorates the hospital, as it stands on the map.
class ItemDecorate final : public Component
{
public:
    int ID = 0;
    Ref<GameObject> option1; // what is seen of it
    Ref<ClipPlayer> _aniOp1;
    Ref<GameObject> efUpgrade;
    Ref<GameObject> animCus;  // whom the first item of hospital 1 brings
    Ref<GameObject> objSmile; // once it has sent one

    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;

    // x, y and depth; the last one decides what stands in front.
    static std::array<float, 3> PlaceOf(const ItemDecorCfg& item);
    void UpdateUI(int item);
    void InitSmile(bool fly);
    void AniOption1(const std::string& clip) { _aniOp1->Play(clip); }
    void EffectUpgrade();
    void LoopAnim();
    void OnFinish(); // at the end of the first item's clip

    bool IsBought() const;

private:
    bool IsFirst() const; // of hospital 1
    void ShowVisitors();
    void AnimChange();
};
FIELDS(ItemDecorate, ID, option1, _aniOp1, efUpgrade, animCus)
OPERATIONS(ItemDecorate, EffectUpgrade, LoopAnim, OnFinish)
