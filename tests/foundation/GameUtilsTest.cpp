/*
 * Checks helpers for gems, popup steps and names, and the hash of texts, by calling them directly
 * and comparing the results with fixed values.
 */
#include "foundation/GameUtils.h"

#include "data/DataManager.h"
#include "foundation/Md5Utils.h"

TEST(GameUtils, TellHowMuchIsMissing)
{
    DataManager::m_DataCurrency().CurrentGem(30);
    int missing = -1;
    EXPECT_FALSE(GameUtils::CheckEnoughGem(100, missing));
    EXPECT_EQ(missing, 70);
    EXPECT_TRUE(GameUtils::CheckEnoughGem(30, missing));
    EXPECT_EQ(missing, 0);
}

TEST(GameUtils, AStepOutOfOrderBeginsThePathAnew)
{
    const std::vector<std::string> steps{"A", "B", "C"};
    // The last argument counts steps from one, and step 1 drops whatever path there was. Step 2
    // extends "A" to "A>B", but step 3 is C, which can't follow "A" without B, so the path is
    // emptied.
    EXPECT_EQ(GameUtils::AddStepAutoShowPopup(steps, "whatever", 1), "A");
    EXPECT_EQ(GameUtils::AddStepAutoShowPopup(steps, "A", 2), "A>B");
    EXPECT_EQ(GameUtils::AddStepAutoShowPopup(steps, "A", 3), "");
    EXPECT_FALSE(GameUtils::CheckStepAutoShowPopup(steps, "A>B"));
    EXPECT_TRUE(GameUtils::CheckStepAutoShowPopup(steps, "A>B>C"));
}

TEST(GameUtils, NamesKeepTheirLettersButNoEmoji)
{
    EXPECT_EQ(GameUtils::RemoveEmoji("Ngọc 😀 Ann☀5⃣!"), "Ngọc  Ann5!");
}

TEST(Md5Utils, LettersBeyondAsciiCountAsQuestionMarks)
{
    EXPECT_EQ(Md5Utils::CreateMD5Hash(""), "d41d8cd98f00b204e9800998ecf8427e");
    EXPECT_EQ(Md5Utils::CreateMD5Hash("né😀"), Md5Utils::CreateMD5Hash("n???"));
}
