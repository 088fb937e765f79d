#pragma once

#include "server/EmailData.h"

// Puts the player where a letter says: its values take the place of his, and all that its level opens is open.
class ForceSet
{
public:
    static void Apply(const EmailData& mail);
    static int LevelOf(const EmailData& mail); // 0: it leaves the level alone

private:
    static void SetValue(const GameRewardItem& reward);
    static void ForceLevel(int level);
    static void CheckCardDecor(int level, int hospital);
    static void CheckCardDecorCurrentHos(int level, int hospital);
};
