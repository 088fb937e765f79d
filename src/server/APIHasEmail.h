#pragma once

#include "server/APIBase.h"
#include "server/APIResultBase.h"

// Asks whether there is mail.
struct APIHasEmail final : APIBase
{
    APIHasEmail() : APIBase("email_user_check_has_mail", Sender::Player) {}
};

struct APIHasMailResult final : APIResultBase
{
    int mailCount = 0;

    void ReadData() override { Read("has_email", mailCount); }
};
