/*
 * Lets one player live through the game day by day and logs what he gets to see. Write plays a day
 * on a copy of the save of the day before, so the days must be written in order. Meanwhile the
 * step that Watch adds looks at what is in front, prints each change and takes pictures. Its
 * counters live in the lambda and begin anew each day.
 */
#include "Diary.h"

#include "Newcomer.h"
#include "RealServer.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "map/MapButtonController.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"
#include "services/AdvertPanel.h"
#include "tutorial/TutorialConversation.h"
#include "tutorial/TutorialManage.h"

#include <cstdio>
#include <filesystem>

namespace
{
constexpr int kLevelsADay = 12;
constexpr double kPatience = 5400; // seconds of play a day

// He comes each day, but for a week's holiday after the fourth.
double StartOf(int day)
{
    // Day 1 is kStart itself. Day 4 starts 3 days later, day 5 starts 5 + 6 - 1 = 10 days later,
    // which makes the gap of a week.
    return TestGame::kStart + (day + (day > 4 ? 6 : 0) - 1) * 24 * 3600.0;
}

// What lies in front of everything else.
std::string Front()
{
    if (AdvertPanel::Instance)
        return "an advert";
    // The empty Ref stands in where there is no manager, so that the one test below covers both
    // cases.
    const auto lesson =
        TutorialManage::Instance ? TutorialManage::Instance->tutorialConversation : Ref<TutorialConversation>();
    // The scene counts when no popup is active; among several active popups the last in the list
    // wins.
    std::string front = Scenes::Current();
    if (UIController::Instance)
        for (const auto& popup : UIController::Instance->lstPopupShow)
            if (popup && popup->ActiveInTree())
                front = popup->Name();
    if (lesson && lesson->Object()->ActiveInTree())
        front += " with a lesson";
    return front;
}
}

void Diary::Write(int day)
{
    std::fflush(stdout);
    const std::filesystem::path save = SaveOf(day);
    // Clears what an earlier run left, so that the day starts from yesterday's save alone. Day 1
    // has none to copy and gets an empty folder.
    std::filesystem::remove_all(save);
    if (day > 1)
        std::filesystem::copy(SaveOf(day - 1), save);
    std::filesystem::create_directories(save);
    LevelPlayer::Apart<int>(
        [&]
        {
            TestGame game(static_cast<std::uint64_t>(day), save, StartOf(day));
            GoOnline();
            std::printf("--- day %d\n", day);
            // Added before the player starts, so that the first screens are logged too.
            Watch(game, day);
            Newcomer player(game, {});
            player.Start();
            const int level = GameData::OnGetLevel();
            // The goal counts from where the save stands: from level 13 he plays until he reaches
            // 25, or until the time is up.
            player.ReachLevel(level + kLevelsADay, kPatience);
            game.Seconds(5);
            std::printf("day %d ends before level %d of hospital %d, with %d lives, %d coins and %d gems\n", day,
                        GameData::OnGetLevel(), GameSetting::IDHospital(), DataManager::m_DataCurrency().CurrentHeart(),
                        DataManager::GetDataWorldmap(GameSetting::IDWorldMap).CurrentCoin(),
                        DataManager::m_DataCurrency().CurrentGem());
            std::fflush(stdout);
            return 0;
        });
}

void Diary::Watch(const TestGame& game, int day)
{
    constexpr double kSettled = 0.6; // seconds until it has flown in
    constexpr double kLong = 60;     // with nothing new
    // The step keeps a reference to the game and must not run after its end; both belong to the
    // same day.
    World::AddStep(Phase::Picture,
                   [this, &game, day, number = 0, front = std::string(), due = -1.0]() mutable
                   {
                       // Nothing is logged or pictured during a level; a picture that is due waits
                       // until it is over.
                       if (GameSetting::LevelRuns())
                           return;
                       if (const std::string now = Front(); now != front)
                       {
                           if (now.starts_with("UIUpgrade") && !MapButtonController::canShowHand)
                               std::puts("something that showed itself on the map hasn't ended");
                           front = now;
                           // Starts the wait afresh at each change, so what is gone within 0.6
                           // seconds gets a line but no picture.
                           due = Clocks::Real() + kSettled;
                           std::printf("%d %5.0f s, level %2d: %-30s after %s\n", day, Clocks::Real(),
                                       GameData::OnGetLevel(), front.c_str(), game.LastTouched().c_str());
                       }
                       if (due < 0 || Clocks::Real() < due)
                           return;
                       // While the same thing stays in front, another picture follows each minute:
                       // one that came at 10 s is taken at about 10.6 and 70.6.
                       due = Clocks::Real() + kLong;
                       std::array<char, 24> file{};
                       // The fifth picture of day 2 ends in "-2-004.png", as the number starts at
                       // 0.
                       std::snprintf(file.data(), file.size(), "-%d-%03d.png", day, number++);
                       std::printf("    %s\n", file.data());
                       std::fflush(stdout);
                       shoot(name + file.data());
                   });
}
