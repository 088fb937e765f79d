#include "minigames/ItemPullPin.h"

#include "data/DataManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nExtension.h"
#include "hospital/GameData.h"
#include "levelflow/ItemReward.h"
#include "minigames/SelectMiniGameController.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "services/ByteBrewTracking.h"

namespace
{
constexpr Color kLockedOutline{0x75 / 255.0f, 0x63 / 255.0f, 0xAC / 255.0f};
constexpr Color kOutline{0x10 / 255.0f, 0x32 / 255.0f, 0x9D / 255.0f};

MiniGameTab TabOf(const ItemGamePullPin& row)
{
    return row.ModePin == 0 ? MiniGameTab::ASMR : MiniGameTab::PullPin;
}

bool IsWon(int level)
{
    return SelectMiniGameController::HasKey(DataKey::CommonKey::LevelMiniGame + std::to_string(level));
}

// Whether the level before this one of the same kind is still to be won.
bool WaitsForAnother(const ItemGamePullPin& row)
{
    for (const auto& card : SelectMiniGameController::Instance->Page(TabOf(row)).cards)
        if (const auto other = card->Get<ItemPullPin>(); other && other->countItem == row.LevelMode - 1)
            return !other->isCompleted;
    return false;
}
}

void ItemPullPin::SetData(const ItemGamePullPin& row)
{
    countItem = row.LevelMode;
    idLevel = row.Level;
    isCompleted = IsWon(row.Level);
    txtLevel->Term("Level", {{"0", std::to_string(row.LevelMode)}});
    iconLevel->Sprite({(row.ModePin == 0 ? "IconLevelMinigame/ASMR/" : "IconLevelMinigame/PullPin/") +
                       std::to_string(row.LevelMode)});
    ShowRewards(row);
    const bool isLocked = GameData::OnGetLevel() < row.LevelUnlock;
    Lettering look = txtLevel->Look();
    look.outlineColor = isLocked ? kLockedOutline : kOutline;
    txtLevel->Look(look);
    imgLock->Active(isLocked);
    txtUnlock->Object()->Active(isLocked);
    if (isLocked)
        ShowLocked(row.LevelUnlock);
    else
        ShowOpen(row);
}

void ItemPullPin::ShowRewards(const ItemGamePullPin& row)
{
    groupReward->DestroyChildren();
    for (const GameRewardItem& item : row.Rewards)
    {
        if (item.type != REWARD_TYPE::COIN && item.type != REWARD_TYPE::GEM)
            continue;
        const auto shown = Templates::Create(itemReward.name, groupReward)->Get<ItemReward>();
        shown->imgBoost->Sprite(GameUtils::GetRewardIcon(item.type, REWARD_SIZE::SMALL));
        shown->SetTextReward(item.type, item.quantity);
        if (item.type == REWARD_TYPE::GEM)
            shown->Object()->ToFirst();
    }
}

std::string ItemPullPin::HospitalOf(int level)
{
    constexpr int kHospitals = 6;
    for (int hospital = 1; hospital <= kHospitals; ++hospital)
        if (GameSetting::TotalLevelHos(hospital) >= level)
            return I18nExtension::GetTextI18n("MapNavigation/Hospital_name" + std::to_string(hospital));
    return {};
}

void ItemPullPin::ShowLocked(int levelUnlock)
{
    btnPlay->Object()->Active(false);
    txtUnlock->Term("MiniGame/UnlockAt", {{"0", HospitalOf(levelUnlock)}, {"1", std::to_string(levelUnlock)}});
}

void ItemPullPin::ShowOpen(const ItemGamePullPin& row)
{
    btnPlay->AddListener(Bound(this, &ItemPullPin::Play));
    objtick->Active(isCompleted);
    reward->Active(!isCompleted);
    if (isCompleted)
    {
        txtbtn->Term("Completed");
        btnPlay->Get<Image>()->Sprite(again);
        return;
    }
    SelectMiniGameController::Instance->Offer(TabOf(row), Object(), row.LevelMode);
    if (WaitsForAnother(row))
    {
        btnPlay->Object()->Active(false);
        txtcontent->Active(true);
    }
}

void ItemPullPin::Play()
{
    ConnectDB::LoadInfoMiniGamePullPin(idLevel);
    GameSetting::isCompleted = isCompleted;
    if (isCompleted)
        std::ranges::fill(GameSetting::RewardNum, 0);
    UIController::InitMiniGameLevel();
    ByteBrewTracking::CustomEventTracking("PlayMiniGame", {{"Level", std::to_string(GameSetting::Num_Levels)},
                                                           {"LevelMinigame", std::to_string(idLevel)}});
    SelectMiniGameController::Instance->OnClickBtnClose();
}
