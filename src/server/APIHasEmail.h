#pragma once

#include "core/Fields.h"
#include "server/APIBase.h"

// Asks the game server for unread mail.
class APIHasEmail final : public APIBase
{
public:
    std::string protocol() const override { return "email_user_check_has_mail"; }
};

struct APIHasMailResult
{
    int mailCount = 0, has_show_button = 0;
};
FIELDS(APIHasMailResult, mailCount, has_show_button)
