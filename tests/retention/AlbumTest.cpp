/*
 * Checks the patients' album: the tables behind it, the stored list of patients already met, the
 * reward for a complete group, and whom a level brings next. The tests use SetListUnlockedPatient
 * to say who has been met; what can be claimed, the order of the groups and the choice made by
 * SetDataNewPatient have to follow from that list.
 */
#include "RunningRetention.h"
#include "gameplay/CharacterPools.h"
#include "retention/AchievementController.h"
#include "retention/PatientData.h"
#include "retention/PatientManager.h"
#include "retention/TableIDPatient.h"
#include "retention/TablePatient.h"
#include "scene/Resources.h"

#include <numeric>

namespace
{
class Album : public RunningRetention
{
protected:
    static const std::vector<PatientItemData>& Groups() { return GameConfigManager::Instance->tablePatient.datas; }
};
}

TEST_F(Album, HoldsEverybodyOnceWithAPortrait)
{
    std::vector<int> all;
    for (const auto& group : Groups())
        all.insert(all.end(), group.ListPatient.begin(), group.ListPatient.end());
    // Duplicates are kept on purpose: a patient in two groups makes the lists differ just as a
    // missing one does. The table of patients isn't sorted, so its IDs have to be in rising order
    // already.
    std::ranges::sort(all);
    std::vector<int> patients;
    for (const auto& patient : GameConfigManager::Instance->tableIDPatient.datas)
    {
        patients.push_back(patient.ID);
        EXPECT_TRUE(ResourceExists(ResourceKind::Sprite, "portraits/" + patient.skinName)) << patient.skinName;
    }
    EXPECT_EQ(all, patients);
}

TEST_F(Album, ForgetsWhomThereIsNot)
{
    // There are no patients 0 and 46, so they are dropped; the others keep the order in which they
    // were given.
    PatientData::SetListUnlockedPatient({0, 7, 46, 1});
    EXPECT_EQ(PatientData::GetListUnlockedPatient(), std::vector({7, 1}));
}

TEST_F(Album, PaysForAWholeGroupOnce)
{
    // The first group is 1, 10, 19, 28 and 37. Without 37 nothing can be claimed, and 2 and 11 are
    // only the beginning of another group.
    PatientData::SetListUnlockedPatient({1, 10, 19, 28, 2, 11});
    EXPECT_FALSE(PatientManager::CanClaimPatient());
    PatientData::SetListUnlockedPatient({1, 10, 19, 28, 37, 2, 11});
    EXPECT_TRUE(PatientManager::CanClaimPatient());
    EXPECT_EQ(PatientManager::SortListPatient().at(0).ID, 1);

    DataManager::GetDataWorldmap(1).TotalCard(0);
    OpenMap();
    Tap("btnDevice"); // opens where there is something to get
    Tap("UIAchievement/book/album/albumList/patients/side/claim");
    Play(4);
    EXPECT_EQ(Coins(), 300);
    EXPECT_FALSE(PatientManager::CanClaimPatient());
    // The claim moves the group from the first place to the last, so what can still be earned
    // stays in front.
    EXPECT_EQ(PatientManager::SortListPatient().back().ID, 1);
    game.Tap("UIAchievement/book/close");
    Play(1);
    EXPECT_FALSE(AchievementController::Instance);
}

TEST_F(Album, WhoLeavesUnservedComesInTheNextLevel)
{
    PatientData::SetListUnlockedPatient({1, 2, 3});
    TestGame::game.open("Level62/UIGameWin"); // that level brings somebody new, whom nobody served
    Play(2);
    // Chooses the newcomers afresh. The patient from the level that has just ended was never
    // served, so he has to be on the list again.
    CharacterPools::SetDataNewPatient();
    EXPECT_EQ(CharacterPools::lstNewPatient.size(), 1U);
}

// Also in saves in which the last ones had been missed for good.
TEST_F(Album, WhoWasMissedComesLater)
{
    // Marks 1 to 43 as met, which leaves just the patients with higher IDs to come.
    std::vector<int> met(43);
    std::iota(met.begin(), met.end(), 1);
    PatientData::SetListUnlockedPatient(met);
    for (const int level : {45, 150, 341})
    {
        bool comes = false;
        // Nobody has to come in the very next level, but within twenty somebody must. The loop
        // stops at the first level that brings someone.
        for (int next = level; next < level + 20 && !comes; ++next)
        {
            SetLevel(next);
            CharacterPools::SetDataNewPatient();
            comes = !CharacterPools::lstNewPatient.empty();
        }
        EXPECT_TRUE(comes) << level;
    }
}
