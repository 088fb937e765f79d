#pragma once

// Prepares what is played next and leads there from the map.
class LevelEntry
{
public:
    bool isPlayMiniGame = false; // the next level is a mini-game

    void ClickBtnPlay();
    static void ClickBtnPlayEndLessLevel();
    static void StartEmergencyRush();
    static void LoadDBMinigameEndless();

    static void LoadGroup(); // empties the lists in which a level's devices enter their orders

private:
    static void PlayMiniGame(int level);
    static void PlayLevel(int level);
};
