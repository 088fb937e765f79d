/*
 * Shows the team's chat and sends what the player says. Messages come in through events and are
 * kept in messageDatas, and ShowLines turns them into rows that MakeRow builds from a template for
 * their kind. A sent text stays in unheard until it comes back; if it does not, the socket is
 * started again and the next full list decides whether the text returns to the input field. The
 * listeners live from OnCreate to OnDestroy, whereas AskForAll works only while the chat is shown.
 */
#include "social/ChatController.h"

#include "core/Clocks.h"
#include "data/DataLoginUtils.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameUtils.h"
#include "foundation/TimeUtils.h"
#include "popups/UIController.h"
#include "services/MyFirebase.h"
#include "social/GameSocketManager.h"
#include "social/MessageItem.h"
#include "social/SocialDataManager.h"
#include "social/WordFilterManager.h"
#include "text/Utf.h"
#include "ui/Selection.h"

namespace
{
constexpr const char *kAges = "Ages", *kAnswer = "Answer"; // calls by name
constexpr double kPause = 4;                               // seconds between two texts

bool IsLeader()
{
    const auto team = SocialDataManager::Instance->teamData();
    return team && team->IsLedByMe();
}

bool IsForLeader(const MessageData& message)
{
    return message.Kind() == MessageKind::WantsToJoin;
}

// Names the row template: the player's own wish for hearts gives msg_request_live, another's gives
// msg_request_live_guest. News about the team and requests to join look the same for both sides
// and take no ending.
std::string TemplateOf(const MessageData& message)
{
    const std::string side = message.IsMine() ? "" : "_guest";
    switch (message.Kind())
    {
    case MessageKind::AsksHearts:
        return "msg_request_live" + side;
    case MessageKind::AsksBooster:
        return "msg_request_coins" + side;
    case MessageKind::Joined:
    case MessageKind::Good:
        return "msg_green_item";
    case MessageKind::Left:
    case MessageKind::Bad:
        return "msg_red_item";
    case MessageKind::WantsToJoin:
        return "msg_request_join";
    default:
        return (message.IsSticker() ? "msg_sticker_item" : "msg_chat_item") + side;
    }
}

// Needs a team, since its id is read without a check.
void Report(const char* event, const char* who)
{
    MyFirebase::TrackEvent(
        event, {{who, DataLoginUtils::SyncUserId()}, {"team_id", SocialDataManager::Instance->teamData()->id}});
}

// Stickers do not count, as only typed texts are waited for in unheard.
bool IsMyText(const MessageData& message)
{
    return message.IsMine() && message.Kind() == MessageKind::Said && message.sticker_id == 0;
}

// Why the team wouldn't hear the player now. What is said all the same would be lost.
std::optional<WARNING_TYPE> Silence()
{
    if (!GameUtils::CheckHasInternet())
        return WARNING_TYPE::NO_INTERNET;
    if (!GameSocketManager::Instance->IsReady())
        return WARNING_TYPE::WARNING_SOCKET;
    return {};
}

void AskHeart()
{
    GameSocketManager::Instance->SendRequestHearts();
    Report("TeamAskHeart", "user_id_req");
}

void AskBoost()
{
    constexpr int kBooster = 1;
    GameSocketManager::Instance->SendRequestBoost(kBooster);
}
}

void ChatController::OnCreate()
{
    EventManager::onGetChatCurrentMsgEvent += {this, &ChatController::OnGetCurrentMsgEvent};
    EventManager::onNewMsgRecieveEvent += {this, &ChatController::OnNewMsgRecieveEvent};
    EventManager::onTeamHasRemoveEvent += {this, &ChatController::OnTeamHasRemoveEvent};
    EventManager::onAcceptItemResultEvent += {this, &ChatController::OnAcceptItemResult};
    EventManager::onGetRequestTimeEvent += {this, &ChatController::OnGetRequestTimeEvent};
    // A new connection asks for everything again, which also settles a text still in unheard.
    GameSocketManager::onTopicJoined += {this, &ChatController::AskForAll};

    const auto send = [this](const std::string& text) { OnKeyBoardSubmit(text); };
    inputChat->WhenSubmitted(send);
    btnChat->Get<Button>()->AddListener(
        [this]
        {
            AudioManager::PlaySoundClickBtn();
            OnKeyBoardSubmit(inputChat->Text());
        });
    btnSticker->AddListener(
        []
        {
            AudioManager::PlaySoundClickBtn();
            UIController::InitSticker();
        });
    btnAskHeart->Get<Button>()->AddListener([this] { Ask(AskHeart); });
    btnAskBoost->Get<Button>()->AddListener([this] { Ask(AskBoost); });
}

