#pragma once

#include "foundation/GameRewardItem.h"
#include "foundation/TableFiles.h"

// A group of patients to be met.
struct PatientItemData
{
    int ID = 0;
    std::string Content;
    std::vector<int> ListPatient, ListRewardType, ListQuantity;

    std::vector<GameRewardItem> Rewards; // built from the two lists
    int percentDone = 0;                 // by which the album sorts

    void Complete() { Rewards = RewardsOf(ListRewardType, ListQuantity); }
};
FIELDS(PatientItemData, ID, Content, ListPatient, ListRewardType, ListQuantity)

// The groups of the patient album.
struct TablePatient
{
    static constexpr const char* TABLE_NAME = "Patient_1";

    std::vector<PatientItemData> datas; // in the order of the file

    static TablePatient LoadLocalCfg();
};
