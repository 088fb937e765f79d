#pragma once

#include "downloads/DownloadHandle.h"
#include "downloads/VersionInfo.h"
#include "foundation/StateGame.h"

// Starts the game in the loading scene: finds out what is new, fetches it, and goes on to the menu scene. Every way
// through it ends there, with whatever the servers answer.
class DataController final : public DownloadHandle, public VersionInfo
{
public:
    static inline Ref<DataController> Instance;

    STATEDATABASE stateDatabase = STATEDATABASE::LOCAL;
    std::string contentServer, assetServer;          // "https://…"; empty: nothing is asked for
    std::string remoteConfiguration;                 // "https://…", asked before the content server
    float timeoutVersion = 10, timeoutDatabase = 30; // seconds
    Ref<ProgressBar> progressBar;
    Ref<Label> txtPercent;
    int percentFake = 0;        // shown
    float speedLoadFake = 0.5f; // bars a second
    float fillAmountFake = 0, maxPercentDownload = 0.5f;
    bool isPauseLoadFake = false;
    double timeNextScene = 0;
    bool isStartDownFileVersion = false, isStartDownDatabase = false; // each is asked for once

    void OnCreate() override;
    void OnEnable() override;
    void OnFirstFrame() override;

    void StartDownFileVersion();
    void SetVersionInfo(bool isLocal); // from the file that was there before, or from the downloaded one
    void StartDownDatabase();
    void CheckNextScene();
    void StartLoadMenu() { CheckNextScene(); }
    void StartLoadingFake();
    void StartDownFileGDPR();
    Routine DownloadConfigGDPR();

    void OnSavedToDisk() override;
    void OnDownloadError() override;

private:
    void ChooseServer() const;
    void InitLoadingFake();
    Routine Fill();
    void ShowFill();
    void LoadSceneMenu();
    static void CountSession();
};
FIELDS(DataController, stateDatabase, contentServer, assetServer, remoteConfiguration, timeoutVersion, timeoutDatabase,
       progressBar, txtPercent, percentFake, speedLoadFake)
