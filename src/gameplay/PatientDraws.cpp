#include "gameplay/PatientDraws.h"

void PatientDraws::LoadLevelUnlockItem() {}

void PatientDraws::RandomListCus() {}

int PatientDraws::RandomOrder()
{
    return {};
}

void PatientDraws::AddTypeCusTut(int) {}

void PatientDraws::RemoveOrder(int) {}

void PatientDraws::RandomList() {}

void PatientDraws::RandomSick() {}

void PatientDraws::AddTypeCus(int, int) {}
