#pragma once

#include "events/EventBoard.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Who somebody in a board is: position, picture and name.
class BoardPerson final : public Component
{
public:
    Ref<Image> imgBg, imgAvatar, imgFrame, imgRank;
    Ref<Label> txtUserName, txtRank;
    SpriteName sprBgme, sprBgGuest;   // behind the player, and behind everybody else
    std::vector<SpriteName> sprRanks; // medals

    void Show(const DataItemLeaderBoard& person, int rank);

private:
    void ShowPicture(const DataItemLeaderBoard& person);

    std::string address; // of the picture that is wanted: rows are used again
};
FIELDS(BoardPerson, imgBg, imgAvatar, imgFrame, imgRank, txtUserName, txtRank, sprBgme, sprBgGuest, sprRanks)
