#pragma once

#include "core/GameObject.h"
#include "foundation/GameRewardItem.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// How the hub shows a level of a mini-game: locked, waiting for the one before it, open or won.
class MiniGameCard final : public Component
{
public:
    Ref<Image> iconLevel;
    Ref<Button> btnPlay;
    TemplateName itemReward;
    Ref<GameObject> groupReward, reward, objtick, imgLock, txtcontent;
    Ref<Label> txtUnlock, txtLevel, txtbtn;
    SpriteName again; // the button of a level that is already won

    void Show(int level, const SpriteName& picture, const std::vector<GameRewardItem>& rewards);
    void ShowLocked(int levelUnlock);
    void ShowWon();
    void ShowOpen(bool waitsForAnother);

    static std::string HospitalOf(int level); // empty where there is none yet

private:
    void ShowRewards(const std::vector<GameRewardItem>& rewards);
};
FIELDS(MiniGameCard, iconLevel, btnPlay, itemReward, groupReward, reward, objtick, imgLock, txtcontent, txtUnlock,
       txtLevel, txtbtn, again)
