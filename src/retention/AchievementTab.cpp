#include "retention/AchievementTab.h"

#include "retention/AchievementItemController.h"
#include "retention/AchievementManager.h"
#include "scene/Templates.h"

void AchievementTab::Open()
{
    AchievementManager::listIDRecomment.clear(); // the player sees for himself
    Refresh();
    scrollView->Position({0, 1});
}

void AchievementTab::Refresh()
{
    BookTab::Fill<AchievementItemController>(row, list, AchievementManager::SortListAchievement());
}

bool AchievementTab::HasNews() const
{
    return AchievementManager::CanClaimAchievement();
}
