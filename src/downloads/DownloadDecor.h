#pragma once

#include "core/Single.h"
#include "downloads/DownloadHandle.h"

class Pack;

// Fetches what a season dresses the game with: first the file that says whether there is one, then its pack.
class DownloadDecor final : public Single<DownloadDecor, DownloadHandle>
{
public:
    static inline bool downError = false; // the pack didn't come; one that came and can't be kept waits for next time
    static inline std::shared_ptr<Pack> assetBundleDecorUI;

    void OnCreate() override;

    void CheckDownloadJsonDecorEvent(const std::string& contentServer); // without one, what came with the game counts
    void FetchWhatIsMissing();                                          // once, and again after a failure
    void StartDownloadDecorUI();

    static std::shared_ptr<Pack> OpenPack(); // once it is there; it stays open

    void OnSavedToDisk() override;
    void OnDownloadError() override;

private:
    void ReadConfig();
    void UnpackTheme();

    static inline bool StartDownload = false;
    bool isShipped = false; // the file came with the game
};
FIELDS(DownloadDecor)
