#include "hospital/UpgradeLook.h"
#include "data/GameData.h"
#include "draw/Sprite.h"
#include "popups/RunningGame.h"

class UpgradeLooks : public RunningGame
{
};

TEST_F(UpgradeLooks, ARankThatIsNotDrawnLooksLikeTheOneBefore)
{
    const auto chair = GameObject::Create("chair");
    const auto sprite = chair->Add<Sprite>();
    sprite->Show(SpriteName("devices/chair"));
    const auto look = chair->Add<UpgradeLook>();
    look->upgrade = "RankPatienceItem";
    look->id = 1;

    const struct
    {
        float rank;
        const char* picture;
    } cases[] = {{2, "devices/chair-2"}, {9, "devices/chair-3"}, {1, "devices/chair"}};
    for (const auto& [rank, picture] : cases)
    {
        GameData::SetRankUpgrade("RankPatienceItem11", rank);
        chair->Active(false);
        chair->Active(true);
        EXPECT_EQ(sprite->sprite.name, picture);
    }
}
