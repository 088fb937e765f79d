#include "server/APIPushData.h"

#include "data/DataLoginUtils.h"

APIPushData::APIPushData(std::string save, bool isForced) : APIBase("user_sync_data", Sender::Id)
{
    AddField("login_type", static_cast<int>(DataLoginUtils::SyncLoginType()));
    AddField("data_sync", std::move(save));
    AddField("last_time_sync", DataLoginUtils::SyncLastTime());
    AddField("is_force_update", isForced ? 1 : 0);
    AddField("device_id", DataLoginUtils::GetDeviceID());
    if (const int guest = DataLoginUtils::GuestId(); guest != 0)
        AddField("guest_id", guest);
}

void APIPushDataResult::ReadData()
{
    Read("show_choice_popup", showChoicePopup);
    Read("need_relogin", needReLogin);
    Read("last_time_sync", lastTimeSync);
    Read("all_data", save.all_data);
    save.answer = data;
}
