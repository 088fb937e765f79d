#pragma once

#include "core/GameObject.h"
#include "core/Single.h"

// Runs the scene "MiniGame": makes the chosen level, counts what decides a game of pins, and shows how it ended.
class PullPinGameController final : public Single<PullPinGameController>
{
public:
    enum class Effect
    {
        Delivered, // or lost
        Gone,
        Explosion
    };

    std::vector<Ref<GameObject>> pinMode; // the rooms of the two sets of pin boards
    std::vector<TemplateName> effect;     // by Effect
    Ref<GameObject> _parent;              // holds the scenes

    int countItemReal = 0; // delivered
    int countItemFake = 0; // lost or misplaced
    bool isWin = false, isLose = false, isPause = false;
    bool isPLay = false; // pins can be pulled
    Ref<GameObject> levelPin;
    std::string objGameplay; // its template
    Vec2 PointType;          // where the last delivered item was

    void OnEnable() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDestroy() override;

    // From items and explosives.
    void LoadGameWin();
    void LoadGameLose();
    void LoadGameCondition();
    void LoadGameLoseFloor();
    void PinPulled();
    void PlayEffect(Effect kind, float size, const Ref<GameObject>& at);

    void GameWin();  // opens the win screen
    bool CanPause(); // not once the game is decided
    void Pause();    // and asks whether to go on
    void RetryGame();
    void QuitGameplay();

private:
    void SetStart();
    void CreateBoard();
    void CreateScene();
    void Place(const std::string& folder, const std::string& name, int last, const Ref<GameObject>& parent);
    void FlyToPatient();
    Routine IELoadGameWin();
    Routine IELoadGameLose();
    Routine IELoadGameNoPin();

    RoutineHandle settling; // after the last pull
};
FIELDS(PullPinGameController, pinMode, effect, _parent)
