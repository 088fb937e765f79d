#pragma once

#include "core/Tween.h"
#include "events/BoardPerson.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameRewardItem.h"
#include "ui/Button.h"

// Somebody's lane in the race. The player's own one also holds the next chest on the way.
class EventRacingItemController final : public Component
{
public:
    Ref<BoardPerson> person;
    Ref<GameObject> imgItem; // drives along the lane
    Ref<Image> picture;      // of it
    Ref<Label> txtScore;
    Ref<GameObject> goFinishReward, objCheck;
    Ref<Button> btnChestRanking, btnChestMilestones;
    std::vector<SpriteName> sprChests, sprItem;
    float laneBegins = 60, laneEnds = 182; // where imgItem can stand

    void OnEnable() override;
    void OnDisable() override;

    void Init(int index);
    void MovePlane(); // the player's score counts up

private:
    void OnScore(EventName event, const EventData& data);
    void SetUIMyself();
    void ShowChest();
    void ShowScore(float value);
    void OnClickBtnChestRanking();
    void OnClickBtnChestMilestones();

    DataItemLeaderBoard currentData;
    int rank = 0;
    Tween count, hop;
};
FIELDS(EventRacingItemController, person, imgItem, picture, txtScore, goFinishReward, objCheck, btnChestRanking,
       btnChestMilestones, sprChests, sprItem, laneBegins, laneEnds)
