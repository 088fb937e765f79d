#pragma once

#include "services/Report.h"
#include "services/State_ConnectServer.h"

// How far the player comes: scenes, tutorials, levels, upgrades.
struct ProgressReports
{
    using Parameters = Analytics::Parameters;

    static inline int stepTus = 0; // the last step reported of a level's tutorial
    static inline int step = 0;    // the last one reported on the way to the first won level
    static inline double timeNextScene = 0;
    static inline double timeOpenGameToMap = 0; // when the loading scene began
    static inline bool isStartGame = false;     // until the first map has reported how long the way to it took

    static void TrackConnectServer(const std::string& nameEvent, State_ConnectServer state);
    static void TrackStartScene();
    static void TrackCompleteScene(double time = 0); // when its loading began; 0: at TrackStartScene
    static void TrackTimeOpenGameToMap();

    static void TrackTutorial(int level, int steptut);
    static void TrackTutorialGame(const std::string& tusName, int step, const std::string& stateTus);
    static void TrackUserOpenToCompleteLevel1(int setStep);

    static void TrackLevelStart(Parameters parameters = {});
    static void TrackLevelComplete(Parameters parameters = {});
    static void TrackLevelFail(Parameters parameters = {});
    static void TrackLevelMiniComplete(Parameters parameters = {});

    static void TrackCompeteHos(int idHos);
    static void TrackChangeDecor(const std::string& type, Parameters parameters = {});
    static void TrackUpgradeItemComplete(Parameters parameters = {});
    static void TrackClickUpgradeItem(Parameters parameters = {});
};
