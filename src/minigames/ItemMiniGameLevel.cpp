/*
 * Draws one row of the scene table as a list entry and starts that scene on a click. SetUI keeps a
 * copy of the row that the clicks and the lock check read later, so it has to run first. The
 * player's level decides whether the entry is locked, and a stored flag whether it is won.
 * ClickPlay hands the choice over through GameSetting before it opens the scene.
 */
#include "minigames/ItemMiniGameLevel.h"

#include "core/Callbacks.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "minigames/MiniGameLevel.h"
#include "popups/UIController.h"
#include "tutorial/TutorialManage.h"

void ItemMiniGameLevel::SetUI(const ItemMiniGameData& data)
{
    row = data;
    txtLevel->Term("MiniGame/Level", {{"0", std::to_string(row.MiniGameLevel)}, {"1", std::to_string(row.Rank)}});
    imglock->Sprite({"IconLevelMinigame/ASMR/" + std::to_string(row.ID)});
    // Gems come first and coins second, as in ClickPlay; at() throws when a row has fewer than two
    // amounts.
    txtReward1->Text(std::to_string(row.RewardNum.at(0)));
    txtReward2->Text(std::to_string(row.RewardNum.at(1)));
    btnPlay->AddListener(Bound(this, &ItemMiniGameLevel::ClickPlay));
    btnlock->AddListener(Bound(this, &ItemMiniGameLevel::ClickFindKey));
    const bool isLocked = IsLocked();
    objLock->Active(isLocked);
    btnlock->Object()->Active(isLocked);
    imgprocess->Object()->Active(!isLocked);
    btnPlay->Object()->Active(!isLocked);
    if (!isLocked)
        ShowOpen();
}

bool ItemMiniGameLevel::IsLocked() const
{
    return GameData::OnGetLevel() < row.LevelUnlock;
}

bool ItemMiniGameLevel::IsWon(int id) const
{
    return DataManager::GetTutorial("MiniLevel:" + std::to_string(id)) != 0;
}

void ItemMiniGameLevel::ShowOpen()
{
    // ID 1 has nothing before it and doesn't wait. ID 5 waits until the flag "MiniLevel:4" is
    // nonzero.
    const bool waits = row.ID != 1 && !IsWon(row.ID - 1), isWon = IsWon(row.ID);
    txtPlayPrevious->Active(waits);
    btnPlay->Object()->Active(!waits);
    txtCompleate->Active(isWon);
    objReward->Active(!isWon);
    const float best = DataManager::GetDataModel().tutorial.GetFloat("MiniLevelComplete:" + std::to_string(row.ID), 0);
    // The cast cuts off the fraction: a stored 62.9 shows as 62%.
    const int percent = isWon ? 100 : static_cast<int>(best);
    txtProcess->Text(std::to_string(percent) + "%");
    imgprocess->Value(static_cast<float>(percent) / 100);
}

// The scene's usual end pays nothing then: the testers' own does.
void ItemMiniGameLevel::ClickPlay()
{
    if (IsLocked())
        return ClickFindKey();
    TutorialManage::StopOnTutorials();
    MiniGameLevel::Instance->OnClickBtnClose();
    GameSetting::LevelMiniGame = row.MiniGameLevel;
    GameSetting::RankMiniGame = row.Rank;
    GameSetting::IDMiniGame = row.ID;
    GameSetting::rewardGem = IsWon(row.ID) ? 0 : row.RewardNum.at(0);
    GameSetting::rewardCoin = IsWon(row.ID) ? 0 : row.RewardNum.at(1);
    GameSetting::PinMode = 0;
    GameSetting::PinLevel = row.ID;
    GameSetting::isCompleted = true;
    UIController::InitMiniGameLevel();
}

void ItemMiniGameLevel::ClickFindKey()
{
    MiniGameLevel::Instance->popupFinKey->Show(row.MapUnlock, row.LevelUnlock);
}
