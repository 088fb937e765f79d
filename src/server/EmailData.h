#pragma once

#include "foundation/GameRewardItem.h"
#include "text/DateTime.h"

enum class EMAIL_TYPE
{
    NORMAL,
    GIFT,
    IMPORTANT,
    FORCESET,           // its present doesn't add to what the player has, but takes its place
    FORCESET_NO_CONFIRM // the same, never listed
};
ENUM_NAMES(EMAIL_TYPE, NORMAL, GIFT, IMPORTANT, FORCESET, FORCESET_NO_CONFIRM)

// How far a letter puts the player.
struct MapData
{
    int id = 0;
    int level = 0;
};
FIELDS(MapData, id, level)

// A letter of the game server.
struct EmailData
{
    int id = 0;
    std::string title, content, sent_by;
    std::string time_send;   // as it is shown
    std::string expire_time; // UTC; empty: it stays
    int email_type = 0;      // see EMAIL_TYPE; the server may know others
    int is_read = 0;
    std::string gift; // JSON: a list of rewards or, where it takes the place, {"reward": […], "map": […]}
    int isClaim = 0;

    EMAIL_TYPE Type() const { return static_cast<EMAIL_TYPE>(email_type); }
    bool ForcesValues() const { return Type() == EMAIL_TYPE::FORCESET || Type() == EMAIL_TYPE::FORCESET_NO_CONFIRM; }
    bool IsListed() const;

    // Without what has no quantity. Empty, too, where the gift can't be read.
    std::vector<GameRewardItem> ParseRewards() const;
    std::vector<MapData> ParseResDatas() const;

    // Seconds until it is gone, below 0 afterwards; empty for one that stays.
    std::optional<double> Remaining() const;
};
FIELDS(EmailData, id, title, content, sent_by, time_send, expire_time, email_type, is_read, gift, isClaim)
