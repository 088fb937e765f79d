#pragma once

#include "popups/WARNING_TYPE.h"
#include "social/MessageData.h"
#include "social/PausingButton.h"
#include "ui/ListView.h"
#include "ui/TextInput.h"

// What the team says: texts, stickers, wishes for help, who comes and who goes.
class ChatController final : public Component
{
public:
    static inline Ref<ChatController> instance; // while it is shown

    Ref<ListView> scrollMsg;
    Ref<TextInput> inputChat;
    Ref<Button> btnSticker;
    Ref<PausingButton> btnChat, btnAskHeart, btnAskBoost;
    Ref<GameObject> objConnecting; // seen until the team can hear the player

    std::vector<MessageData> messageDatas; // the oldest first

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;
    void OnDestroy() override;

    void OnKeyBoardSubmit(const std::string& text);

private:
    void AskForAll();
    void Refuse(WARNING_TYPE why);
    void Await(const std::string& text);
    void TakeBack();
    std::ptrdiff_t TimesSaid(const std::string& text) const;
    void FilterWhileWriting();
    void Ask(void (*send)());

    void OnGetCurrentMsgEvent(const std::vector<MessageData>& messages);
    void OnNewMsgRecieveEvent(const MessageData& message);
    void OnTeamHasRemoveEvent(const std::vector<int>& requests);
    void OnAcceptItemResult(const MessageData& message);
    void OnGetRequestTimeEvent(DateTime boost, DateTime heart, DateTime server);

    void ShowLines();
    Ref<GameObject> MakeRow(int index);

    float elapsedFilterTime = 0;
    std::string unheard;           // what the player has said, until it comes back from the team
    std::ptrdiff_t saidBefore = 0; // how often the same stood there already
};
FIELDS(ChatController, scrollMsg, inputChat, btnSticker, btnChat, btnAskHeart, btnAskBoost, objConnecting)
