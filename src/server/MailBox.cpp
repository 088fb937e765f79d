/*
 * Keeps the fetched letters and sees to it that a present is given once per save. Requests go
 * through Send, which turns a refusal and a lost connection into the same null result, so a
 * callback has one thing to check. Claim asks the server first; on its yes, the player and the
 * paid mark are checked, the mark is stored and Give hands out the present. The paid ids lie in
 * the save's common data, apart from datas, so a new Fetch doesn't touch them.
 */
#include "server/MailBox.h"

#include "data/DataLoginUtils.h"
#include "data/DataManager.h"
#include "data/HeartController.h"
#include "data/StoredJson.h"
#include "foundation/GameUtils.h"
#include "map/MapController.h"
#include "popups/UIController.h"
#include "server/APIMail.h"
#include "server/APIServerManager.h"
#include "server/ForceSet.h"
#include "services/ByteBrewTracking.h"
#include "storage/Records.h"
#include "store/IAPRewardController.h"

namespace
{
constexpr const char* kPaid = "paid_mails";

std::vector<int> PaidMails()
{
    return StoredJson::Load<std::vector<int>>(kPaid, DataManager::GetDataModel().common.GetString(kPaid));
}

// Each call to the server is reported with how it ended.
template <class Result = APIResultBase>
void Send(const char* name, const APIBase& request, std::type_identity_t<std::function<void(const Result*)>> done)
{
    ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::StartConnect);
    const auto answered = [name, done](const Result& result)
    {
        ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::Connected);
        done(result.IsSucessRequest() ? &result : nullptr);
    };
    const auto failed = [name, done](int, const std::string&)
    {
        ByteBrewTracking::TrackConnectServer(name, State_ConnectServer::ConnectError);
        done(nullptr);
    };
    APIServerManager::SendPostAPI<Result>(request, answered, failed);
}
}

void MailBox::Fetch(std::function<void(bool isHere)> done)
{
    const auto answered = [done = std::move(done)](const APIGetListEmailResult* result)
    {
        // A failed fetch empties the list too, so old letters don't stay behind.
        datas = result ? result->datas : std::vector<EmailData>();
        std::erase_if(datas, [](const EmailData& mail) { return !mail.IsListed(); });
        done(result != nullptr);
    };
    Send<APIGetListEmailResult>("APIGetListEmail", APIGetListEmail(), answered);
}

void MailBox::Read(int mail)
{
    const auto answered = [mail](const APIResultBase* result)
    {
        // The list may have been fetched anew meanwhile, so the letter is looked up by id and may
        // be gone.
        const auto letter = std::ranges::find(datas, mail, &EmailData::id);
        if (!result || letter == datas.end())
            return;
        letter->is_read = 1;
        ByteBrewTracking::TrackingMailCMS("Mail", {{"TypeMail", EnumText(letter->Type())}, {"Title", letter->title}});
    };
    Send("APIEmailRead", APIEmailRead(mail), answered);
}

bool MailBox::CanClaim(const EmailData& mail)
{
    const auto rewards = mail.ParseRewards();
    // Lives alone can't be claimed while they are full; together with something else they don't
    // hold the letter back.
    const bool holdsOnlyLives = rewards.size() == 1 && rewards.front().type == REWARD_TYPE::HEART;
    // A letter without an end counts as having 1 second left, which passes.
    if (IsPaid(mail.id) || mail.Remaining().value_or(1) <= 0 || (holdsOnlyLives && HeartController::CheckMaxHeart()))
        return false;
    return !rewards.empty() || ForceSet::LevelOf(mail) > 0;
}

void MailBox::Claim(const EmailData& mail, std::function<void(bool isGiven)> done)
{
    constexpr float kLongest = 30; // seconds: as long as a request may take
    // The player is noted when the claim is sent: if another account is logged in by the time of
    // the answer, it gets nothing.
    const auto give = [mail, player = DataLoginUtils::SyncUserId()]
    {
        const bool isGiven = DataLoginUtils::SyncUserId() == player && !IsPaid(mail.id);
        if (isGiven)
        {
            // Marked first, because giving may open another map, and a second answer for the same
            // letter must find the mark.
            MarkPaid(mail.id);
            Give(mail);
        }
        return isGiven;
    };
    const auto answered = [mail, give, done = std::move(done)](const APIResultBase* result)
    {
        UIController::DestroyLoading();
        // The checks in give run when the map is free, not now, so a change of player in between
        // still counts.
        if (result && mail.ForcesValues() && MapController::IsLeft()) // it would end the level that runs
            return MapController::WhenFree([give] { give(); });
        done(result && give());
    };
    UIController::InitUILoading(kLongest);
    Send("APIUserClaimGift", APIUserClaimGift(mail.id), answered);
}

bool MailBox::IsPaid(int mail)
{
    return std::ranges::count(PaidMails(), mail) > 0;
}

void MailBox::MarkPaid(int mail)
{
    auto paid = PaidMails();
    paid.push_back(mail);
    DataManager::GetDataModel().common.SetString(kPaid, ToText(paid));
}

void MailBox::Give(const EmailData& mail)
{
    const auto rewards = mail.ParseRewards();
    if (mail.ForcesValues())
        return ForceSet::Apply(mail);
    GameUtils::SaveListGameRewardItem(rewards, "Reward_Email", TYPE_ECONOMY::EARN, "MailReward", false);
    IAPRewardController::OpenOnMap(rewards);
}