// Has to match OnCreate pair by pair, or an event would reach a chat that is gone.
void ChatController::OnDestroy()
{
    EventManager::onGetChatCurrentMsgEvent -= {this, &ChatController::OnGetCurrentMsgEvent};
    EventManager::onNewMsgRecieveEvent -= {this, &ChatController::OnNewMsgRecieveEvent};
    EventManager::onTeamHasRemoveEvent -= {this, &ChatController::OnTeamHasRemoveEvent};
    EventManager::onAcceptItemResultEvent -= {this, &ChatController::OnAcceptItemResult};
    EventManager::onGetRequestTimeEvent -= {this, &ChatController::OnGetRequestTimeEvent};
    GameSocketManager::onTopicJoined -= {this, &ChatController::AskForAll};
}

void ChatController::OnEnable()
{
    instance = Ref<ChatController>(this);
    WordFilterManager::Init();
    AskForAll();
    constexpr double kOften = 30; // seconds
    Repeat(kAges, kOften, kOften,
           [this]
           {
               if (scrollMsg->IsShown())
                   scrollMsg->Refresh(); // the lines say how old they are
           });
}

void ChatController::OnDisable()
{
    instance = {};
    Cancel(kAges);
}

void ChatController::OnFrame()
{
    // Once there are messages, a lost connection does not bring this sign back.
    objConnecting->Active(messageDatas.empty() && !GameSocketManager::Instance->IsReady());
    FilterWhileWriting();
}

void ChatController::AskForAll()
{
    if (!Object()->ActiveInTree())
        return;
    GameSocketManager::Instance->EmitTeamGetCurrentMsg();
    GameSocketManager::Instance->EmitGetUserRequestTime();
}

// --- what the player says

void ChatController::FilterWhileWriting()
{
    constexpr float FILTER_WORD_TIME_INTERVAL = 1.5f;
    if (!inputChat->Writing())
        elapsedFilterTime = 0;
    else
        elapsedFilterTime += Clocks::FrameTime();
    const std::string& text = inputChat->Text();
    // Waits for a space, so that a half-written word is not replaced under the player's hands, and
    // for 1.5 seconds of writing since the last pass.
    if (elapsedFilterTime < FILTER_WORD_TIME_INTERVAL || !text.ends_with(' '))
        return;
    elapsedFilterTime = 0;
    if (const std::string filtered = WordFilterManager::Replace(text); filtered != text)
        inputChat->Text(filtered);
}

// Each check ends the attempt with the text still in the field; only a sent text clears it. During
// the pause nothing is said, not even a warning.
void ChatController::OnKeyBoardSubmit(const std::string& text)
{
    constexpr std::size_t kTooLong = 300; // UTF-16 units
    if (btnChat->IsResting())
        return;
    const std::string message = WordFilterManager::Replace(text);
    if (const auto silence = Silence())
        return Refuse(*silence);
    // One text at a time may be on its way, as unheard has room for one and an own text that comes
    // back clears it.
    if (!unheard.empty())
        return Refuse(WARNING_TYPE::WARNING_SOCKET);
    if (message.find_first_not_of(' ') == std::string::npos)
        return Refuse(WARNING_TYPE::Chat_Msg_Input);
    // Measured after the filter, which may change the length; 299 units pass, 300 do not.
    if (Utf::Length(message) >= kTooLong)
        return Refuse(WARNING_TYPE::Chat_Msg_Long);
    GameSocketManager::Instance->SendChatMsg(message);
    Report("TeamChat", "user_id");
    Await(message);
    inputChat->Text("");
    inputChat->Select(); // also after a click on the button
}

void ChatController::Refuse(WARNING_TYPE why)
{
    Selection::Clear(); // or Enter would ask for the same again below the warning
    UIController::ShowWarning(why);
}

// A connection that has died looks well for most of a minute. A new one tells what the team has heard.
void ChatController::Await(const std::string& text)
{
    constexpr double kLongest = 8; // seconds
    unheard = text;
    // Counted now, so that an equal text said earlier is not taken for this one.
    saidBefore = TimesSaid(text);
    btnChat->RestUntil(TimeUtils::GetStableServerTime().AddSeconds(kPause));
    // OnNewMsgRecieveEvent cancels this when the text comes back in time.
    Later(kAnswer, kLongest, [] { GameSocketManager::Instance->InitSocket(); });
}

