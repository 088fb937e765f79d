#include "../map/RunningMap.h"
#include "core/Log.h"
#include "draw/DrawWorld.h"
#include "draw/FrameBudget.h"
#include "draw/SoftwareRenderer.h"
#include "draw/View.h"
#include "map/SceneLoadingHandle.h"

#include <gmock/gmock.h>

// Other tests draw nothing. Here each frame is drawn as in a window while popups open and close and packs with pictures
// come and go: with sanitizers it finds who shows what is gone.
TEST_F(RunningMap, EachFrameCanBeDrawnWhereverThePlayerGoes)
{
    constexpr int kWidth = 640, kHeight = 360;
    std::vector<std::string> faults;
    Log::Listen(
        [&](LogLevel level, const std::string& text)
        {
            if (level != LogLevel::Info)
                faults.push_back(text);
        });
    FrameBudget::StayOnTime();
    View::ScreenSize({kWidth, kHeight});
    DrawList list;
    SoftwareRenderer renderer;
    int drawn = 0;
    const auto draw = [&]
    {
        list.Begin(kWidth, kHeight);
        DrawWorld(list);
        renderer.Draw(list.Finish());
        ++drawn;
    };
    World::AddStep(Phase::Picture, draw);

    HireAll();
    SetLevel(230);
    DataManager::GetDataWorldmap(1).HospitalUnlocked(5);
    for (const int hospital : {4, 5, 1})
    {
        SceneLoadingHandle::OpenMap(hospital);
        ASSERT_TRUE(game.Until([&] { return Scenes::Current() == "MapHos" + std::to_string(hospital); }, 30));
        HireAll();
        Play(1);
        for (const char* const popup : {"UIStore", "UIAchievement", "UIMapNavigation"})
        {
            ASSERT_TRUE(Interface().OpenByName(popup)) << popup;
            Play(0.7);
            game.Back();
            Play(0.1); // the next one comes while it still fades
        }
    }
    EXPECT_GT(drawn, 500);
    EXPECT_THAT(faults, testing::IsEmpty());
    Log::Listen(nullptr);
}
