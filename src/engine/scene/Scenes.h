#pragma once

#include "core/Callbacks.h"

#include <memory>
#include <string>
#include <string_view>

// A scene that is being loaded beside the running one, and waits there until it is allowed to take its place.
class SceneLoad
{
public:
    float Progress() const; // 0.9 while it waits, 1 once the scene runs
    bool IsDone() const;    // also when there is no such scene
    void Allow();

    explicit operator bool() const { return static_cast<bool>(state); }

private:
    friend class Scenes;
    struct State;
    std::shared_ptr<State> state;
};

// Starts to load assets/scenes/NAME.xml. Logs an error and gives an empty load when there is none.
SceneLoad LoadScene(std::string_view name);

// The running scene, and how it gives way to the next: the old one's objects are destroyed with all their hooks, the
// new ones get OnCreate and OnEnable, then the notice goes out, then the load is done. Persistent roots stay.
class Scenes
{
public:
    using Listener = Handler<const std::string&>; // gets the name of the scene

    static const std::string& Current();
    static bool Exists(std::string_view name);

    // Loads the scene at once and changes to it in the next frame, for the first one.
    static SceneLoad Open(std::string_view name);

    static void WhenLoaded(Listener listener);
    static void StopTelling(const Listener& listener);

    // Once a frame: builds a part of what is being loaded, and changes to what is allowed. The engine's own.
    static void Step();

private:
    friend SceneLoad LoadScene(std::string_view name);
    static SceneLoad Begin(std::string_view name);
    static void Build(SceneLoad::State& load, int elements);
    static void ChangeTo(SceneLoad::State& load);
    static void DestroyRunning();
};
