#pragma once

#include "core/Fields.h"

// Whom a team takes in.
enum class TeamType
{
    Open,     // everybody who has the level
    OnRequest // whom the leader lets in
};

// A team as the server describes it.
struct TeamData
{
    static constexpr int kMostMembers = 50, kLogos = 50;

    int id = 0;
    std::string name = {};
    int avatar_id = 1; // its logo
    int type = 0;      // see TeamType; the server may know others
    std::string description = {};
    int member = 0; // how many there are
    int score = 0;  // all their points
    int owner_id = 0;
    int join_status = -1; // 0: the player who asked is a member
    int require_star = 0; // the level from which one can join
    int idArea = 0;       // see Area
    int rank = 0;         // among all teams, where that was asked

    bool IsMine() const { return id != 0 && join_status == 0; }
    bool IsLedByMe() const;
    SpriteName Logo() const { return LogoSprite(avatar_id); }
    std::string TypeTerm() const { return TypeTerm(type); }
    std::string MemberText() const; // "12/50"

    static SpriteName LogoSprite(int logo); // the first one for a number that no logo has
    static std::string TypeTerm(int type) { return type == 0 ? "Social/Type1" : "Social/Type2"; }
};
FIELDS(TeamData, id, name, avatar_id, type, description, member, score, owner_id, join_status, require_star, idArea,
       rank)
