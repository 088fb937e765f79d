#pragma once

#include "social/MessageData.h"
#include "social/PlayerPicture.h"
#include "ui/Button.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// A line of the chat on the screen. Each kind has its template, whose name tells what it is.
class MessageItemBase : public Component
{
public:
    Ref<PlayerPicture> picture; // of who says it; the player's own lines have none
    Ref<Label> txtName;

    MessageData data;

    void Init(const MessageData& message);
    bool IsExpiredMsg() const;

protected:
    virtual void UpdateUi() {}
};
FIELDS(MessageItemBase, picture, txtName)

// A text. The line grows with it.
class ItemChat final : public MessageItemBase
{
public:
    Ref<Label> txtMsg, txtTime;
    float around = 0; // pixels above and below the text

private:
    void UpdateUi() override;
};
FIELDS(ItemChat, txtMsg, txtTime, around)

class ItemMsgSticker final : public MessageItemBase
{
public:
    Ref<Image> imgSticker;

private:
    void UpdateUi() override;
};
FIELDS(ItemMsgSticker, imgSticker)

// Somebody asks for hearts or for a booster.
class ItemMsgRequest final : public MessageItemBase
{
public:
    Ref<ProgressBar> helpProgress;
    Ref<Label> txtHelpers; // "1/3"
    Ref<Button> btnHelp;

    void OnCreate() override;

private:
    void UpdateUi() override;
    bool CanHelp() const;
    void Help();
};
FIELDS(ItemMsgRequest, helpProgress, txtHelpers, btnHelp)

// Who came, who went, who did something good.
class ItemMsgJoinTeam final : public MessageItemBase
{
public:
    Ref<Label> txtMsg;

private:
    void UpdateUi() override;
};
FIELDS(ItemMsgJoinTeam, txtMsg)

// Somebody would like to join; the leader decides.
class ItemMsgAcceptTeam final : public MessageItemBase
{
public:
    Ref<Label> txtMsg;
    Ref<Button> btnYes, btnNo;

    void OnCreate() override;

private:
    void UpdateUi() override;
    void Answer(bool isWelcome) const;
};
FIELDS(ItemMsgAcceptTeam, txtMsg, btnYes, btnNo)
