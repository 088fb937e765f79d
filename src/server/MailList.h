#pragma once

#include "server/EmailDetail.h"
#include "server/EmailItem.h"

// The player's letters side by side with the one that is open. Stands in the mailbox and on the settings' tab:
//
//     <MailList target="#target" ItemMail="mail/item" letter="#letter"/>
class MailList final : public Component
{
public:
    Ref<GameObject> target; // of the rows
    TemplateName ItemMail;
    Ref<EmailDetail> letter;

    void RefreshData(); // shows MailBox::datas, the first one open

private:
    void Select(const Ref<EmailItem>& row);

    std::vector<Ref<EmailItem>> rows;
};
FIELDS(MailList, target, ItemMail, letter)
