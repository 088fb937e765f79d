/*
 * Lists the achievements in the order of SortListAchievement. Opening the page also drops the
 * notices still waiting for the map; a mere refresh keeps them.
 */
#include "retention/AchievementTab.h"

#include "retention/AchievementItemController.h"
#include "retention/AchievementManager.h"

void AchievementTab::Open()
{
    AchievementManager::listIDRecomment.clear(); // the player sees for himself
    BookList::Open();
}

void AchievementTab::Refresh()
{
    Fill<AchievementItemController>(AchievementManager::SortListAchievement());
}

bool AchievementTab::HasNews() const
{
    return AchievementManager::CanClaimAchievement();
}