std::ptrdiff_t ChatController::TimesSaid(const std::string& text) const
{
    return std::ranges::count_if(messageDatas,
                                 [&](const MessageData& line) { return IsMyText(line) && line.msg == text; });
}

// What the team never heard stands in the field again, before what was begun since.
void ChatController::TakeBack()
{
    const std::string text = std::exchange(unheard, {}), begun = inputChat->Text();
    // If "hi" stood there once before, two of them in the new list mean it was heard. One means it
    // was not, and with "bye" begun the field then reads "hi bye".
    if (TimesSaid(text) <= saidBefore)
        inputChat->Text(begun.empty() ? text : text + " " + begun);
}

void ChatController::Ask(void (*send)())
{
    AudioManager::PlaySoundClickBtn();
    if (const auto silence = Silence())
        return UIController::ShowWarning(*silence);
    send();
}

void ChatController::OnGetRequestTimeEvent(DateTime boost, DateTime heart, DateTime server)
{
    // The two clocks may differ.
    const DateTime now = TimeUtils::GetStableServerTime();
    // Only the distance between the server's times is used: with boost 20 seconds after server,
    // the button rests 20 seconds from now. A time already past gives 0.
    btnAskBoost->RestUntil(now.AddSeconds(std::max(0.0, boost - server)));
    btnAskHeart->RestUntil(now.AddSeconds(std::max(0.0, heart - server)));
}

// --- what comes

void ChatController::OnGetCurrentMsgEvent(const std::vector<MessageData>& messages)
{
    messageDatas = messages;
    if (!IsLeader())
        std::erase_if(messageDatas, IsForLeader);
    // While kAnswer is pending the text may still be on its way, so the list decides nothing yet.
    // The list must already be in messageDatas, where TakeBack counts.
    if (!unheard.empty() && !IsPending(kAnswer))
        TakeBack();
    ShowLines();
}

void ChatController::OnNewMsgRecieveEvent(const MessageData& message)
{
    if (IsForLeader(message) && !IsLeader())
        return;
    // A message that takes the place of an earlier one with the same request_id keeps that one's
    // row; if none is found, it is added at the end.
    const auto same = std::ranges::find(messageDatas, message.request_id, &MessageData::request_id);
    if (message.TakesPlace() && same != messageDatas.end())
        *same = message;
    else
        messageDatas.push_back(message);
    // Only one text can be waiting, so an own text is taken as its answer. The pause now counts
    // from the arrival: sent at second 0 and back at second 1, it is set to end at 5 instead of 4.
    if (IsMyText(message))
    {
        unheard.clear();
        Cancel(kAnswer);
        btnChat->RestUntil(TimeUtils::GetStableServerTime().AddSeconds(kPause));
    }
    ShowLines();
}

void ChatController::OnTeamHasRemoveEvent(const std::vector<int>& requests)
{
    // Searched anew for each request, because an erase invalidates earlier iterators; an unknown
    // request is passed over.
    for (const int request : requests)
        if (const auto gone = std::ranges::find(messageDatas, request, &MessageData::request_id);
            gone != messageDatas.end())
            messageDatas.erase(gone);
    ShowLines();
}

// Refused help may still be possible; the new count comes by itself.
void ChatController::OnAcceptItemResult(const MessageData& message)
{
    if (message.msg_error == 1 && scrollMsg->IsShown())
        scrollMsg->Refresh();
}

void ChatController::ShowLines()
{
    const int count = static_cast<int>(messageDatas.size());
    // The row maker is handed over once and reads messageDatas when called, so later only the
    // count has to be told.
    if (scrollMsg->IsShown())
        scrollMsg->Count(count);
    else
        scrollMsg->Show(count, [this](int index) { return MakeRow(index); });
    scrollMsg->GoTo(count - 1);
}

Ref<GameObject> ChatController::MakeRow(int index)
{
    // An index outside the list, or a template that yields no row, gives an empty reference.
    if (index < 0 || index >= static_cast<int>(messageDatas.size()))
        return {};
    const MessageData& message = messageDatas[static_cast<std::size_t>(index)];
    const auto row = scrollMsg->Take(TemplateOf(message));
    if (!row)
        return {};
    row->Active(true); // only what is on has a layout
    row->Get<MessageItemBase>()->Init(message);
    return row;
}
