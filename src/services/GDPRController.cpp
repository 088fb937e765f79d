/*
 * Takes the consent switch out of a downloaded text, and then asks for consent if it is on, none
 * was saved before and there is internet. Text that can't be read is logged and changes nothing.
 */
#include "services/GDPRController.h"

#include "core/Log.h"
#include "core/OrderedMap.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "storage/Preferences.h"
#include "storage/Records.h"
#include "text/Numbers.h"

namespace
{
constexpr const char* kGiven = "GDPR";
}

void GDPRController::SetGDPR(const std::string& config)
{
    try
    {
        const auto texts = FromText<OrderedMap<std::string, std::string>>(config, Reading::Lenient);
        if (texts.begin() == texts.end())
            return;
        const std::string* const value = texts.Find("gdpr");
        // A filled object without "gdpr" counts as 1, so consent is asked for. A value that is no
        // number leaves the old switch in place.
        const auto number = value ? Numbers::ParseInt(*value) : 1;
        if (!number)
            return;
        GameSetting::StateOnOffGDPR = *number;
        CheckShowGDPR();
    }
    catch (const std::exception& error)
    {
        Log::Info("the switch of the consent can't be read: " + std::string(error.what()));
    }
}

void GDPRController::CheckShowGDPR()
{
    if (GameSetting::StateOnOffGDPR != 0 && !Preferences::HasKey(kGiven) && GameUtils::CheckHasInternet())
        MajConsentStatus(answer);
}

void GDPRController::MajConsentStatus(ConsentStatus status)
{
    // Other answers are not saved, so the next check asks again.
    if (status == ConsentStatus::Obtained)
        Preferences::SetInt(kGiven, 1);
}
