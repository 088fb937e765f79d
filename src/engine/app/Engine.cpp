/*
 * Registers the engine's components and then the game's, so that scenes and templates can name
 * both, and hooks web answers and the flushing of preferences into the frame.
 */
#include "app/Engine.h"

#include "audio/RegisterAudio.h"
#include "core/Log.h"
#include "core/World.h"
#include "draw/BuiltFiles.h"
#include "draw/RegisterDraw.h"
#include "figure/RegisterFigures.h"
#include "net/Http.h"
#include "physics/Physics.h"
#include "scene/Pack.h"
#include "scene/RegisterScene.h"
#include "storage/Preferences.h"
#include "ui/Widgets.h"

void SetUpEngine()
{
    RegisterScene();
    RegisterDraw();
    RegisterFigures();
    RegisterWidgets();
    RegisterAudio();
    RegisterPhysics();
    World::AddStep(Phase::Answers, Http::Update);
    World::AddStep(Phase::Preferences, Preferences::Flush);
}

void SetUpEngine(const Game& game)
{
    SetUpEngine();
    // A game without components of its own may leave this empty.
    if (game.registerComponents)
        game.registerComponents();
}

std::vector<std::shared_ptr<Pack>> OpenBuiltPacks(const Game& game)
{
    std::vector<std::shared_ptr<Pack>> packs;
    // A missing pack is logged and left out, so the result can be shorter than game.packs and its
    // places needn't match.
    for (const std::string& name : game.packs)
        if (auto pack = Pack::Open(BuiltFolder("packs") / name))
            packs.push_back(std::move(pack));
        else
            Log::Error("the build has made no pack " + name);
    return packs;
}
