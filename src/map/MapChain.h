#pragma once

#include "core/Component.h"

#include <bitset>
#include <functional>

// Everything that may show itself on a visit to the map, in the order in which the player meets it.
enum class MapStep
{
    CanConnectAfterLogout,
    CanShowPopupNavi,
    CanAutoShowGameWin,
    CanAutoCheckRewardKey,
    CanAutoPopThankUpdate,
    CanAutoShowDailyBonus,
    CanAutoCheckShowNewItem,
    CanAutoCheckNewHospitalReward,
    CanAutoWelcomeBack,
    CheckShowTutorialFirstTimeOpenGame,
    CheckShowTutorialTutorialASMR,
    CanAutoShowPiggyBank,
    CheckShowChooseDoctor,      // not in hospital 4
    CheckShowChooseDoctor1Hos4, // these two only there
    CheckShowChooseDoctor2Hos4,
    CanAutoShowRate,
    CanShowTutorialsDecor,
    CheckShowTutorial,
    CheckShowTutorialBuyBoost,
    CheckShowTutorialType1,
    CanAutoShowAchievementNoti,
    CanAutoShowNoAds,
    CanAutoShowDontGiveUp,
    CanAutoShowSpecialOffer,
    CanAutoShowStarterPack,
    CanAutoShowNewBeginning,
    CanAutoShowGreatDeals, // its test counts the visit; see MapController::isShowReward
    CanAutoShowPickOneOffer,
    CanAutoShowFashionWeekIAP,
    CanAutoShowFashionWeekIAPEmerald,
    CanAutoShowCyberMonday,
    CanAutoShowBlackFriday,
    CanAutoShowNewAvatar,
    CanAutoShowMysteriousGift,
    CanAutoLoginFacebook,
    CanAutoShowSSPIntro,
    CanAutoShowSeasonPass,
    CanAutoShowFashionWeek,
    CanAutoShowRewardEmergencyRush,
    CanShowEventPopupEventRacing,
    CanShowRewardEventRacing,
    CheckShowTutorialUpgrade,
    CheckShowTutorialFashion,
    CheckShowTutorialSocial,
    CheckShowTutorialDraw,
    CanAutoCheckRewardStarDecor,
    CanAutoShowPopupDeco,
    CanAutoCheckCompletedDecor,
    CanAutoCheckFinishDecorHos,
    CanShowHandButtonPlay,
    Count
};

// What a step does where there is too much for one visit.
enum class MapTurn
{
    Comes,   // nobody keeps it waiting
    Aside,   // as well, and it counts for nothing: it is soon over, or the player has asked for it
    Waits,   // it loses nothing when it comes on the next visit
    Presents // a feature that isn't there before: it comes, and all that can wait does
};

// Lets what shows itself on the map take turns. Each feature's folder fills its own step:
//
//     bool ShowPiggyBank(const MapChain::Next& next)
//     {
//         if (!PiggyBankManager::CanAutoShowPopup())
//             return false;
//         UIController::InitUIPiggyBank({}, {}, {}, next);
//         return true;
//     }
//     MapChain::Fill(MapStep::CanAutoShowPiggyBank, ShowPiggyBank, MapTurn::Waits);
class MapChain
{
public:
    using Next = std::function<void()>;
    // False when it has nothing to show. Else it calls `next` once what it shows is closed; a second call is harmless.
    using Step = std::function<bool(const Next& next)>;

    // A step that nobody fills is passed over.
    static void Fill(MapStep step, Step run, MapTurn turn = MapTurn::Comes);
    static void Fill(MapStep step, Step run, std::function<MapTurn()> turn); // for one that depends

    // The others are passed over, unless they are filled anew: a test of something else wants no visitors.
    static void Only(const std::vector<MapStep>& invited);

    // Ends with its owner, the map's driver.
    void Start(Ref<Component> owner);

    // Something presents itself since it began, or since this was last asked.
    bool HasNews();

    // For a step that has to wait for something that somebody else opened.
    static bool WaitWhile(bool (*isOpen)(), const Next& next);

private:
    using Steps = std::bitset<static_cast<std::size_t>(MapStep::Count)>;

    static Steps Presented();
    void GoOn(int from);
    bool Waits(int step); // for the next visit

    Ref<Component> owner;
    int running = 0;
    Steps presented;
    int shown = 0;                                  // on this visit
    int first = 0;                                  // of those that can wait
    int waiting = static_cast<int>(MapStep::Count); // the first one that has to; none
};
