#include "HomeVisit.h"

#include "core/World.h"
#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "hospital/ConstructionItemController.h"
#include "hospital/UpgradeCard.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

bool HomeVisit::ActOnce()
{
    return TakePresent() || Improve() || Build() || FollowDot();
}

// He believes what stands on a button, and that a grey one isn't for him.
bool HomeVisit::TakePresent()
{
    for (const auto& button : World::FindAll<Button>())
    {
        const auto face = button->Get<Image>();
        const auto words = button->Object()->GetBelow<Label>();
        if (button->Reacts() && words && words->Text() == "Claim" && !(face && face->sprite.name.ends_with("grey")) &&
            Tap(*button->Object()))
            return true;
    }
    return false;
}

bool HomeVisit::Improve()
{
    const int coins = DataManager::GetDataWorldmap(GameSetting::IDWorldMap).CurrentCoin();
    for (const auto& card : World::FindAll<UpgradeCard>())
        if (card->imgRecommend->ActiveInTree() && card->btnUpgrade->Object()->ActiveInTree() &&
            std::atoi(card->txtPrice->Text().c_str()) <= coins && Tap(*card->btnUpgrade->Object()))
            return true;
    return false;
}

bool HomeVisit::Build()
{
    for (const auto& item : World::FindAll<ConstructionItemController>())
        if (item->groupStar->Object()->ActiveInTree() &&
            item->groupStar->Get<Image>()->sprite.name == item->sprCardShow.name && Tap(*item->btnChoose->Object()))
            return true;
    return false;
}

bool HomeVisit::FollowDot()
{
    for (const auto& dot : World::FindAll<Image>())
        if (dot->sprite.name == "ui/notice" && dot->Object()->Parent() && dot->Object()->Parent()->Get<Button>())
        {
            const std::string path = dot->Object()->Parent()->Path();
            if (taps[path] == 0 && Tap(*dot->Object()->Parent()))
                return true;
        }
    return false;
}

bool HomeVisit::Tap(const GameObject& object)
{
    constexpr int kEnough = 12; // of the same; rows of a list share their names
    if (!game->CanTap(object) || ++taps[object.Path()] > kEnough)
        return false;
    game->Tap(object);
    return true;
}
