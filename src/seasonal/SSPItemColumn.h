#pragma once

#include "foundation/EventDispatcher.h"
#include "seasonal/SSPItemController.h"

// One level of the season's track: its two presents, and the way to the next level.
class SSPItemColumn final : public Component
{
public:
    Ref<SSPItemController> gold, free;
    Ref<Label> txtLevel, txtGem;
    Ref<Image> imgFillProgress, imgTagLevel;
    Ref<Button> btnNextLevel; // levels for gems
    Ref<GameObject> groupProgress;
    std::vector<SpriteName> lstTag; // reached, ahead

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;

    void SetUI(const SSPRewardData& row, int position);

private:
    void Refresh();
    void ShowWay();
    void AnimSSP(EventName event, const EventData& data);
    void OnClickBtnNextLevel();

    SSPRewardData data;
    int position = 0; // in the table
    Tween tween;
};
FIELDS(SSPItemColumn, gold, free, txtLevel, txtGem, imgFillProgress, imgTagLevel, btnNextLevel, groupProgress, lstTag)
