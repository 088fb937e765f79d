#include "server/APIBase.h"

#include "data/DataLoginUtils.h"

APIBase::APIBase(std::string protocol, Sender sender) : name(std::move(protocol))
{
    if (sender != Sender::Nobody)
        AddField("user_id", DataLoginUtils::SyncUserId());
    if (sender != Sender::Player)
        return;
    AddField("username", DataLoginUtils::SyncUserName());
    AddField("login_type", static_cast<int>(DataLoginUtils::SyncLoginType()));
}
