#pragma once

#include "foundation/StateGame.h"

#include <map>
#include <string>

// What the version file and the remote configuration switch: 0 is off, 1 is on; "LevelUnlock" are player levels.
struct GameSettingRemote
{
    static inline STATEDATABASE _stateDatabase = STATEDATABASE::DEV;
    static std::string DB_URL, versionDB, versionBuildCode;
    static std::string AB_Test;
    static std::string strVersion; // the newest version of the game
    static std::string strForce, strState;
    static inline int ControlThanksfor = 0;

    static inline int StateOnOffGDPR = 1;
    static inline int piggyRemote = 1;
    static inline int Open_ASMR = 1, LevelUnlock_ASMR = 0;
    static inline int Open_Social = 1, LevelUnlock_Social = 26;
    static inline int Open_SSP = 1, LevelUnlock_SSP = 18;
    static inline int Open_IAP_EventRace = 1, Open_IAP_StarterPack = 0;
    static inline int Open_Ads_AutoShow_MySyster = 0;
    static inline int Open_event_Racing = 0, OPEN_EVENT_PHAMARCY = 0;
    static inline int OPEN_EVENT_Endless = 0; // or the id of the running event
    static inline int TimeWelcomeBack = 432000;
    static inline int TimeDelayShowHandAnim = 5; // seconds
    static inline int Open_Event_Happines = 0, LevelUnlock_Event_Happines = 1;
    static inline float TimeLoop_AnimButton_Map = 6; // seconds
    static inline int Open_Holiday = 0;
    static inline int Open_Hosp2_Map1 = 1;

    static inline bool isUserTest = false; // this device belongs to a tester
    static inline int StateTestButton = 0, levelUlockTestbutton = 0;

    // Seasonal decoration of the screens; times as "MM/dd/yyyy HH:mm:ss".
    static inline int IDRemote = 0, IDRemoteWeather = 0, IDDecorUI = 0, FlagDownload = 0;
    static inline bool CantLoadEventDecorUI = false;
    static std::string Url_DecorUI, TimeStartUI, TimeEndUI, TimeStartWeather, TimeEndWeather;

    // Filled once the store has delivered its products, by product id.
    static inline bool isLoadIAPDone = false;
    static std::string IAP_Currency;
    static std::map<std::string, std::string, std::less<>> localPriceDictionary; // as shown to the player
    static std::map<std::string, double, std::less<>> _priceDictionary;
};
