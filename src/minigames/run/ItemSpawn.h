#pragma once

#include "draw/Sprite.h"
#include "minigames/run/RunItemKind.h"
#include "scene/ClipPlayer.h"

// Something that lies on the road: the cart runs into it or picks it up.
class ItemSpawn final : public Component
{
public:
    std::vector<SpriteName> lstIcon; // by RunItemKind::picture, from 13 on more obstacles
    Ref<Sprite> iconItem;
    Ref<GameObject> Blur; // a glow behind what is worth having
    Ref<GameObject> sparks;

    const RunItemKind* kind = nullptr;
    int lane = 1; // its lane, from 1

    void SetData(int laneIndex, const RunItemKind& itemKind);
    bool IsObstacle() const { return kind && kind->share == RunShare::Die; }
    bool IsTouched() const { return touched; }
    void Touch(); // by the cart

    void OnFrame() override;

private:
    void ShowObstacle();
    void FlyHome();
    void Landed();

    bool touched = false;
};
FIELDS(ItemSpawn, lstIcon, iconItem, Blur, sparks)
