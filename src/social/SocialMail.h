#pragma once

#include "server/EmailData.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// A present of another member.
class SocialItemMail final : public Component
{
public:
    Ref<Label> txtName, txtContent;
    Ref<Image> IconMail;
    Ref<Button> btnClaim;

    void Show(const EmailData& mail);

private:
    void ClaimMail();

    EmailData mail;
};
FIELDS(SocialItemMail, txtName, txtContent, IconMail, btnClaim)

// What the other members have sent: boosters and lives.
class SocialMail final : public Component
{
public:
    static inline Ref<SocialMail> Instance; // while it is shown

    TemplateName itemMail;
    Ref<GameObject> _parent, objNothing;

    void OnEnable() override;
    void OnDisable() override { Instance = {}; }

    void RefreshData(); // lists `datas`
    static inline std::vector<EmailData> datas;

    // Whether there is any, also for somebody who has left the team that it came from.
    static void LookForPresents(std::function<void(bool isThere)> answered);

private:
    void Fetch();
};
FIELDS(SocialMail, itemMail, _parent, objNothing)
