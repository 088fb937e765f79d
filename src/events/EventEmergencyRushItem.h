#pragma once

#include "events/BoardPerson.h"
#include "events/EventEmergencyRushManager.h"
#include "ui/Button.h"

// Somebody's place in one of the rush's two lists.
class EventEmergencyRushItem final : public Component
{
public:
    Ref<BoardPerson> person;
    Ref<Label> txtScore;
    Ref<Button> btnChestRanking;
    Ref<GameObject> objCheck;
    std::vector<SpriteName> sprChests; // by group of positions

    void OnCreate() override;

    void Init(RushBoard shown, int index);

private:
    void OnClickBtnChestRanking();

    RushBoard board = RushBoard::Best;
    int rank = 0;
};
FIELDS(EventEmergencyRushItem, person, txtScore, btnChestRanking, objCheck, sprChests)
