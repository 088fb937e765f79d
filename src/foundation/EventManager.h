#pragma once

#include "foundation/Event.h"
#include "text/DateTime.h"

struct MessageData;
struct TeamData;

// Notices between features that don't know each other. Who listens from OnEnable on, leaves in OnDisable:
//
//     EventManager::onRefreshPriceIAP += {this, &ItemStore::UpdatePrice};
class EventManager final
{
public:
    using Team = std::shared_ptr<const TeamData>; // empty: none
    using Messages = std::vector<MessageData>;

    // Store, downloads and support
    static inline Event<> onRefreshPriceIAP; // the prices in the player's money are known
    static inline Event<> onRefreshPriceIAPEvent;
    static inline Event<> onLoadAdsDone;
    static inline Event<> onDownloadFashionDone;
    static inline Event<int> onDownloadHosDone, onDownloadHosError; // hospital
    static inline Event<> onCheckNotiMessageAIHelp;                 // messages of the support, read or not

    // Hospital and boosters
    static inline Event<> onChangeUIDecor;
    static inline Event<> onUpdateUIBoost; // one was bought
    static inline Event<> onUsingBoostRocket, onUsingBoostDoctorSkill, onUsingBoostDoubleRevenue;
    static inline Event<> onUsingBoostSuperMachine; // switched on or off
    static inline Event<> onCheckShowNoti;          // the notice dots of season pass, Fashion Week and Emergency Rush

    // Account
    static inline Event<> onBeforeLoginEvent;
    static inline Event<bool, bool> onAfterLoginEvent;                     // whether it worked; loginCloud
    static inline Event<> onBeforeChooseDataEvent, onAfterChooseDataEvent; // the local or the server's save
    static inline Event<> onLogoutEvent;
    static inline Event<> onUserChangeProfile;

    // Team and its chat
    static inline Event<const Team&, const Team&> onTeamDataEvent; // old and new
    static inline Event<> onTeamEditEvent;
    static inline Event<bool> onAcceptOrRejectEvent; // the player's wish to join
    static inline Event<const Messages&> onGetChatCurrentMsgEvent;
    static inline Event<const MessageData&> onNewMsgRecieveEvent;
    static inline Event<const std::vector<int>&> onTeamHasRemoveEvent; // requests that are gone
    static inline Event<const MessageData&> onAcceptItemResultEvent;
    // When the player may ask for boosters and for hearts again; the server's time.
    static inline Event<DateTime, DateTime, DateTime> onGetRequestTimeEvent;

    static void RaiseRefreshPriceIAP() { onRefreshPriceIAP.Raise(); }
    static void RaiseRefreshPriceIAPEvent() { onRefreshPriceIAPEvent.Raise(); }
    static void RaiseLoadAds() { onLoadAdsDone.Raise(); }
    static void RaiseDownloadFashion() { onDownloadFashionDone.Raise(); }
    static void RaiseDownloadHosComplete(int hospital) { onDownloadHosDone.Raise(hospital); }
    static void RaiseDownloadHosError(int hospital) { onDownloadHosError.Raise(hospital); }
    static void RaiseCheckNotiMessageAIHelp() { onCheckNotiMessageAIHelp.Raise(); }

    static void RaiseOnChangeUIDecorEvent() { onChangeUIDecor.Raise(); }
    static void RaiseOnUpdateUIBoostEvent() { onUpdateUIBoost.Raise(); }
    static void RaiseOnUsingBoostRocketEvent() { onUsingBoostRocket.Raise(); }
    static void RaiseOnUsingBoostDoctorSkillEvent() { onUsingBoostDoctorSkill.Raise(); }
    static void RaiseOnUsingBoostDoubleRevenueEvent() { onUsingBoostDoubleRevenue.Raise(); }
    static void RaiseOnUsingBoostSuperMachineEvent() { onUsingBoostSuperMachine.Raise(); }
    static void RaiseOnCheckShowNotiEvent() { onCheckShowNoti.Raise(); }

    static void RaiseBeforeLoginEvent() { onBeforeLoginEvent.Raise(); }
    static void RaiseAfterLoginEvent(bool result, bool loginCloud) { onAfterLoginEvent.Raise(result, loginCloud); }
    static void RaiseBeforeChooseDataEvent() { onBeforeChooseDataEvent.Raise(); }
    static void RaiseAfterChooseDataEvent() { onAfterChooseDataEvent.Raise(); }
    static void RaiseLogoutEvent() { onLogoutEvent.Raise(); }
    static void RaiseOnUserChangeProfileEvent() { onUserChangeProfile.Raise(); }

    static void RaiseTeamDataEvent(const Team& before, const Team& now) { onTeamDataEvent.Raise(before, now); }
    static void RaiseOnTeamEditEvent() { onTeamEditEvent.Raise(); }
    static void RaiseAcceptOrRejectEvent(bool accept) { onAcceptOrRejectEvent.Raise(accept); }
    // Asks the server for the senders' present names and pictures first.
    static void RaiseGetChatCurrentMsgEvent(Messages datas);
    static void ParseResulToObject(std::string_view profiles, Messages datas); // the answer: profiles by user id
    static void RaiseNewMsgRecieveEvent(const MessageData& data) { onNewMsgRecieveEvent.Raise(data); }
    static void RaiseTeamHasRemoveEvent(const std::vector<int>& requests) { onTeamHasRemoveEvent.Raise(requests); }
    static void RaiseAcceptItemEvent(const MessageData& data) { onAcceptItemResultEvent.Raise(data); }
    static void RaiseGetTimeRequestEvent(DateTime boostExpriedTime, DateTime heartExpriedTime, DateTime serverTime)
    {
        onGetRequestTimeEvent.Raise(boostExpriedTime, heartExpriedTime, serverTime);
    }
};
