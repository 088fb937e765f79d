#pragma once

#include "net/Http.h"
#include "ui/Image.h"
#include "ui/Label.h"
#include "ui/ProgressBar.h"

// Downloads files into the player's folder, one at a time. Whoever derives from it gives each of its downloads a number
// in IndexDownload, and goes on from there when it is told the end.
class DownloadHandle : public Component
{
public:
    // What shows the progress; all of it may be missing.
    struct Progress
    {
        Ref<Label> txtProgress;
        Ref<Image> imgProgress;
        Ref<ProgressBar> progressBarPro;
    };

    struct Limits
    {
        float timeout = 0;     // seconds
        std::int64_t most = 0; // bytes
    };

    // The version file and the archive of tables that the game asks for; empty where there is no content server.
    static inline std::string Url_FileConfig, Url_Database;

    // On the content server.
    static constexpr const char* Url_FileConfigDev = "/files/Wardvale/DBDev/Android/Ver230/hospital.json";
    static constexpr const char* Url_DatabaseDev = "/files/Wardvale/DBDev/Android/Ver230/Database.zip";
    static constexpr const char* Url_FileConfigLive = "/files/Wardvale/Android/Ver232/hospital.json";
    static constexpr const char* Url_DatabaseLive = "/files/Wardvale/Android/Ver232/Database.zip";
    static constexpr const char* Url_FileConfigGDPR = "/files/Wardvale/Android/ConfigGDPR.json?time=";
    static constexpr const char* Url_FileConfigDecoUi = "/files/Wardvale/Android/Decor_Config.json";

    int IndexDownload = 0;
    float percentage = 0;
    bool isError = false, isStartDownload = false, isDownloadComplete = false;
    std::string UrlDown;
    RoutineHandle CorotineDownload;
    HttpCall uwr;

    // The old file stays until the new one is there as a whole. Does nothing while another download runs.
    virtual void DownloadFile(const std::string& Url, const std::string& pathName, const Limits& limits,
                              Progress shown = {});
    virtual void OnDownloadError();
    virtual void ResetProgress() { percentage = 0; }
    virtual void OnSavedToDisk() { CorotineDownload = {}; }
    virtual void OnProgress(float _progress, const Progress& shown);

private:
    Routine Download(std::string pathName, Limits limits, Progress shown);
};
