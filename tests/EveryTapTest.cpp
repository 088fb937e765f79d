// Whatever can be tapped answers: on the map, in a level, and in every popup that can be opened, new ones too.
// Each tap is made in a copy of the process. What the screen shows in the second after it is compared with what it
// shows without a tap.
#include "Wardvale.h"
#include "app/TestGame.h"
#include "core/Input.h"
#include "core/World.h"
#include "data/DataManager.h"
#include "draw/View.h"
#include "gameplay/CusObject.h"
#include "popups/UIController.h"
#include "storage/Files.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/TapArea.h"
#include "ui/Toggle.h"
#include "ui/TouchFinder.h"

#include <numeric>
#include <sys/wait.h>
#include <unistd.h>

namespace
{
constexpr int kShards = 8;
constexpr int kWatched = 40; // frames

struct Spot
{
    Ref<GameObject> object;
    std::vector<Vec2> points; // on the screen

    // A point of it near its middle.
    Vec2 Middle() const
    {
        const Vec2 middle = std::accumulate(points.begin(), points.end(), Vec2()) / static_cast<float>(points.size());
        return *std::ranges::min_element(points, {}, [&](Vec2 point) { return (point - middle).Length(); });
    }
};

// What a finger at that point would tap.
Ref<GameObject> TappedAt(Vec2 screen)
{
    auto object = TouchFinder::Find(screen).object;
    for (; object; object = object->Parent())
    {
        if (const auto patient = object->Get<CusObject>(); patient && !patient->isStartCusTimeWait())
            return {}; // on his way in
        const auto button = object->Get<Button>();
        if ((button && button->Reacts()) || object->Get<Toggle>() || object->Get<TapArea>())
            return object;
    }
    return {};
}

// All that can be tapped; the darkness behind a window isn't meant to be.
std::vector<Spot> Spots()
{
    constexpr float kGrid = 24;
    std::vector<Spot> spots;
    for (float y = kGrid / 2; y < View::ScreenSize().y; y += kGrid)
        for (float x = kGrid / 2; x < View::ScreenSize().x; x += kGrid)
        {
            const auto object = TappedAt({x, y});
            if (!object || object->LocalRect().size.x > View::CanvasSize().x * 0.9f)
                continue;
            const auto known = std::ranges::find(spots, object, &Spot::object);
            (known == spots.end() ? spots.emplace_back(Spot{object, {}}) : *known).points.push_back({x, y});
        }
    return spots;
}

std::size_t Mix(std::size_t hash, std::size_t value)
{
    return hash * 1099511628211U ^ value;
}

std::size_t Look(const GameObject& object)
{
    const auto number = [](float value) { return static_cast<std::size_t>(std::lround(value * 1000) + 1000000000); };
    std::size_t hash = Mix(number(object.Offset().x), number(object.Offset().y));
    hash = Mix(hash, number(object.Size().x));
    if (!object.Get<Button>()) // which gives way under any finger
        hash = Mix(hash, number(object.Scale().x));
    if (const auto label = object.Get<Label>())
        hash = Mix(hash, std::hash<std::string>()(label->Text()));
    if (const auto image = object.Get<Image>())
        hash = Mix(Mix(hash, std::hash<std::string>()(image->sprite.name)), number(image->Alpha()));
    object.ForEachChild(
        [&](const GameObject& child)
        {
            if (child.Active())
                hash = Mix(hash, Look(child));
        });
    return hash;
}

std::size_t Look()
{
    std::size_t hash = 0;
    World::ForEachRoot(
        [&](const GameObject& root)
        {
            if (root.Active())
                hash = Mix(hash, Look(root));
        });
    return hash;
}

using Looks = std::array<std::size_t, kWatched>; // of each frame

Looks Watch(TestGame& game)
{
    Looks looks;
    for (std::size_t& look : looks)
    {
        game.Frames();
        look = Look();
    }
    return looks;
}

// Most taps show at once. The other frames must come, too: something may break in them.
bool Differs(TestGame& game, const Looks& untouched)
{
    bool differs = false;
    for (const std::size_t look : untouched)
    {
        game.Frames();
        differs = differs || Look() != look;
    }
    return differs;
}

// In a copy of the process, so that the next tap finds everything as it was.
template <class Act>
auto Apart(const Act& act)
{
    std::array<int, 2> ends{};
    if (pipe(ends.data()) != 0)
        throw std::runtime_error("there is no pipe");
    const pid_t child = fork();
    if (child == 0)
    {
        const auto result = act();
        _exit(write(ends[1], &result, sizeof result) == sizeof result ? 0 : 1);
    }
    close(ends[1]);
    decltype(act()) result{};
    EXPECT_EQ(read(ends[0], &result, sizeof result), static_cast<ssize_t>(sizeof result)) << "the game ended";
    close(ends[0]);
    waitpid(child, nullptr, 0);
    return result;
}

// Where a touch means nothing.
Vec2 Nowhere()
{
    constexpr float kGrid = 24;
    for (float y = kGrid / 2; y < View::ScreenSize().y; y += kGrid)
        for (float x = kGrid / 2; x < View::ScreenSize().x; x += kGrid)
            if (!TappedAt({x, y}))
                return {x, y};
    return {};
}

void TapAt(TestGame& game, Vec2 screen)
{
    for (const InputKind kind : {InputKind::Down, InputKind::Up})
    {
        Input::Push({.kind = kind, .at = screen});
        game.Frames();
    }
}

bool EverythingAnswers(TestGame& game, const std::string& screen)
{
    bool all = true;
    const Looks untouched = Apart(
        [&]
        {
            TapAt(game, Nowhere());
            return Watch(game);
        });
    for (const Spot& spot : Spots())
    {
        const bool isAnswered = Apart(
            [&]
            {
                TapAt(game, spot.Middle());
                return Differs(game, untouched);
            });
        EXPECT_TRUE(isAnswered) << screen << ": nothing answers a tap on " << spot.object->Path();
        all = all && isAnswered;
    }
    return all;
}

// Screens, and popups where they belong: "Level12/UIGamePause".
std::vector<std::string> Screens()
{
    std::vector<std::string> names{"MapHos1", "Level2", "Level12", "MiniGameRun", "Draw3", "Scene1", "Scene5"};
    for (const char* const popup : {"MiniGameRun/UINextMinigameRun", "MiniGameRun/UILoseMinigameRun",
                                    "MiniGameRun/UIQuitMinigame", "Draw3/UIWinDraw", "Draw3/UILoseDraw"})
        names.emplace_back(popup);
    for (const auto& [folder, place] : {std::pair{"UI/Map", "MapHos1/"}, {"UI/Gameplay", "Level12/"}})
        for (const auto& file : std::filesystem::directory_iterator(Files::ShippedFolder() / "prefabs" / folder))
            names.push_back(place + file.path().stem().string());
    std::ranges::sort(names);
    return names;
}

bool IsScreen(const std::string& screen)
{
    const std::string popup = screen.substr(screen.find('/') + 1);
    return popup == screen ||
           std::ranges::any_of(std::array{"UI/Map/", "UI/Gameplay/", "MiniGameRun/", "MiniGameDraw/"},
                               [&popup](const char* folder) { return UIController::IsPopup(folder + popup); });
}

class EveryTap : public testing::TestWithParam<int>
{
protected:
    static void SetUpTestSuite() { TestGame::game = Wardvale(); }
};
}

TEST_P(EveryTap, IsAnswered)
{
    const auto tapAll = [](const std::string& screen)
    {
        TestGame game;
        if (!IsScreen(screen))
            return true;
        DataManager::GetDataWorldmap(1).Level(12);
        TestGame::game.open(screen);
        game.Seconds(10);
        return EverythingAnswers(game, screen);
    };
    const std::vector<std::string> screens = Screens();
    for (std::size_t i = static_cast<std::size_t>(GetParam()); i < screens.size(); i += kShards)
        EXPECT_TRUE(Apart([&] { return tapAll(screens[i]); })) << screens[i];
}
INSTANTIATE_TEST_SUITE_P(Shard, EveryTap, testing::Range(0, kShards));
