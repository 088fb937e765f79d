#pragma once

#include "core/GameObject.h"
#include "minigames/TableGameMinigameEndLess.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// The card of a hospital's endless run in the hub: some runs are free, the others cost gems.
class ItemEndLess final : public Component
{
public:
    int ID = 0;          // the hospital
    int NumFree = 0;     // free runs that were finished since the last level that brought new ones
    std::string keyData; // under which they are counted
    bool isCheckFree = false;

    std::vector<SpriteName> sprLevelUnlock; // by hospital
    Ref<Image> iconLevel;
    Ref<GameObject> objLock;
    Ref<Label> txtLevel, txtcontent, txtbtnGem;
    Ref<Button> btnPlay, btnPlayGem;
    std::vector<Ref<Image>> iconRewards; // for one, two and three stars
    std::vector<Ref<Label>> txtRewards;

    void SetData(const ItemGameEndLess& data);
    void ClicKStartFree() { ClickStartMinigame(true); }
    void ClicKGemStartMinigame();

private:
    void ShowRewards();
    void CountFree();
    void SetShowButton(bool free, bool gems, bool locked);
    void ClickStartMinigame(bool isFree);

    ItemGameEndLess row;
};
FIELDS(ItemEndLess, sprLevelUnlock, iconLevel, objLock, txtLevel, txtcontent, txtbtnGem, btnPlay, btnPlayGem,
       iconRewards, txtRewards)
