/*
 * Names the events of the game's features and fixes which context goes with each. They are
 * constants that are used like functions, so a new event takes one line here and no code of its
 * own.
 */
#pragma once

#include "services/Report.h"

// What happens in the features. Each caller adds what it has to tell.
struct FeatureReports
{
    // These two carry a context but no event name.
    static constexpr NamedReport TrackCustomEvent{kWhereAndWho};
    static constexpr NamedReport TrackingMailCMS{kWhereAndWho};

    static constexpr Report TrackFashion{"Fashion", kWhereAndWho};
    static constexpr Report TrackSocial{"Social", kWhereAndWho};
    static constexpr Report TrackEventRacing{"EventRacing", kWhereAndWho};
    static constexpr Report TrackSSP{"SeasionPass", kWhereAndWho};
    static constexpr Report TrackWelcomeBack{"WelcomeBack", kWhereAndWho};
    static constexpr Report TrackEventEndlessTrain{"EventEndlessTrain", kWhereAndWho};
    static constexpr Report TrackClaimDailyBonus{"DailyBonus", kLevel};
    static constexpr Report TrackBuyIAPForLevel{"BuyIAPLevel", kWhereAndWho};

    // The customer events go with kWhere alone, without the kWhereAndWho of the features above.
    static constexpr Report TrackCusInit{"CusInit", kWhere};
    static constexpr Report TrackCusServeDone{"CusServeDone", kWhere};
    static constexpr Report TrackCusOut{"CusOut", kWhere};
};
