/*
 * Runs a booster's button in a level: whether it is shown, how many the player owns, and how it
 * looks while the booster works. The number owned is read from the currency data each time and not
 * kept here. Use and ShowRunning do not call each other, so taking one and showing it at work are
 * separate steps for the caller.
 */
#include "gameplay/ModelBooster.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nExtension.h"
#include "foundation/SharedTables.h"
#include "seasonal/DataHappinessTask.h"

const BoostItemData& ModelBooster::Data() const
{
    return SharedTables::Booster(_boostType);
}

int ModelBooster::LoadNumBoost() const
{
    return DataManager::m_DataCurrency().GetBoost(_boostType);
}

bool ModelBooster::IsUnlock() const
{
    return GameUtils::CheckUnlockFeature(Data().LevelUnlock);
}

// A countdown that is set to 0 ends in the next frame of the level.
void ModelBooster::LoadInfo()
{
    // With a bed maker the cleaning booster stays hidden even when it is unlocked.
    Object()->Active(IsUnlock() && !(_boostType == BOOST_TYPE::CleanMachine && GameData::HasBedMaker()));
    ShowCount();
    _imgProcess->Object()->Active(false);
    effBoot->Active(false);
    // Each button resets the countdown of its own type, so loading one leaves the others alone.
    if (_boostType == BOOST_TYPE::Freeze)
        GameSetting::TimeBoostFreeze = 0;
    if (_boostType == BOOST_TYPE::RobotService)
        GameSetting::TimeBoostRobotService = 0;
    if (_boostType == BOOST_TYPE::CleanMachine)
        GameSetting::TimeBoostCleanMachine = 0;
}

void ModelBooster::ShowCount()
{
    const int owned = LoadNumBoost();
    txtNumBoost->Text(owned > 0 ? std::to_string(owned) : "+"); // a tap buys one
}

void ModelBooster::ShowRunning(bool running)
{
    // Blocked while the booster runs, so that a tap cannot spend a second one.
    _btn->Interactable(!running);
    effBoot->Active(running);
    _imgProcess->Object()->Active(running);
    if (running)
        animBoost->Play("animation");
    else
        animBoost->Stop();
}

// The count is not tested here, so the caller has to make sure that one is owned.
void ModelBooster::Use()
{
    DataManager::m_DataCurrency().MinusBoost(_boostType, "Using_Gameplay", "", 1, true);
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::BoosterUsed, 1);
    ShowCount();
}

void ModelBooster::Refuse(const std::string& term)
{
    refusal.Show(Object(), I18nExtension::GetTextI18n(term));
}
