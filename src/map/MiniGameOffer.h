#pragma once

// Whether Play leads to a mini-game in place of the next level.
class MiniGameOffer
{
public:
    static bool CheckUnlockMiniGame(); // remembers that it was offered

private:
    static int OfferedLevel(); // 0: none
    static bool HelpsWithoutLives();
};
