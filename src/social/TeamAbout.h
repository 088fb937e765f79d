#pragma once

#include "popups/TextDot.h"
#include "social/TeamData.h"
#include "ui/Image.h"

// What a team is like: its emblem, name and description, and a few lines about it.
class TeamAbout final : public Component
{
public:
    Ref<Image> imgLogo;
    Ref<Label> nameTeam, txtDecription;
    TextDot txtMember, txtArea, txtType, txtLevel; // how many, points, who may join, from which level

    void Show(const TeamData& team);
};
FIELDS(TeamAbout, imgLogo, nameTeam, txtDecription, txtMember, txtArea, txtType, txtLevel)
