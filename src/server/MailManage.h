#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "server/MailList.h"

// The mailbox.
class MailManage final : public Single<MailManage, PopWindowsBase>
{
public:
    static constexpr NamePopups namePopup = NamePopups::UIMailbox;

    Ref<MailList> list;

    static void GetListMail(); // fetches the letters, and opens it if there are any

    void UpdateUI() override;
};
FIELDS(MailManage, list)
