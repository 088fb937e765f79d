#pragma once

#include "data/ModuleValue.h"
#include "foundation/SharedRows.h"
#include "hospital/TYPE_FASHION.h"

#include <array>

enum class REWARD_TYPE;

// The rules of the wardrobe: what the nurse may wear, and how she gets the rest.
class Wardrobe
{
public:
    static constexpr std::array kKinds{TYPE_FASHION::HEAD, TYPE_FASHION::BODY, TYPE_FASHION::SHOES,
                                       TYPE_FASHION::ACCESSORY};

    enum class Look
    {
        Worn,
        Owned,
        ForGems,
        FromEvent, // that runs now
        ComingSoon,
        Hidden
    };

    struct Part
    {
        TYPE_FASHION kind{};
        TableFashion row; // its own: the tables are read anew when new outfits come

        bool IsOwned() const;
        Look GetLook() const;
        int SecondsLeft() const; // of the event that gives it; 0 without one
    };

    static std::vector<Part> PartsOf(TYPE_FASHION kind); // what the running events give comes first
    static void GiveFree(TYPE_FASHION kind);

    static const ModuleInt& Worn(TYPE_FASHION kind);
    static bool Wear(const Part& part); // false where it isn't the player's
    static bool Buy(const Part& part);  // or offers the gems that are missing

    static REWARD_TYPE RewardOf(TYPE_FASHION kind);
};
