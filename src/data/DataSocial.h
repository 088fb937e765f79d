#pragma once

#include "data/DataKey.h"
#include "data/ModuleValue.h"

// The player's team and account at the social network.
class DataSocial final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::Social; }

    const ModuleInt TeamID{this, "TeamID"}; // 0: in no team
    const ModuleInt LogoTeamID{this, "LogoTeamID"};
    const ModuleText teamName{this, "teamName"};

    const ModuleInt RewardLoginFB{this, "RewardLoginFB"}; // 1 once the reward for the first login was given
    const ModuleInt LoginOffered{this, "LoginOffered"};   // 1 once the map has offered an account
    const ModuleText fbId{this, "fbId"};
    const ModuleText fbAvatarUrl{this, "fbAvatarUrl"};
    const ModuleText fbName{this, "fbName"};

    // The access token opens the player's account: it is enciphered wherever it is kept on the device.
    std::string fbToken();
    void fbToken(std::string_view token);

    std::string StringValuesToJson() override; // for the export, which carries the plain token
    void LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts) override;
};
