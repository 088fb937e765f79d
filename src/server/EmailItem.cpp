/*
 * Fills a row of the letter list from its data and switches its look when the letter is opened or
 * left.
 */
#include "server/EmailItem.h"

namespace
{
SpriteName GetEmailSprite(EMAIL_TYPE type)
{
    switch (type)
    {
    case EMAIL_TYPE::GIFT:
        return "ui/gift";
    case EMAIL_TYPE::IMPORTANT:
        return "icons/megaphone";
    case EMAIL_TYPE::FORCESET:
        return "ui/upgrade";
    default:
        return "ui/mail";
    }
}
}

void EmailItem::UpdateUI(const EmailData& mail)
{
    id = mail.id;
    txtSender->Text(mail.sent_by);
    txtMsg->Text(mail.title);
    txtTime->Text(mail.time_send);
    imgEmail->Sprite(GetEmailSprite(mail.Type()));
    imgRead->Active(mail.is_read != 1);
}

void EmailItem::Choose(bool isChosen)
{
    objArrow->Active(isChosen);
    btnChoose->Interactable(!isChosen);
    // The mark goes at once, without waiting for the server, and leaving the letter doesn't bring
    // it back.
    if (isChosen)
        imgRead->Active(false);
}
