#pragma once

#include "server/EmailData.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// A letter in the list.
class EmailItem final : public Component
{
public:
    Ref<Label> txtSender, txtMsg, txtTime;
    Ref<Image> imgEmail;      // of which kind it is
    Ref<GameObject> imgRead;  // shown while it is new
    Ref<GameObject> objArrow; // shown while it is open
    Ref<Button> btnChoose;

    void UpdateUI(const EmailData& mail);
    void Choose(bool isChosen);
    int Id() const { return id; }

private:
    int id = 0;
};
FIELDS(EmailItem, txtSender, txtMsg, txtTime, imgEmail, imgRead, objArrow, btnChoose)
