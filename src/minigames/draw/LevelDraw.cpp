#include "minigames/draw/LevelDraw.h"

#include "core/Random.h"
#include "foundation/GameSetting.h"
#include "scene/Templates.h"

#include <algorithm>

namespace
{
struct Colours
{
    Color dot, line;
};

constexpr Color Rgb(int red, int green, int blue)
{
    return {static_cast<float>(red) / 255, static_cast<float>(green) / 255, static_cast<float>(blue) / 255, 1};
}

const std::vector<Colours> kColours{
    {Rgb(155, 207, 83), Rgb(191, 234, 124)},  {Rgb(255, 137, 17), Rgb(253, 191, 96)},
    {Rgb(225, 174, 255), Rgb(255, 189, 247)}, {Rgb(57, 167, 255), Rgb(135, 196, 255)},
    {Rgb(108, 52, 40), Rgb(186, 112, 79)},    {Rgb(234, 92, 43), Rgb(255, 127, 63)},
    {Rgb(235, 176, 45), Rgb(247, 219, 106)},  {Rgb(144, 12, 63), Rgb(199, 0, 57)},
    {Rgb(125, 116, 99), Rgb(168, 161, 150)},  {Rgb(226, 94, 62), Rgb(255, 155, 80)},
    {Rgb(214, 52, 132), Rgb(255, 155, 210)},  {Rgb(216, 0, 20), Rgb(243, 22, 67)},
};

// How far along the way from a to b the point is nearest, 0 to 1.
float PartOfWay(Vec2 point, Vec2 a, Vec2 b)
{
    const Vec2 way = b - a, there = point - a;
    const float square = way.x * way.x + way.y * way.y;
    return square == 0 ? 0 : std::clamp((there.x * way.x + there.y * way.y) / square, 0.f, 1.f);
}
}

void LevelDraw::OnCreate()
{
    lstPoint = dots->GetAllBelow<PointDrawControl>();
    for (std::size_t i = 1; i < way->points.size(); ++i)
        stroke.AddLine(DotAt(way->points[i - 1])->idPoint(), DotAt(way->points[i])->idPoint());
    RandomColor();
}

Ref<PointDrawControl> LevelDraw::DotAt(Vec2 place) const
{
    return *std::ranges::min_element(
        lstPoint, {}, [place](const auto& dot) { return Distance(dot->Object()->LocalPosition(), place); });
}

Vec2 LevelDraw::PlaceOf(int dot) const
{
    return (*std::ranges::find(lstPoint, dot, &PointDrawControl::idPoint))->Object()->LocalPosition();
}

void LevelDraw::RandomColor()
{
    const bool isFirst = objTutorial && GameSetting::TutDraw() == 0;
    const Colours colours = isFirst ? kColours.front() : Random::Pick(kColours);
    lineColour = colours.line;
    for (const auto& dot : lstPoint)
        dot->Colour(colours.dot, colours.line);
}

void LevelDraw::StartTut()
{
    if (!objTutorial || GameSetting::TutDraw() != 0)
        return;
    inTutorial = true;
    StartRoutine(DelayTut());
}

Routine LevelDraw::DelayTut()
{
    co_await Seconds{0.75};
    objTutorial->Active(true);
    const auto player = Get<ClipPlayer>();
    player->Play("TutDraw");
    const float length = player->Length("TutDraw");
    co_await Seconds{length};
    FinishTut();
}

void LevelDraw::FinishTut()
{
    if (!std::exchange(inTutorial, false))
        return;
    GameSetting::TutDraw(1);
    objTutorial->Active(false);
    Get<ClipPlayer>()->Stop();
    StopAll();
}

void LevelDraw::CreateLine(int dot)
{
    const auto object = Templates::Create(linePrefab.name, way->Object());
    line = object->Get<Line>();
    line->points = {PlaceOf(dot), PlaceOf(dot)};
    line->color = lineColour;
    lstLine.push_back(object);
}

void LevelDraw::FollowFinger(Vec2 canvas)
{
    if (line)
        line->points.back() = way->Object()->ToLocal(canvas);
}

void LevelDraw::EndLine(int dot)
{
    if (line)
        line->points.back() = PlaceOf(dot);
    line = {};
}

void LevelDraw::RemoveLine()
{
    if (line)
        line->Object()->Destroy();
}

void LevelDraw::RemoveLines()
{
    for (const auto& drawn : std::exchange(lstLine, {}))
        if (drawn)
            drawn->Destroy();
}

void LevelDraw::Wake()
{
    Get<ClipPlayer>()->Play("figureWakes");
}

std::vector<int> LevelDraw::DotsOnWay(Vec2 from, Vec2 to) const
{
    const Vec2 a = dots->ToLocal(from), b = dots->ToLocal(to);
    std::vector<std::pair<float, int>> met;
    for (const auto& dot : lstPoint)
    {
        const Vec2 place = dot->Object()->LocalPosition();
        const float part = PartOfWay(place, a, b);
        if (Distance(Mix(a, b, part), place) <= PointDrawControl::kReach)
            met.emplace_back(part, dot->idPoint());
    }
    std::ranges::sort(met);
    std::vector<int> numbers;
    for (const auto& [part, number] : met)
        numbers.push_back(number);
    return numbers;
}
