#include "retention/AlbumTab.h"

#include "retention/PatientItemController.h"
#include "retention/PatientManager.h"

void AlbumTab::Open()
{
    Refresh();
    scrollView->Position({0, 1});
}

void AlbumTab::Refresh()
{
    Fill<PatientItemController>(row, list, PatientManager::SortListPatient());
}

bool AlbumTab::HasNews() const
{
    return PatientManager::CanClaimPatient();
}
