#pragma once

#include "app/Game.h"
#include "core/GameObject.h"
#include "core/Input.h"

#include <cstdint>
#include <filesystem>

// The whole game without window, sound and network, for tests and for tools that play. Time only passes in its calls,
// as fast as the machine can, and the same seed and taps always end the same. It is offline; NetworkLink::SetByHand and
// Http::AnswerWith change that.
//
//     TestGame game;
//     game.Tap("btnPlay");
//     EXPECT_TRUE(game.Until([] { return Level::Instance; }));
class TestGame
{
public:
    static constexpr double kStart = 1717408800; // 3 June 2024, 10:00 UTC, a Monday
    static constexpr double kFrameLength = 1.0 / 60;

    // What is played; set before the first test.
    static inline Game game;

    // With a folder it is saved there, and goes on from what an earlier game has left in it.
    explicit TestGame(std::uint64_t seed = 1, const std::filesystem::path& save = {}, double start = kStart);
    ~TestGame();
    TestGame(const TestGame&) = delete;
    TestGame& operator=(const TestGame&) = delete;

    void Frames(int count = 1);
    void Seconds(double seconds);
    // Plays on until it holds; false when it doesn't within that time.
    bool Until(const std::function<bool()>& holds, double seconds = 60);

    // Touches an object like a player: only where it can be seen. Names are "btnPlay" or a path like "UIPause/btnPlay".
    // Throws std::runtime_error saying what is missing or covers it.
    void Tap(std::string_view name);
    void Press(std::string_view name); // and holds
    void Release();
    void Drag(std::string_view name, Vec2 way, double seconds = 0.3); // by that many units
    bool CanTap(std::string_view name) const;
    void Tap(const GameObject& object); // where several have the same name
    bool CanTap(const GameObject& object) const;
    const std::string& LastTouched() const { return touched; }

    void Back() { Push({.kind = InputKind::Key, .key = Key::Back}); }
    void Type(std::string text) { Push({.kind = InputKind::Text, .text = std::move(text)}); }

private:
    void Push(InputEvent event); // and lets a frame hear it
    void MoveTo(Vec2 screen);

    std::filesystem::path folder; // that goes with it
    Vec2 finger;
    std::string touched; // its path
};
