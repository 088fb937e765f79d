#pragma once

#include "foundation/GameRewardItem.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Label.h"

// Shows what a won mini-game pays, in stages, and lets coins and gems fly to the top bar once they are claimed. The
// player has them already.
class WonRewards final : public Component
{
public:
    std::vector<Ref<GameObject>> Groupobj; // the stages, one after the other
    std::vector<Ref<ClipPlayer>> closing;  // what goes first when the rewards are claimed
    Ref<Label> txtCoin, txtGem;

    void Show(int coins, int gems);
    // `end` runs a second after the first arrival or, where there is nothing to fly, a second from now.
    void Claim(std::function<void()> end);

private:
    Routine Reveal();
    Routine Fly();
    void FlyOne(REWARD_TYPE type, const Ref<Label>& from, int amount);
    void Landed();

    int coin = 0, gem = 0;
    std::function<void()> end;
    bool isClaimed = false;
};
FIELDS(WonRewards, Groupobj, closing, txtCoin, txtGem)
