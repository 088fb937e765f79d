#pragma once

#include "foundation/GameRewardItem.h"

#include <string_view>

// When the map offers the mysterious gift, and what is in it.
class MysteriousGift
{
public:
    enum class Occasion
    {
        OpenGame, // also when the player asks for it
        Win,
        Lose
    };
    static inline Occasion occasion = Occasion::OpenGame; // of the one that is shown

    static bool CanAutoShowPopup(); // the occasion counts as used from then on
    static std::vector<GameRewardItem> Take();
    static void Refuse();
    static void ResetData(); // for a new day; the gifts for opening the game are for life

private:
    static inline bool isShowOpenGame = false; // it was offered since the game began
};
