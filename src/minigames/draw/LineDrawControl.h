#pragma once

#include "core/Single.h"
#include "minigames/draw/LevelDraw.h"
#include "ui/Button.h"
#include "ui/Label.h"

// The board of the game in which a figure is drawn in one line: it follows the finger until the figure is complete or
// the finger is lifted.
class LineDrawControl final : public Single<LineDrawControl>
{
public:
    Ref<GameObject> Level; // the figure comes in here
    Ref<GameObject> nurse; // watches
    Ref<Label> txtLevel;
    Ref<Button> btnClose;

    Ref<LevelDraw> figure;
    bool isWinGame = false;

    void OnCreate() override;
    void OnFirstFrame() override;
    void OnPress(const PointerEvent& event) override;
    void OnDrag(const PointerEvent& event) override;
    void OnPointerUp(const PointerEvent& event) override;

    void Leave();
    void RetryGame(); // the same figure once more

private:
    void Touch(int dot);
    void GameWin();
    void GameLose();

    int finger = -1; // that draws; the others count for nothing
    Vec2 mousePos;
    std::vector<int> under;     // the dots that it is on
    bool startedHinted = false; // its touch also ended the hint: lifting it at once is no loss
};
FIELDS(LineDrawControl, Level, nurse, txtLevel, btnClose)
