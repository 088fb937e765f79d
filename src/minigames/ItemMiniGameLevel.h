/*
 * Declares a list entry that shows its scene as locked, waiting, open or won, and that either
 * starts it or tells what unlocks it.
 */
#pragma once

#include "core/GameObject.h"
#include "minigames/TableItemMiniGame.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// A little scene in the testers' list.
class ItemMiniGameLevel final : public Component
{
public:
    Ref<Label> txtLevel, txtReward1, txtReward2, txtProcess;
    Ref<Image> imglock; // its picture
    Ref<ProgressBar> imgprocess;
    // ShowOpen shows either objReward or txtCompleate, not both.
    Ref<GameObject> objReward, objLock, txtPlayPrevious, txtCompleate;
    Ref<Button> btnPlay, btnlock;

    void SetUI(const ItemMiniGameData& data);
    void ClickPlay();
    void ClickFindKey();

private:
    bool IsLocked() const;
    bool IsWon(int id) const;
    void ShowOpen();

    // Set by SetUI; the entry shouldn't be clickable before that.
    ItemMiniGameData row;
};
FIELDS(ItemMiniGameLevel, txtLevel, txtReward1, txtReward2, txtProcess, imglock, imgprocess, objReward, objLock,
       txtPlayPrevious, txtCompleate, btnPlay, btnlock)
