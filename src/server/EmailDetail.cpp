/*
 * Shows one letter and runs the claim of its present. ShowMailDetail keeps a copy of the letter,
 * which ClaimGift later hands to MailBox; isClaim blocks a second press until the answer is in.
 * The answer may come when another letter is open, so it is matched by id before it touches the
 * button.
 */
#include "server/EmailDetail.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "foundation/Durations.h"
#include "foundation/GameRewards.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nManager.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "scene/Templates.h"
#include "server/MailBox.h"
#include "ui/Image.h"

namespace
{
std::string QuantityText(const GameRewardItem& reward)
{
    // The quantity of a timed reward is in seconds: 5400 gives 90 minutes.
    if (GameRewards::IsTimed(reward.type))
        return Durations::Minutes(reward.quantity / 60);
    // For these the quantity is an id, which ShowRewards uses to pick the icon, so no number is
    // shown.
    return GameRewards::HoldsAnId(reward.type) ? "" : std::to_string(reward.quantity);
}
}

void EmailDetail::OnCreate()
{
    btnClaim->AddListener([this] { ClaimGift(); });
}

void EmailDetail::ShowNoMail()
{
    for (const auto& part : {bgmail, objExPrice, objGroupgift, _scroll->Object(), btnClaim->Object()})
        part->Active(false);
    txtNoMail->Active(true);
}

void EmailDetail::ShowMailDetail(const EmailData& mail)
{
    email = mail;
    // A claim still under way for the letter before must not block this one.
    isClaim = false;
    txtNoMail->Active(false);
    bgmail->Active(true);

    const auto remaining = email.Remaining();
    objExPrice->Active(remaining.has_value());
    // A letter that ran out a moment ago shows zero rather than a negative time.
    if (remaining)
        txtExpireTime->Text(I18nManager::GetTextI18n("email_expire_after") +
                            Durations::DaysToMinutes(std::max(static_cast<int>(*remaining), 0)));

    _scroll->Object()->Active(true);
    txtContent->Text(email.content);
    _scroll->Position({0, 1});

    ShowRewards(email.ParseRewards());
    btnClaim->Object()->Active(MailBox::CanClaim(email));
}

void EmailDetail::ShowRewards(const std::vector<GameRewardItem>& rewards)
{
    objGroupgift->Active(!rewards.empty());
    Parent->DestroyChildren();
    for (const GameRewardItem& item : rewards)
    {
        const auto cell = Templates::Create(reward.name, Parent);
        const int id = GameRewards::HoldsAnId(item.type) ? item.quantity : 0;
        cell->Find("icon")->Get<Image>()->Sprite(GameUtils::GetRewardIcon(item.type, REWARD_SIZE::LARGE, id));
        cell->Get<Label>()->Text(QuantityText(item));
    }
    _scrollReward->Position({0, _scrollReward->Position().y});
}

void EmailDetail::ClaimGift()
{
    AudioManager::PlaySoundClickBtn();
    if (isClaim)
        return;
    if (!GameUtils::CheckHasInternet())
        return UIController::ShowWarning(WARNING_TYPE::NO_INTERNET);
    if (!MailBox::CanClaim(email)) // it has run out while it was read
        return btnClaim->Object()->Active(false);
    isClaim = true;
    const auto answered = [this, id = email.id](bool isGiven)
    {
        if (!isGiven)
            UIController::ShowWarning(WARNING_TYPE::SERVER_ERROR);
        if (email.id != id) // another one is open by now
            return;
        isClaim = false;
        // A present that was given is marked as paid by now, so the button goes; after a failure
        // it can stay for another try.
        btnClaim->Object()->Active(MailBox::CanClaim(email));
    };
    MailBox::Claim(email, Bound(this, answered));
}
