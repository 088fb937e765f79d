#pragma once

#include "retention/TablePatient.h"

// The rules of the patient album: who meets everybody of a group gets its reward.
class PatientManager
{
public:
    static bool CanClaimPatient();
    static bool CanClaim(const PatientItemData& group);
    static bool IsClaimed(const PatientItemData& group);
    static void Claim(const PatientItemData& group); // gives the reward

    // The fullest groups first, those already claimed last.
    static std::vector<PatientItemData> SortListPatient();
};
