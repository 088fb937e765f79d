/*
 * Picks the next tap of somebody who is between two levels. ActOnce tries one kind of errand after
 * another and stops at the first that taps something, so each call taps at most once and looks at
 * the screen anew. The errands share a count of taps for each object's path, which keeps a visit
 * from going round in circles. A new visit starts with a new object and so with empty counts.
 */
#include "HomeVisit.h"

#include "core/World.h"
#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "foundation/REWARD_SIZE.h"
#include "hospital/UiUpgradeGrBtn.h"
#include "hospital/UpgradeCard.h"
#include "map/MapNaviItemController.h"
#include "retention/ConstructionItemController.h"
#include "seasonal/ItemFashionWeek.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

namespace
{
int PriceOn(const UpgradeCard& card)
{
    return std::atoi(card.txtPrice->Text().c_str());
}

// The icon beside the price tells which purse pays: gems, or the coins of the current world map. A
// card whose button is hidden is never affordable.
bool IsAffordable(const UpgradeCard& card)
{
    const bool gems =
        card.imgPriceIcon->sprite.name == GameUtils::GetRewardIcon(REWARD_TYPE::GEM, REWARD_SIZE::SMALL).name;
    const int purse = gems ? DataManager::m_DataCurrency().CurrentGem()
                           : DataManager::GetDataWorldmap(GameSetting::IDWorldMap).CurrentCoin();
    return card.btnUpgrade->Object()->ActiveInTree() && PriceOn(card) <= purse;
}
}

bool HomeVisit::ActOnce()
{
    // The order is his priority: presents come before purchases, as they may fill the purse, and
    // mere looking round comes last.
    return TakePresent() || MoveOn() || Improve() || Build() || FollowDot() || TurnPage();
}

// He believes what stands on a button, and that a grey one isn't for him.
bool HomeVisit::TakePresent()
{
    const std::string claim = I18nManager::GetTextI18n("Claim");
    for (const auto& button : World::FindAll<Button>())
    {
        const auto face = button->Get<Image>();
        const auto words = button->Object()->GetBelow<Label>();
        if (button->Reacts() && words && words->Text() == claim && !(face && face->sprite.name.ends_with("grey")) &&
            Tap(*button->Object()))
            return true;
    }
    for (const auto& present : World::FindAll<ItemFashionWeek>()) // whose word lies beside its button
        if (present->goClaim->ActiveInTree() && Tap(*present->btnClaim->Object()))
            return true;
    return false;
}

// On to the hospital whose levels are still to be played, where the list of hospitals is open.
bool HomeVisit::MoveOn()
{
    for (const auto& place : World::FindAll<MapNaviItemController>())
        if (place->ID() != GameSetting::IDHospital())
            for (const auto& button : {place->btnPlay, place->btnDownload})
                if (button->Object()->ActiveInTree() && Tap(*button->Object()))
                    return true;
    return false;
}

// What is recommended comes first, then the cheapest. Where it can't be seen, a tab leads there.
bool HomeVisit::Improve()
{
    std::vector<Ref<UpgradeCard>> cards = World::FindAll<UpgradeCard>();
    // What he can't pay for goes first, so that below an empty list means there is nothing to buy
    // and no reason to change tabs.
    std::erase_if(cards, [](const auto& card) { return !IsAffordable(*card); });
    // False sorts before true, so a recommended card for 300 comes before another for 100; among
    // equals the order found stays.
    std::ranges::stable_sort(
        cards, {}, [](const auto& card) { return std::pair(!card->imgRecommend->ActiveInTree(), PriceOn(*card)); });
    for (const auto& card : cards)
        if (Tap(*card->btnUpgrade->Object()))
            return true;
    // Reached when something is affordable but no such card can be tapped. Each tab is tried once
    // a visit.
    if (const auto tabs = FindFirst<UiUpgradeGrBtn>(); tabs && !cards.empty())
        for (const auto& tab : tabs->_Btn)
            if (taps[tab->Object()->Path()] == 0 && Tap(*tab->Object()))
                return true;
    return false;
}

bool HomeVisit::Build()
{
    // An item can be chosen when its star group is shown with the very picture the item keeps for
    // its card.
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
            // One tap for each path: a dot that stays lit after the tap would otherwise hold him
            // here and keep him from the tabs.
            const std::string path = dot->Object()->Parent()->Path();
            if (taps[path] == 0 && Tap(*dot->Object()->Parent()))
                return true;
        }
    return false;
}

// He looks at each once: the season's tasks, say, begin only then.
bool HomeVisit::TurnPage()
{
    for (const auto& tab : World::FindAll<Button>())
        if (const auto face = tab->Get<Image>(); face && face->sprite.name == "ui/tab")
            if (taps[tab->Object()->Path()] == 0 && Tap(*tab->Object()))
                return true;
    return false;
}

bool HomeVisit::Tap(const GameObject& object)
{
    constexpr int kEnough = 12; // of the same; rows of a list share their names
    // What can't be tapped now isn't counted and may be tried later. A path is good for 12 taps,
    // the 13th is refused, and all rows with the same path use up one count.
    if (!game->CanTap(object) || ++taps[object.Path()] > kEnough)
        return false;
    game->Tap(object);
    return true;
}
