/*
 * Fills a card of the hub in two steps: Show sets number, picture and rewards, then ShowLocked,
 * ShowWon or ShowOpen puts the state on top. These three don't fully undo each other, so a card
 * that changes its state is better made anew.
 */
#include "minigames/MiniGameCard.h"

#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/Hospitals.h"
#include "foundation/I18nExtension.h"
#include "popups/ItemReward.h"
#include "scene/Templates.h"

namespace
{
// The float divisor matters: 0x75 / 255.0f is about 0.46, while whole numbers would give 0.
constexpr Color kLockedOutline{0x75 / 255.0f, 0x63 / 255.0f, 0xAC / 255.0f};
constexpr Color kOutline{0x10 / 255.0f, 0x32 / 255.0f, 0x9D / 255.0f};
}

void MiniGameCard::Show(int level, const SpriteName& picture, const std::vector<GameRewardItem>& rewards)
{
    txtLevel->Term("Level", {{"0", std::to_string(level)}});
    // The look is read whole, changed in one field and written back, which keeps the rest of the
    // lettering.
    Lettering look = txtLevel->Look();
    look.outlineColor = kOutline;
    txtLevel->Look(look);
    iconLevel->Sprite(picture);
    ShowRewards(rewards);
}

void MiniGameCard::ShowRewards(const std::vector<GameRewardItem>& rewards)
{
    groupReward->DestroyChildren();
    for (const GameRewardItem& item : rewards)
    {
        // Rewards of other kinds don't appear on the card.
        if (item.type != REWARD_TYPE::COIN && item.type != REWARD_TYPE::GEM)
            continue;
        const auto shown = Templates::Create(itemReward.name, groupReward)->Get<ItemReward>();
        shown->imgBoost->Sprite(GameUtils::GetRewardIcon(item.type, REWARD_SIZE::SMALL));
        shown->SetTextReward(item.type, item.quantity);
        // Gems go to the front whatever the order of the list.
        if (item.type == REWARD_TYPE::GEM)
            shown->Object()->ToFirst();
    }
}

std::string MiniGameCard::HospitalOf(int level)
{
    // Takes the first hospital whose total reaches the level. If the totals ended with 10 and 25,
    // level 12 would give the second of them and level 30 an empty name.
    for (int hospital = 1; hospital <= Hospitals::kLast; ++hospital)
        if (GameSetting::TotalLevelHos(hospital) >= level)
            return I18nExtension::GetTextI18n("MapNavigation/Hospital_name" + std::to_string(hospital));
    return {};
}

void MiniGameCard::ShowLocked(int levelUnlock)
{
    Lettering look = txtLevel->Look();
    look.outlineColor = kLockedOutline;
    txtLevel->Look(look);
    imgLock->Active(true);
    txtUnlock->Object()->Active(true);
    btnPlay->Object()->Active(false);
    if (const std::string hospital = HospitalOf(levelUnlock); !hospital.empty())
        txtUnlock->Term("MiniGame/UnlockAt", {{"0", hospital}, {"1", std::to_string(levelUnlock)}});
    else
        txtUnlock->Term("MapNavigation/Commingsoon");
}

void MiniGameCard::ShowWon()
{
    objtick->Active(true);
    reward->Active(false);
    txtbtn->Term("Completed");
    btnPlay->Get<Image>()->Sprite(again);
}

void MiniGameCard::ShowOpen(bool waitsForAnother)
{
    btnPlay->Object()->Active(!waitsForAnother);
    txtcontent->Active(waitsForAnother);
}
