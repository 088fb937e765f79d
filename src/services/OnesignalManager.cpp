#include "services/OnesignalManager.h"

#include "core/Random.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "data/HeartController.h"
#include "foundation/DateTimeUtils.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nManager.h"
#include "services/MyFirebaseTracking.h"
#include "settings/SettingController.h" // upwards: the player may want no reminders

namespace
{
constexpr int kHour = 3600; // seconds

struct End
{
    LocalNotificationEnum kind;
    int (*secondsLeft)();
};
std::vector<End> ends;

std::string TextOf(int number)
{
    return I18nManager::GetTextI18n("PushLocal/Push" + std::to_string(number));
}
}

void OnesignalManager::RemindBeforeEnd(LocalNotificationEnum kind, int (*secondsLeft)())
{
    if (std::ranges::find(ends, kind, &End::kind) == ends.end())
        ends.push_back({kind, secondsLeft});
}

void OnesignalManager::CheckUserIAP()
{
    constexpr int kLastWithout = 24;
    if (GameData::OnGetLevel() > kLastWithout)
        SendTag("User_IAP", "UserIAP");
}

void OnesignalManager::OnFirstFrame()
{
    DeviceNotification::CancelAll();
    since = DateTime::LocalNow();
    DateTimeUtils::TryParseExact(Preferences::GetString("session_play"), since);
}

void OnesignalManager::OnPause(bool paused)
{
    DeviceNotification::CancelAll();
    if (!paused)
    {
        since = DateTime::LocalNow();
        return EventManager::RaiseCheckNotiMessageAIHelp();
    }
    CountPlayTime();
    if (SettingController::Open_Notification() == 1)
    {
        PlanLives();
        PlanDays();
        PlanEnds();
    }
    MyFirebaseTracking::SetPlayerProperties();
}

void OnesignalManager::CountPlayTime()
{
    const DateTime now = DateTime::LocalNow();
    DateTime start;
    if (DateTimeUtils::TryParseExactFormat(Preferences::GetString("session_play"), start))
        Preferences::SetInt("time_playingTemp", std::max(0, static_cast<int>(now - start)));
    DataCommon& common = DataManager::GetDataModel().common;
    const int played = std::max(0, static_cast<int>(now - since)); // the clock may have been put back
    const int total = common.GetInt("TimeOnline", 0) + played;
    since = now;
    common.SetInt("TimeOnline", total);
    MyFirebaseTracking::SetOnlineTimes(total);
}

void OnesignalManager::PlanLives()
{
    constexpr int kEach = 1800, kSoonest = 14400, kForTesters = 120, kBeforeEnd = 900;
    if (const int missing = HeartController::GetMaxHeart() - HeartController::GetCurrentHeart(); missing > 0)
        DeviceNotification::SendNotification(GameSetting::isUserTest ? kForTesters
                                                                     : std::max(missing * kEach, kSoonest),
                                             TextOf(Random::Int(6, 9)), LocalNotificationEnum::Heart_Refill_Full);
    if (const int left = HeartController::GetTotalTimeRemainInfinity(); left >= kHour)
        DeviceNotification::SendNotification(left - kBeforeEnd, TextOf(29), LocalNotificationEnum::Heart_Infinite);
}

// An invitation for each of the next two weeks, at nine in the morning.
void OnesignalManager::PlanDays()
{
    constexpr int kDays = 14, kFirst = 10, kLast = 23, kNine = 9 * kHour;
    int text = Random::Int(kFirst, kLast + 1);
    for (int day = 1; day <= kDays; ++day)
    {
        DeviceNotification::SendNotificationCustomNew(DateTime::LocalNow().Midnight().AddDays(day).AddSeconds(kNine),
                                                      TextOf(text), LocalNotificationEnum::Push_Daily_Active);
        text = text == kLast ? kFirst : text + 1;
    }
}

void OnesignalManager::PlanEnds()
{
    constexpr int kPiggyLevel = 25;
    for (const End& end : ends)
    {
        const bool isPiggy = end.kind == LocalNotificationEnum::Piggy_Bank;
        const int left = end.secondsLeft();
        if (isPiggy ? GameData::OnGetLevel() >= kPiggyLevel && left >= kHour : left > kHour)
            DeviceNotification::SendNotification(left - kHour, TextOf(isPiggy ? 28 : Random::Int(26, 28)), end.kind);
    }
}
