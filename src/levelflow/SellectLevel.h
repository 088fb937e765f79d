#pragma once

#include "core/Single.h"
#include "levelflow/LevelDifficulty.h"

class ManageBoostLevel;
class McFashions;

// The popup before a level: what it asks for, what it pays, the boosters, and Play.
class SellectLevel final : public Single<SellectLevel, LevelDifficulty>
{
public:
    Ref<Label> txtLevel;
    Ref<Button> btnPlay, btnUpgrade, btnInforReward, btnInforBoost;
    Ref<Button> objInforReward, objInforBoost;     // the panels that explain; a tap closes them
    std::vector<Ref<GameObject>> lstAdsUpgrade;    // what an advert adds to this level: nurse, doctors, patience, coins
    std::vector<Ref<GameObject>> lstObjectDisable; // gone before the popup collapses
    Ref<ManageBoostLevel> manageBoost;
    Ref<GameObject> objBoosters; // with their title
    Ref<GameObject> noticeUpgrade;
    Ref<McFashions> nurse;

    void OnEnable() override;
    void OnFirstFrame() override;
    void OnPause(bool paused) override { isLeft |= paused; }
    void InitButtonEvents() override;
    void UpdateUI() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override {} // only the cross leaves the level

    void ClickPlay();
    void ClickUpgrade();
    void ClickInforReward();
    void CloseInforReward();
    void ShowInforAllBoost();
    void CloseInforboost();

private:
    struct Flight
    {
        Ref<Image> picture, place;
    };

    static void ClearBoosters();
    void ShowTitle();
    void ShowUpgrades(); // what is known of them before the level
    static void CheckTutorials();
    void Start();
    std::vector<Flight> TakePictures();
    Routine FlyToHud();
    void Collapse();
    void GoToMap();
    void GoToLevel(); // from the map, where there is no floor yet
    static void StartGame();

    bool isLeft = false; // for another window, since Play
};
FIELDS(SellectLevel, txtLevel, btnPlay, btnUpgrade, btnInforReward, btnInforBoost, objInforReward, objInforBoost,
       lstAdsUpgrade, lstObjectDisable, manageBoost, objBoosters, noticeUpgrade, nurse)
