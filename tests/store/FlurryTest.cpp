// Twenty taps in a second, as children make them, on whatever has a price.
#include "core/Input.h"
#include "core/World.h"
#include "foundation/TYPE_ECONOMY.h"
#include "seasonal/RunningSeason.h"
#include "ui/Button.h"
#include "ui/Decision.h"
#include "ui/Label.h"

namespace
{
class Flurry : public RunningSeason, public testing::WithParamInterface<const char*>
{
protected:
    // The first price that can be paid in the game's own money.
    Ref<GameObject> Price() const
    {
        for (const auto& decision : World::FindAll<Decision>())
            if (const auto object = decision->Object();
                object->Find("both/amount") && object->Find("both/money") && game.CanTap(*object))
                return object;
        return {};
    }
    static int Coins() { return DataManager::GetWorldmapCoin(1); }
};
}

TEST_P(Flurry, BuysOnce)
{
    constexpr int kTaps = 20;
    DataManager::AddWorldmapCoin(1, 5000, "", "", TYPE_ECONOMY::EARN, true);
    Gems(500);
    TestGame::game.open(GetParam());
    Play(3);
    const auto price = Price();
    ASSERT_TRUE(price);
    const int amount = std::atoi(price->Find("both/amount")->Get<Label>()->Text().c_str()), coins = Coins(),
              gems = Gems();
    ASSERT_GT(amount, 0);
    game.Tap(*price);
    for (int i = 1; i < kTaps; ++i)
    {
        Play(1.0 / kTaps - 2 * TestGame::kFrameLength);
        for (const InputKind kind : {InputKind::Down, InputKind::Up})
        {
            Input::Push({.kind = kind, .at = Input::Pointer()});
            Play();
        }
    }
    Play(1);
    EXPECT_EQ(std::max(coins - Coins(), gems - Gems()), amount);
}
INSTANTIATE_TEST_SUITE_P(Shops, Flurry,
                         testing::Values("MapHos1/UIUpgrade", "MapHos1/UIStoreCoins", "MapHos1/UIStoreBoosters",
                                         "MapHos1/UISeasonPass", "MapHos1/UIFashion"));
