#pragma once

#include "draw/Line.h"
#include "figure/Figure.h"
#include "minigames/draw/PointDrawControl.h"
#include "minigames/draw/Stroke.h"
#include "scene/ClipPlayer.h"

// A figure to draw: its dots, the lines between them, and those that the player has drawn.
class LevelDraw final : public Component
{
public:
    Ref<Line> way; // goes once along every line, from dot to dot
    Ref<GameObject> dots;
    Ref<Figure> picture;         // what it becomes
    Ref<GameObject> objTutorial; // only the first figure has a hint
    TemplateName linePrefab{"MiniGameDraw/line"};

    std::vector<Ref<PointDrawControl>> lstPoint;
    Stroke stroke;

    void OnCreate() override;

    void RandomColor(); // the first figure keeps its own colours until its hint was seen
    void StartTut();
    bool IsTutorial() const { return inTutorial; } // the dots don't react yet
    void FinishTut();

    void CreateLine(int dot); // follows the finger from there
    void FollowFinger(Vec2 canvas);
    void EndLine(int dot);
    void RemoveLine(); // the one that follows the finger
    void RemoveLines();
    void Wake(); // the drawn figure comes to life

    // The dots that a finger meets on its way between two points of the canvas, in that order.
    std::vector<int> DotsOnWay(Vec2 from, Vec2 to) const;

private:
    Ref<PointDrawControl> DotAt(Vec2 place) const;
    Vec2 PlaceOf(int dot) const;
    Routine DelayTut();

    Ref<Line> line;
    std::vector<Ref<GameObject>> lstLine;
    Color lineColour;
    bool inTutorial = false;
};
FIELDS(LevelDraw, way, dots, picture, objTutorial, linePrefab)
