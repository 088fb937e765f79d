#pragma once

#include "server/APIBase.h"
#include "server/APIResultBase.h"
#include "server/EmailData.h"

// Asks for the player's letters.
struct APIGetListEmail final : APIBase
{
    APIGetListEmail() : APIBase("email_user_get", Sender::Player) {}
};

struct APIGetListEmailResult final : APIResultBase
{
    std::vector<EmailData> datas;

    void ReadData() override { ReadRows(datas); }
};

// Tells that a letter was read.
struct APIEmailRead final : APIBase
{
    explicit APIEmailRead(int mail) : APIBase("email_user_read", Sender::Player) { AddField("email_id", mail); }
};

// Asks for the present in a letter.
struct APIUserClaimGift final : APIBase
{
    explicit APIUserClaimGift(int mail) : APIBase("email_user_claim_gift", Sender::Player)
    {
        AddField("email_id", mail);
    }
};
