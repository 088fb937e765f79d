/*
 * Moves a tester's save to a typed level and brings the rest of the progress in line with it.
 * UnlockLevel checks the number, writes cards and level, then hires doctors, builds decorations
 * and opens hospitals, and at last loads the map. The order matters, because later steps read what
 * earlier ones stored: the doctors go by the new level, and the decorations are paid with the
 * cards just added.
 */
#include "testers/UIUnlockLevel.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "gameplay/LevelPreparation.h"
#include "map/SceneLoadingHandle.h"
#include "retention/PatientData.h"
#include "text/Numbers.h"

namespace
{
DataWorldmap& FirstMap()
{
    return DataManager::GetDataWorldmap(1);
}
}

void UIUnlockLevel::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnUnlock, &UIUnlockLevel::UnlockLevel);
}

void UIUnlockLevel::UnlockLevel()
{
    const auto typed = Numbers::ParseInt(txtLevel->Text());
    // Text that is no number, zero and negative numbers are refused before anything is written.
    if (!typed || *typed < 1)
        return refusal.Show(btnUnlock->Object());
    const int level = *typed;
    // Must come before the level is stored, as it needs the old one. From level 10 to 15 it adds 5
    // cards; going back adds none.
    FirstMap().TotalCard(FirstMap().TotalCard() + std::max(0, level - GameData::OnGetLevel()));
    FirstMap().Level(level);
    HireDoctors();
    if (GameSetting::IDWorldMap == 1)
    {
        DataCurrency& currency = DataManager::m_DataCurrency();
        currency.TotalLevelNormal(GameData::OnGetLevel());
        // Uses the total stored a line above, so the two can't be swapped.
        currency.TotalPoint(currency.TotalLevelNormal() + currency.TotalLevelEndLess());
    }
    // Decorates the hospital that is current now; OpenHospitals may make another one current.
    BuildDecoration(level);
    OpenHospitals(level);
    PatientData::MeetAll();
    OnHide(false);
    SceneLoadingHandle::OpenMap(LevelPreparation::HospitalOf(level)); // later ones come out of a pack
}

void UIUnlockLevel::HireDoctors()
{
    constexpr int kDoctors = 5;
    const int level = GameData::OnGetLevel();
    for (int doctor = 1; doctor <= kDoctors; ++doctor)
    {
        // The rows count from 0 and the doctors from 1, so doctor 1 is in row 0. A doctor without
        // a row is skipped.
        const auto row = GameSetting::LoadInfoDoctor_.find(doctor - 1);
        if (row == GameSetting::LoadInfoDoctor_.end())
            continue;
        // The level must be past the mark: with a mark of 10 the doctor is hired from level 11 on.
        // Doctors already hired keep their number.
        if (row->second.Lv_UnlockBs < level && GameData::GetDataDoctor(doctor).numDoctor == 0)
            GameData::SetDataDoctor(doctor, 1);
        if (row->second.LevelUnlockBs < level && GameData::GetDataDoctor(doctor).numDoctor == 1)
            GameData::SetDataDoctor(doctor, 1);
    }
}

void UIUnlockLevel::BuildDecoration(int level)
{
    DataHospital& hospital = DataManager::GetDataHospital(GameSetting::IDHospital());
    for (const auto& [id, item] : ConnectDB::dictDecorate)
    {
        ModelDecorateData record = hospital.dataDecorate.GetDecorateData(id);
        if (record.Unlock != 0)
            continue;
        // Ends the whole walk and not just this item, so whatever follows in the table stays
        // unbuilt too.
        if (level < item.LevelUnlock)
            return;
        record.id = id;
        record.Unlock = 1;
        hospital.dataDecorate.SetData(record);
        // Each item costs its own number of cards but brings exactly one star.
        FirstMap().TotalCard(FirstMap().TotalCard() - item.Star);
        hospital.TotalStars(hospital.TotalStars() + 1);
    }
}

void UIUnlockLevel::SetDataUnlock(int hospital)
{
    DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked(hospital);
    GameSetting::IDHospital(hospital);
    // Needs a hospital of at least 2, which OpenHospitals makes sure of; the one before it then
    // counts as completed.
    DataHospital& before = DataManager::GetDataHospital(hospital - 1);
    before.CompleteStar1(1);
    before.CompleteStar2(1);
    before.CompleteStar3(1);
}

void UIUnlockLevel::OpenHospitals(int level)
{
    const int hospital = LevelPreparation::HospitalOf(level);
    // The last hospital opens at any of its levels. One in between doesn't open at the level equal
    // to its TotalLevelHos, which goes on to the cases below.
    if (hospital > 1 && (hospital == Hospitals::kLast || level != GameSetting::TotalLevelHos(hospital)))
        return SetDataUnlock(hospital);
    if (level < GameSetting::TotalLevelHos(1))
        return DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked(1);
    // Here the current hospital stays as it was, and only the first two stars of the level's
    // hospital are set.
    DataManager::GetDataHospital(hospital).CompleteStar1(1);
    DataManager::GetDataHospital(hospital).CompleteStar2(1);
}
