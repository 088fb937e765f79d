/*
 * Fills the chat lines and handles their buttons. Init stores the message, sets the sender's name
 * and picture where the template has them, and calls UpdateUi, in which each kind writes its own
 * part. Help goes out through the game socket, answers to applicants through TeamServer, and
 * neither changes the data kept in the row.
 */
#include "social/MessageItem.h"

#include "data/DataLoginUtils.h"
#include "foundation/AudioManager.h"
#include "foundation/EventManager.h"
#include "foundation/GameUtils.h"
#include "foundation/TimeUtils.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "social/GameSocketManager.h"
#include "social/TeamRequests.h"
#include "social/TeamServer.h"

void MessageItemBase::Init(const MessageData& message)
{
    data = message;
    if (txtName)
        txtName->Text(data.fullname);
    if (picture)
        picture->Show(data.avatar_id, data.avatar_frame, data.avatar_url);
    UpdateUi();
}

bool MessageItemBase::IsExpiredMsg() const
{
    return data.GetExpiredTime() - TimeUtils::GetStableServerTime() <= 0;
}

void ItemChat::UpdateUi()
{
    txtMsg->Text(data.msg);
    txtTime->Text(GameUtils::TimeAgo2(data.GetExpiredTimeRequest()));
    // Has to follow the new text, as the height is taken from its label: 40 for the text and 16
    // for around make a line of 56. The width stays.
    Object()->Size({Object()->Size().x, txtMsg->Object()->Size().y + around});
}

void ItemMsgSticker::UpdateUi()
{
    const std::string category = std::to_string(data.sticker_cate), sticker = std::to_string(data.sticker_id);
    imgSticker->Sprite("Social/stickers/sticker_" + category + "/sticker_" + sticker);
}

// --- requests

void ItemMsgRequest::OnCreate()
{
    btnHelp->AddListener([this] { Help(); });
}

void ItemMsgRequest::UpdateUi()
{
    const int wanted = data.HelpersWanted();
    txtHelpers->Text(std::to_string(data.accepted_number) + "/" + std::to_string(wanted));
    // Divided as floats: 1 of 3 helpers must give 0.33, where whole numbers would give 0.
    // HelpersWanted is 3 or 1, so the divisor is never 0.
    helpProgress->Value(static_cast<float>(data.accepted_number) / static_cast<float>(wanted));
    btnHelp->Object()->Active(CanHelp());
}

bool ItemMsgRequest::CanHelp() const
{
    const auto helpers = data.ParseAcceptedUsers();
    // The ids were read as text, so the player's own is turned into text to compare.
    const bool hasHelped = std::ranges::count(helpers, std::to_string(DataLoginUtils::SyncUserId())) > 0;
    return data.accepted_number < data.HelpersWanted() && !data.IsMine() && !hasHelped && !IsExpiredMsg();
}

void ItemMsgRequest::Help()
{
    AudioManager::PlaySoundClickBtn();
    const auto socket = GameSocketManager::Instance;
    if (!socket->IsReady())
        return UIController::ShowWarning(WARNING_TYPE::WARNING_SOCKET);
    // Hidden before sending, so that two quick taps don't offer the same help twice; UpdateUi
    // decides whether it comes back.
    btnHelp->Object()->Active(false); // until the answer says how it stands
    if (data.Kind() == MessageKind::AsksHearts)
        socket->AcceptRequestHeart(data.request_id);
    else
        socket->AcceptRequestBoost(data.request_id);
}

// Members may speak different languages, and the server's text has one.
void ItemMsgJoinTeam::UpdateUi()
{
    if (data.Kind() == MessageKind::Joined)
        txtMsg->Term("Team/HasJoined", {{"0", data.fullname}});
    else if (data.Kind() == MessageKind::Left)
        txtMsg->Term("Team/HasLeft", {{"0", data.fullname}});
    else
        txtMsg->Text(data.msg);
}

void ItemMsgAcceptTeam::OnCreate()
{
    btnYes->AddListener([this] { Answer(true); });
    btnNo->AddListener([this] { Answer(false); });
}

void ItemMsgAcceptTeam::UpdateUi()
{
    txtMsg->Term("Team/WantsToJoin", {{"0", data.fullname}});
}

void ItemMsgAcceptTeam::Answer(bool isWelcome) const
{
    AudioManager::PlaySoundClickBtn();
    // Takes only the request's id, not the row, which may be gone when the answer arrives. The
    // server is told the user, while the event names the request.
    const auto answered = [request = data.request_id](const APIResultBase&)
    { EventManager::RaiseTeamHasRemoveEvent({request}); };
    if (isWelcome)
        TeamServer::Ask("APITeamRequestAccept", APITeamRequestAccept(data.user_id), answered);
    else
        TeamServer::Ask("APITeamRequestReject", APITeamRequestReject(data.user_id), answered);
}
