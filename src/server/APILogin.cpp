#include "server/APILogin.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/DataSocial.h"

APILoginByDevice::APILoginByDevice() : APIBase("user_login_by_device_id")
{
    AddField("username", DataLoginUtils::GetDeviceID());
    AddField("user_id", DataLoginUtils::SyncUserId());
    AddField("client_info", DataLoginUtils::ClientDataToJson());
    AddField("device_id", DataLoginUtils::GetDeviceID());
}

APILoginByFacebook::APILoginByFacebook() : APIBase("user_login_by_cloud_username")
{
    DataSocial& social = DataManager::m_DataSocial();
    AddField("login_type", static_cast<int>(LoginType::Account));
    AddField("username", social.fbId());
    AddField("fullname", social.fbName());
    AddField("token", social.fbToken());
    AddField("avatar_url", social.fbAvatarUrl());
    AddField("user_id", DataLoginUtils::SyncUserId());
    AddField("client_info", DataLoginUtils::ClientDataToJson());
    AddField("basic_info", DataLoginUtils::BasicDataToJson());
}

void APILoginResult::ReadData()
{
    Read("user_id", userId);
    Read("fullname", fullName);
    Read("all_data", save.all_data);
    Read("need_pull", needPull);
    Read("need_force_push", needForcePush);
    Read("show_choice_popup", showChoicePopup);
    Read("need_create_new_device", needCreateNewDeviceId);
    Read("is_first_login_cloud", firstLoginCloud);
    Read("relogin_cloud_as_new", reloginAsNew);
    Read("is_deleted", isDeleted);
    Read("avatar_url", avatar_url);
    Read("ref_code", ref_code);
    Read("start_version", start_version);
    Read("server_time", serverTime);
    Read("TestButton", testbutton);
    save.answer = data;
}
