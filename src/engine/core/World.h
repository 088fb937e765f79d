#pragma once

#include "core/GameObject.h"

// The steps of a frame, in their order.
enum class Phase
{
    Answers, // from outside, and what other threads handed over
    Input,
    FirstFrame,
    Physics,
    Frame,
    Routines,  // and delayed calls
    Animation, // tweens, clips and figures
    Layout,
    EndOfFrame,
    Removal,
    Preferences,
    Picture
};

// All objects of the running game, and the frame that moves them.
class World
{
public:
    static void Frame();
    static void AddStep(Phase phase, std::function<void()> step);

    // Between Pause(true) and Pause(false) the main loop runs no frames.
    static void Pause(bool paused);
    static void Quit();

    static std::vector<Ref<GameObject>> Roots();
    template <class Visit>
    static void ForEachRoot(const Visit& visit) // which must not change them
    {
        for (const auto& root : roots)
            visit(*root);
    }
    static Ref<GameObject> Find(std::string_view path); // active objects only, as are all searches here

    template <class T>
    static std::vector<Ref<T>> FindAll()
    {
        std::vector<Ref<T>> all;
        for (const auto& root : Roots())
            if (root->Active())
            {
                const auto below = root->GetAllBelow<T>();
                all.insert(all.end(), below.begin(), below.end());
            }
        return all;
    }

    // Calls that other threads hand over run in the next frame, on the main thread.
    static void HandOver(std::function<void()> call);

    // Calls into the game: an exception is logged, and the frame goes on.
    static void Guard(const std::function<void()>& call);

    static void Clear(); // ends every object, for the end of the game

private:
    friend class GameObject;
    friend class Lifecycle;
    static inline std::vector<std::unique_ptr<GameObject>> roots;
};

// The first active component of a type.
template <class T>
Ref<T> FindFirst()
{
    for (const auto& root : World::Roots())
        if (root->Active())
            if (const auto found = root->GetBelow<T>())
                return found;
    return {};
}
