#pragma once

#include "core/Fields.h"
#include "server/APIResultBase.h"

// Somebody's place in a live event.
struct DataItemLeaderBoard
{
    int user_id = 0, score = 0;
    std::string fullname;
    int avatar_id = 0, avatar_frame = 0;
    std::string avatar_url = {}; // the picture, for avatar 999

    bool IsPlayer() const;
};
FIELDS(DataItemLeaderBoard, user_id, score, fullname, avatar_id, avatar_frame, avatar_url)

// A list of them, as it was last fetched. Positions are those in the list.
class EventBoard
{
public:
    using Rows = std::vector<DataItemLeaderBoard>;

    static void Sort(Rows& rows);      // highest score first; equal ones keep the server's order
    static int Rank(const Rows& rows); // the player's, from 1; 0 without a place
    // The server may not know the latest runs yet.
    static void SetOwnScore(Rows& rows, int score);
};

// The answer to a request for one.
struct APIGetLeaderBoardResult final : APIResultBase
{
    EventBoard::Rows ListItemLeaderboards;

    void ReadData() override { ReadRows(ListItemLeaderboards); }
};
