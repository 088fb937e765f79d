#include "minigames/draw/LineDrawControl.h"

#include "core/Callbacks.h"
#include "core/PointerEvent.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "minigames/LeaveMiniGame.h"
#include "popups/UIController.h"
#include "scene/Templates.h"

namespace
{
std::string TemplateOf(int level)
{
    return "MiniGameDraw/Level" + std::to_string(level);
}
}

void LineDrawControl::OnCreate()
{
    int level = std::max(GameSetting::IDGameDraw, 1);
    while (level > 1 && !Templates::Exists(TemplateOf(level)))
        --level; // the table may be ahead of the figures
    Level->DestroyChildren();
    figure = Templates::Create(TemplateOf(level), Level)->Get<LevelDraw>();
    txtLevel->Term("Level", {{"0", std::to_string(level)}});
    btnClose->AddListener(Bound(this, &LineDrawControl::Leave));
}

void LineDrawControl::Leave()
{
    if (isWinGame) // the popup leads on
        return;
    AudioManager::PlaySoundClickBtn();
    Enabled(false); // lifting a finger that still draws would lose the game on the map
    LeaveMiniGame::ToMap();
}

void LineDrawControl::OnFirstFrame()
{
    AudioManager::PlayMusicMiniGame();
    figure->StartTut();
}

void LineDrawControl::OnPress(const PointerEvent& event)
{
    if (finger != -1 || isWinGame)
        return;
    startedHinted = figure->IsTutorial();
    figure->FinishTut();
    under = figure->DotsOnWay(event.canvas, event.canvas);
    if (under.empty())
        return;
    finger = event.touch;
    mousePos = event.canvas;
    figure->stroke.Begin(under.front());
    figure->CreateLine(under.front());
    Touch(under.front());
}

// A quick finger may pass several dots between two frames.
void LineDrawControl::OnDrag(const PointerEvent& event)
{
    if (event.touch != finger || isWinGame)
        return;
    const auto met = figure->DotsOnWay(std::exchange(mousePos, event.canvas), event.canvas);
    const auto before = std::exchange(under, figure->DotsOnWay(event.canvas, event.canvas));
    for (const int dot : met)
        if (std::ranges::find(before, dot) == before.end())
            Touch(dot);
    figure->FollowFinger(event.canvas);
}

void LineDrawControl::Touch(int dot)
{
    (*std::ranges::find(figure->lstPoint, dot, &PointDrawControl::idPoint))->PlayEffect();
    if (isWinGame || !figure->stroke.Enter(dot))
        return;
    AudioManager::Sound_tap_MiniGame();
    figure->EndLine(dot);
    if (figure->stroke.IsComplete())
        GameWin();
    else
        figure->CreateLine(dot);
}

void LineDrawControl::OnPointerUp(const PointerEvent& event)
{
    if (event.touch != finger)
        return;
    finger = -1;
    if (isWinGame)
        return;
    figure->RemoveLine();
    if (startedHinted && figure->stroke.Drawn() == 0)
        return figure->stroke.End();
    GameLose();
}

void LineDrawControl::GameWin()
{
    isWinGame = true;
    figure->Wake();
    nurse->GetBelow<Figure>()->Play("Win");
    Later("Win", 1.5,
          [this]
          {
              nurse->Active(false); // the popup has her
              UIController::InitUIWinGameDraw();
          });
}

void LineDrawControl::GameLose()
{
    figure->stroke.End();
    nurse->Active(false); // the popup has one of its own
    AudioManager::PlaySoundLoseMiniGame();
    UIController::InitUILoseGameDraw();
}

void LineDrawControl::RetryGame()
{
    AudioManager::UnPauseAllMusic(false);
    nurse->Active(true);
    figure->RemoveLines();
    figure->RandomColor();
}
