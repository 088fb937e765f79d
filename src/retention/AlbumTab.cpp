/*
 * Fills the patients' page from PatientManager, which also decides about its badge.
 */
#include "retention/AlbumTab.h"

#include "retention/PatientItemController.h"
#include "retention/PatientManager.h"

void AlbumTab::Refresh()
{
    Fill<PatientItemController>(PatientManager::SortListPatient());
}

bool AlbumTab::HasNews() const
{
    return PatientManager::CanClaimPatient();
}
