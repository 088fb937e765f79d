#include "app/App.h"

#include "draw/DrawGroup.h"
#include "scene/Scenes.h"

namespace
{
void SetUp()
{
    DrawLayers::Set({"Default", "Popup", "Effects"});
}

bool Open(const std::string& name)
{
    return Scenes::Exists(name) && Scenes::Open(name);
}
}

int main(int count, char** arguments)
{
    const Game game{
        .name = "Sunny Ward", .registerComponents = {}, .setUp = SetUp, .open = Open, .checkContent = {}, .reload = {}};
    return App::Run(game, std::span(arguments, static_cast<std::size_t>(count)).subspan(1));
}
