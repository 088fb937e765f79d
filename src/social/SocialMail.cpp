#include "social/SocialMail.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "scene/Templates.h"
#include "server/APIMail.h"
#include "server/MailBox.h"
#include "social/TeamServer.h"

namespace
{
// The letters say "A heart from Ann", or nothing once she has deleted her account.
std::string SenderOf(const EmailData& mail)
{
    constexpr std::string_view kFrom = "from ";
    const auto from = mail.content.find(kFrom);
    return from == std::string::npos ? I18nManager::GetTextI18n("Team/About")
                                     : mail.content.substr(from + kFrom.size());
}

bool IsPresent(const EmailData& mail)
{
    const auto rewards = mail.ParseRewards();
    const bool isFromTeam = mail.Type() == EMAIL_TYPE::GIFT && mail.sent_by == "Social";
    if (!isFromTeam || rewards.size() != 1 ||
        MailBox::IsPaid(mail.id)) // the server's claim may have got lost on its way back
        return false;
    return rewards.front().type == REWARD_TYPE::DOUBLEREVENUE || rewards.front().type == REWARD_TYPE::HEART;
}
}

void SocialItemMail::Show(const EmailData& shown)
{
    mail = shown;
    txtName->Text(SenderOf(mail));
    const REWARD_TYPE present = mail.ParseRewards().front().type;
    txtContent->Term(present == REWARD_TYPE::HEART ? "Team/SentHeart" : "Team/SentBooster");
    IconMail->Sprite(GameUtils::GetRewardIcon(present, REWARD_SIZE::LARGE, 0));
    const bool canClaim = MailBox::CanClaim(mail);
    btnClaim->Object()->Active(canClaim);
    if (!canClaim) // a life, while there is no room for one
        txtContent->Term("Team/Waits");
    btnClaim->AddListener([this] { ClaimMail(); });
}

void SocialItemMail::ClaimMail()
{
    AudioManager::PlaySoundClickBtn();
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    btnClaim->Interactable(false);
    const auto answered = [](bool isGiven)
    {
        if (!isGiven)
            TeamServer::Say(WARNING_TYPE::SERVER_ERROR);
        if (SocialMail::Instance)
            SocialMail::Instance->RefreshData();
    };
    MailBox::Claim(mail, answered);
}

void SocialMail::OnEnable()
{
    Instance = Ref<SocialMail>(this);
    RefreshData();
    Fetch();
}

void SocialMail::Fetch()
{
    const auto show = [](const APIGetListEmailResult& result)
    {
        datas = result.datas;
        if (Instance)
            Instance->RefreshData();
    };
    TeamServer::Ask<APIGetListEmailResult>("APIGetListEmail", APIGetListEmail(), show);
}

void SocialMail::LookForPresents(std::function<void(bool)> answered)
{
    const auto look = [answered = std::move(answered)](const APIGetListEmailResult& result)
    { answered(std::ranges::any_of(result.datas, IsPresent)); };
    APIServerManager::SendPostAPI<APIGetListEmailResult>(APIGetListEmail(), look);
}

void SocialMail::RefreshData()
{
    _parent->DestroyChildren();
    for (const EmailData& mail : datas)
        if (IsPresent(mail))
            Templates::Create(itemMail.name, _parent)->Get<SocialItemMail>()->Show(mail);
    objNothing->Active(_parent->ChildCount() == 0);
}
