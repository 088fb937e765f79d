#pragma once

#include "core/GameObject.h"
#include "minigames/TableGamePullPin.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// The card of a pull-the-pin level or a scene in the hub.
class ItemPullPin final : public Component
{
public:
    int idLevel = 0;
    bool isCompleted = false;
    int countItem = 0; // its number among those of its kind

    Ref<Image> iconLevel;
    Ref<Button> btnPlay;
    TemplateName itemReward;
    Ref<GameObject> groupReward, reward, objtick, imgLock, txtcontent;
    Ref<Label> txtUnlock, txtLevel, txtbtn;
    SpriteName again; // the button of a level that is already won

    void SetData(const ItemGamePullPin& row);
    void Play();

private:
    void ShowRewards(const ItemGamePullPin& row);
    void ShowLocked(int levelUnlock);
    void ShowOpen(const ItemGamePullPin& row);
    static std::string HospitalOf(int level);
};
FIELDS(ItemPullPin, iconLevel, btnPlay, itemReward, groupReward, reward, objtick, imgLock, txtcontent, txtUnlock,
       txtLevel, txtbtn, again)
