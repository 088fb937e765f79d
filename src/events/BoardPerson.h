#pragma once

#include "events/EventBoard.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Who somebody in a board is: position, name and, by the PlayerPicture on the same object, picture.
class BoardPerson final : public Component
{
public:
    Ref<Image> imgBg, imgRank;
    Ref<Label> txtUserName, txtRank;
    SpriteName sprBgme, sprBgGuest;   // behind the player, and behind everybody else
    std::vector<SpriteName> sprRanks; // medals
    std::string you = "EventRacing/You";

    void Show(const DataItemLeaderBoard& person, int rank);
};
FIELDS(BoardPerson, imgBg, imgRank, txtUserName, txtRank, sprBgme, sprBgGuest, sprRanks, you)
