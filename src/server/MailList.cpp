#include "server/MailList.h"

#include "foundation/AudioManager.h"
#include "scene/Templates.h"
#include "server/MailBox.h"

void MailList::RefreshData()
{
    target->DestroyChildren();
    rows.clear();
    for (const EmailData& mail : MailBox::datas)
    {
        const auto row = Templates::Create(ItemMail.name, target)->Get<EmailItem>();
        row->UpdateUI(mail);
        row->btnChoose->AddListener(
            [this, row]
            {
                AudioManager::PlaySoundClickBtn();
                Select(row);
            });
        rows.push_back(row);
    }
    if (rows.empty())
        letter->ShowNoMail();
    else
        Select(rows.front());
}

void MailList::Select(const Ref<EmailItem>& chosen)
{
    for (const auto& row : rows)
        row->Choose(row == chosen);
    const auto mail = std::ranges::find(MailBox::datas, chosen->Id(), &EmailData::id);
    if (mail == MailBox::datas.end())
        return;
    letter->ShowMailDetail(*mail);
    if (mail->is_read != 1)
        MailBox::Read(mail->id);
}
