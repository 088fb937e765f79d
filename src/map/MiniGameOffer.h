#pragma once

// Whether Play leads to a mini-game in place of the next level.
class MiniGameOffer
{
public:
    static bool CheckUnlockMiniGame(); // remembers that it was offered
    // The row of the game that belongs to the player's level or, where there is none, of the next board of pins that
    // isn't won yet; 0 when all are.
    static int GameFor(int level);
    static void Pass(); // the player's level has had its mini-game

private:
    static int OfferedLevel(); // 0: none
    static bool HelpsWithoutLives();
};
