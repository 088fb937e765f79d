/*
 * Pushes one touch event at a time and runs the game after it, keeping the last place so that a
 * move or a lift goes on from there.
 */
#pragma once

#include "app/TestGame.h"
#include "draw/View.h"

// Touches places of the canvas, where there is no button to name.
class Finger
{
public:
    explicit Finger(TestGame& game) : game(game) {}

    void Down(Vec2 canvas) { Push(InputKind::Down, canvas); }
    void Up() { Push(InputKind::Up, at); }
    void MoveTo(Vec2 canvas, int frames = 1)
    {
        // Copied because Push changes at; with 4 frames the steps lie at 1/4, 2/4, 3/4 and the
        // end.
        const Vec2 from = at;
        for (int i = 1; i <= frames; ++i)
            Push(InputKind::Move, Mix(from, canvas, static_cast<float>(i) / static_cast<float>(frames)));
    }
    void Tap(Vec2 canvas)
    {
        Down(canvas);
        Up();
    }

private:
    void Push(InputKind kind, Vec2 canvas)
    {
        at = canvas;
        Input::Push({.kind = kind, .at = View::CanvasToScreen(canvas)});
        game.Frames();
    }

    TestGame& game;
    Vec2 at;
};
