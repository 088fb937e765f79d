// A scene as full as the game ever gets, to measure the engine: busy --bench 600

#include "app/App.h"
#include "core/Clocks.h"
#include "core/Random.h"
#include "core/World.h"
#include "draw/DrawList.h"
#include "draw/Drawable.h"
#include "draw/Sprite.h"
#include "draw/Text.h"

#include <cmath>
#include <memory>

namespace
{
// Swings to and fro about its joint, like an arm.
class Swing final : public Component
{
public:
    // The rotation runs from -reach to reach, and start shifts the phase. With the defaults it
    // stays within 20 either way, and a full swing takes 2π / 4, about 1.57 on the game clock.
    float reach = 20, pace = 4, start = 0;

    void OnAnimate() override
    {
        Object()->Rotation(reach * std::sin(start + pace * static_cast<float>(Clocks::Game())));
    }
};

class Walk final : public Component
{
public:
    // The sign is the direction, which OnFrame turns round once the object is more than 9 from the
    // middle.
    float pace = 1;

    void OnFrame() override
    {
        Vec2 at = Object()->Position();
        at.x += pace * Clocks::FrameTime();
        if (std::abs(at.x) > 9)
            pace = -pace;
        Object()->Position(at);
    }
};

class Words final : public Drawable
{
public:
    std::string text;

    void Draw(DrawList& list) override
    {
        // The layout is made at the first drawing and then kept, so the text must be set before
        // that; a later change wouldn't show.
        if (layout.letters.empty())
            layout = Text::Layout(style, text);
        list.Text(style, layout, Object()->World());
    }

private:
    Lettering style{.size = 36, .outline = 5, .outlineColor = {0.29f, 0.17f, 0.26f, 1}, .shadow = {0, -4}};
    TextLayout layout;
};

// The picture's name serves as the object's name too. The place counts from the parent, if there
// is one.
Ref<GameObject> Add(const char* picture, Vec2 at, Ref<GameObject> parent = {}, int order = 0)
{
    const auto object = GameObject::Create(picture, parent);
    object->LocalPosition(at);
    const auto sprite = object->Add<Sprite>();
    sprite->sprite = picture;
    sprite->order = order;
    return object;
}

void AddFigure(Vec2 at)
{
    constexpr int kParts = 15;
    constexpr const char* kLooks[] = {"ui/boost-doctor", "ui/card", "ui/gift", "ui/heart", "ui/key"};
    const auto figure = GameObject::Create("figure");
    figure->Position(at);
    figure->Depth(at.y);
    figure->Add<Walk>()->pace = Random::Float(0.5f, 1.5f);
    for (int i = 0; i < kParts; ++i)
    {
        // Three columns and five rows, by whole-number division: part 7 has column 1 and row 2, so
        // it sits at (0, 0.6).
        const Vec2 place{0.25f * static_cast<float>(i % 3 - 1), 0.3f * static_cast<float>(i / 3)};
        const auto part = Add(kLooks[i % 5], place, figure, 2);
        // A phase of its own for each part, or the whole figure would swing in step.
        part->Add<Swing>()->start = static_cast<float>(i);
    }
}

void SetUp()
{
    Add("room/ward-1", {-9.6f, 5.4f});
    constexpr const char* kThings[] = {"devices/bed", "devices/plant", "devices/tray",
                                       "ui/coin",     "ui/star",       "ui/smile"};
    for (int i = 0; i < 300; ++i)
    {
        // The first 20 are beds and plants in turn, the rest go round the four small pictures at
        // half size: 20 gives 2 + 0, the tray, and 23 gives 2 + 3, the smile.
        const int kind = i < 20 ? i % 2 : 2 + i % 4;
        const auto thing = Add(kThings[kind], {Random::Float(-9, 9), Random::Float(-5, 3)}, {}, 1);
        thing->Scale(kind < 2 ? 1 : 0.5f);
        if (i % 10 == 9)
            thing->Add<Walk>();
    }
    // 15 figures of 15 parts make 225 swinging sprites.
    for (int i = 0; i < 15; ++i)
        AddFigure({Random::Float(-9, 9), Random::Float(-5, 2)});
    for (int i = 0; i < 12; ++i)
    {
        const auto words = GameObject::Create("words");
        // Six columns, 3.1 apart, in a row at the top and one at the bottom: words 7 stand at
        // (-5.9, -5).
        words->Position({-9 + 3.1f * static_cast<float>(i % 6), 5 - 10 * static_cast<float>(i / 6)});
        words->Add<Words>()->text = "Level " + std::to_string(i * 111);
        words->Get<Words>()->order = 3;
    }
}
}

int main(int count, char** arguments)
{
    const Game game{
        .name = "Busy scene", .registerComponents = {}, .setUp = SetUp, .open = {}, .checkContent = {}, .reload = {}};
    return App::Run(game, std::span(arguments, static_cast<std::size_t>(count)).subspan(1));
}
