/*
 * Decides when the offer to connect an account is due, shows what it earns, and pays that once.
 * CanAutoShow also records that the offer was made, so a caller that gets true should show the
 * popup. A press on the login button hands over to ServerLogin, while RewardFB pays and closes.
 * Rewards feeds the display as well as the payment, so both have the same amounts.
 */
#include "server/LoginFBController.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameUtils.h"
#include "foundation/TableLevelUnlockFeature.h"
#include "foundation/TableRewardConfig.h"
#include "popups/ItemReward.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "scene/Templates.h"
#include "server/APIServerManager.h"
#include "server/ServerLogin.h"
#include "store/IAPRewardController.h"

std::vector<GameRewardItem> LoginFBController::Rewards()
{
    const ConfigRewardData& thanks = GameConfigManager::Instance->tableRewardConfig.FaceBook.at(0);
    return {{REWARD_TYPE::GEM, thanks.Gem}, {REWARD_TYPE::COIN, thanks.Coin}};
}

bool LoginFBController::CanAutoShow()
{
    if (!APIServerManager::IsOn() || DataLoginUtils::SyncLoginType() != LoginType::Device)
        return false;
    const TableLevelUnlockFeature& levels = GameConfigManager::Instance->tableLevelUnlockFeature;
    const DataSocial& social = DataManager::m_DataSocial();
    // Due the first time, then again once enough levels are won: with Num_Level_show_Fb at 10, a
    // count of 9 waits and 10 shows it.
    const bool isDue =
        social.LoginOffered() == 0 || APIServerManager::CountLevelShowFaceBook() >= levels.Num_Level_show_Fb;
    // Nothing has been written up to here, so an offer held back by the level stays due.
    if (GameData::OnGetLevel() < levels.Level_unlock_Facebook || !isDue)
        return false;
    social.LoginOffered(1);
    APIServerManager::CountLevelShowFaceBook(0);
    return true;
}

void LoginFBController::OnCreate()
{
    PopWindowsBase::OnCreate();
    parentReward->DestroyChildren();
    for (const GameRewardItem& reward : Rewards())
    {
        const auto item = Templates::Create(itemReward.name, parentReward)->Get<ItemReward>();
        item->typeBoost = reward.type;
        item->SetNumberBoost(std::to_string(reward.quantity));
    }
}

void LoginFBController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnLater, &LoginFBController::OnClickBtnClose);
    On(btnLogin, &LoginFBController::OnClickBtnLogin);
}

void LoginFBController::OnClickBtnLogin()
{
    AudioManager::PlaySoundClickBtn();
    if (GameUtils::CheckHasInternet())
        ServerLogin::Instance->LoginByFacebook();
    else
        UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
}

void LoginFBController::RewardFB()
{
    constexpr const char* kReason = "Reward_LoginFaceBook";
    const DataSocial& social = DataManager::m_DataSocial();
    if (social.RewardLoginFB() == 0)
    {
        // A later call finds this mark, gives nothing and just closes the popup.
        social.RewardLoginFB(1);
        GameUtils::SaveListGameRewardItem(Rewards(), kReason, TYPE_ECONOMY::EARN, kReason, false);
        IAPRewardController::Open(Rewards());
    }
    OnHide(true);
}
