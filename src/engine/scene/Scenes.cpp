/*
 * Loads scenes piece by piece and swaps them in. Begin reads the file and puts a load in the list;
 * Step builds a part of every load, then changes to the first one that is both built and allowed.
 * The caller's SceneLoad shares its state with the list, so Allow and Progress work on the same
 * load. The change destroys the running scene, enters the new roots and tells the listeners.
 */
#include "scene/Scenes.h"

#include "core/Lifecycle.h"
#include "core/Log.h"
#include "core/World.h"
#include "scene/HoldsPack.h"
#include "scene/Pack.h"
#include "scene/Templates.h"
#include "scene/TreeBuilder.h"
#include "storage/Preferences.h"

namespace
{
// Counted and not timed, so that a load takes the same frames on every machine.
constexpr int kElementsPerFrame = 64;
// The share of progress that building can reach; the rest comes with the change.
constexpr float kHeld = 0.9f;

std::string current;
std::vector<Scenes::Listener> listeners;

std::string FileOf(std::string_view name)
{
    return "scenes/" + std::string(name) + ".xml";
}

std::shared_ptr<Pack> PackWith(const std::string& file)
{
    // All gives the newest pack first, so that one wins when several have the scene.
    for (const auto& pack : Pack::All())
        if (pack->Has(file))
            return pack;
    return nullptr;
}
}

struct SceneLoad::State
{
    // The members are made in the order of their declaration: file needs the name, and builder
    // needs file and pack. Both parameters have been moved from by then, hence this->.
    State(std::string name, std::string content, std::shared_ptr<Pack> pack)
        : name(std::move(name)), pack(std::move(pack)), file(FileOf(this->name), std::move(content)),
          builder(file, this->pack ? this->pack->Shelf() : Templates::Shelf())
    {
    }

    const std::string name;
    const std::shared_ptr<Pack> pack; // stays open as long as the scene is being built
    const XmlFile file;
    TreeBuilder builder;
    std::vector<std::unique_ptr<GameObject>> roots;
    bool built = false, allowed = false, done = false;
};

namespace
{
std::vector<SceneLoad>& Loads()
{
    static std::vector<SceneLoad> loads;
    return loads;
}
}

float SceneLoad::Progress() const
{
    if (IsDone())
        return 1;
    // A builder that is half through gives 0.45. A built scene that waits for Allow stays at 0.9.
    return state->built ? kHeld : kHeld * state->builder.Progress();
}

bool SceneLoad::IsDone() const
{
    // A load without state, as for a missing scene, counts as done, so nobody waits for it for
    // ever.
    return !state || state->done;
}

void SceneLoad::Allow()
{
    if (state)
        state->allowed = true;
}

SceneLoad LoadScene(std::string_view name)
{
    return Scenes::Begin(name);
}

SceneLoad Scenes::Begin(std::string_view name)
{
    SceneLoad load;
    // Shipped scenes come first; packs are asked only for names that the shipped folder lacks.
    auto content = FolderFiles::Shipped().Read(FileOf(name));
    const auto pack = content ? nullptr : PackWith(FileOf(name));
    if (pack)
        content = pack->Read(FileOf(name));
    if (!content)
    {
        Log::Error("there is no scene " + std::string(name));
        return load;
    }
    auto state = std::make_shared<SceneLoad::State>(std::string(name), *content, pack);
    // A file without a root element gives an empty load that never enters the list.
    if (!state->file.Root())
        return load;
    load.state = std::move(state);
    // The list's copy keeps the load going even if the caller drops its own.
    Loads().push_back(load);
    return load;
}

SceneLoad Scenes::Open(std::string_view name)
{
    auto load = LoadScene(name);
    // Builds everything at once, whatever time it takes. The change itself still waits for the
    // next Step, so the scene isn't current yet when this returns.
    if (load)
        Build(*load.state, std::numeric_limits<int>::max());
    load.Allow();
    return load;
}

void Scenes::Build(SceneLoad::State& load, int elements)
{
    // Stops when the elements are used up or the tree is complete; a load that is already built
    // costs nothing.
    while (!load.built && elements-- > 0)
        if (!load.builder.Step())
        {
            load.roots = load.builder.Finish();
            // The load holds its pack only while it lives. These components take over for the
            // roots; an empty prefix adds none.
            for (const auto& root : load.roots)
                HoldsPack::Add(*root, load.pack ? load.pack->Prefix() : "");
            load.built = true;
        }
}

void Scenes::Step()
{
    const auto loads = Loads(); // a hook may start another one
    for (const auto& load : loads)
        Build(*load.state, kElementsPerFrame);
    // One change per step at most; other ready loads wait for the next one.
    const auto ready = std::find_if(loads.begin(), loads.end(),
                                    [](const SceneLoad& load) { return load.state->built && load.state->allowed; });
    if (ready == loads.end())
        return;
    // Taken out before the change, so a later step can't enter it twice. The copy in loads keeps
    // the state alive until the change is over.
    std::erase_if(Loads(), [&](const SceneLoad& load) { return load.state == ready->state; });
    ChangeTo(*ready->state);
}

void Scenes::ChangeTo(SceneLoad::State& load)
{
    DestroyRunning();
    // Set before the roots enter, so code that runs as they do already sees the new name.
    current = load.name;
    GameObject::Enter(std::move(load.roots));
    // A copy, since a listener may add or remove listeners while it is told.
    const auto told = listeners;
    for (const auto& listener : told)
        if (listener)
            Lifecycle::Guard(*listener.Target(), [&] { listener(load.name); });
    std::erase_if(listeners, [](const Listener& listener) { return !listener; });
    // Set last: while the listeners run, the load isn't done yet.
    load.done = true;
    Preferences::FoldIn();
}

void Scenes::DestroyRunning()
{
    constexpr int kRounds = 10; // a dying object may leave new ones behind, though not for ever
    for (int round = 0; round < kRounds; ++round)
    {
        // A round that destroyed something is followed by another look, until one finds no root
        // left but persistent ones or the rounds run out.
        bool found = false;
        for (const auto& root : World::Roots())
            if (root && !root->Persistent())
            {
                root->Destroy();
                found = true;
            }
        if (!found)
            return;
    }
}

const std::string& Scenes::Current()
{
    return current;
}

bool Scenes::Exists(std::string_view name)
{
    // Looks in the same places as Begin but doesn't parse the file, so a load can still come back
    // empty.
    return FolderFiles::Shipped().Has(FileOf(name)) || PackWith(FileOf(name));
}

void Scenes::WhenLoaded(Listener listener)
{
    listeners.push_back(std::move(listener));
}

void Scenes::StopTelling(const Listener& listener)
{
    // Removes every equal entry, so one call is enough for a listener that was added twice.
    std::erase(listeners, listener);
}
