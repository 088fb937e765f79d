#include "app/App.h"

#include "core/World.h"
#include "draw/Sprite.h"

namespace
{
void SetUp()
{
    const auto add = [](const char* sprite, Vec2 at)
    {
        const auto object = GameObject::Create(sprite, {}, false);
        object->Add<Sprite>()->sprite = sprite;
        object->Position(at);
        object->Active(true);
        return object;
    };
    add("room/ward-1", {});
    add("devices/bed", {-3, 0});
    add("devices/scanner", {3, 0})->Rotation(20);
    add("ui/heart", {0, 3})->Scale(2);
}
}

int main(int count, char** arguments)
{
    const Game game{
        .name = "Sunny Ward", .registerComponents = {}, .setUp = SetUp, .open = {}, .checkContent = {}, .reload = {}};
    return App::Run(game, std::span(arguments, static_cast<std::size_t>(count)).subspan(1));
}
