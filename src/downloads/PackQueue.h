#pragma once

#include "core/Component.h"
#include "core/OrderedMap.h"
#include "downloads/DownLoadItem.h"
#include "net/Http.h"

#include <optional>
#include <set>

// Fetches content packs one after the other, as long as it takes, and unpacks them into the player's folder.
class PackQueue : public Component
{
public:
    OrderedMap<int, DownLoadItem> dicNeedDown;   // in the order in which they were asked for
    std::optional<DownLoadItem> itemDownloading; // also while it waits for its next attempt

    void OnCreate() override;

    static bool IsShipped(const std::string& link) { return link.starts_with("shipped://"); } // needs no network

    // A pack that comes with the game changes with it, under the same version.
    static bool IsOfThisGame(const std::string& link, const std::string& archive);

    void CanAutoDownloadBundle(); // begins, or tries again at once what waits

    // Not while it waits for its next attempt.
    bool IsDownloading(int id) const { return itemDownloading && itemDownloading->ID == id && !call.IsDone(); }
    float Progress() const { return call.Progress(); }

protected:
    virtual std::string PackFile(const DownLoadItem& item) const { return item.Name; } // that the archive holds
    virtual void OnCompleted(const DownLoadItem&) {}
    virtual void OnFailed(bool) {}             // and whether there is a network
    virtual int Attempts() const { return 0; } // before it gives up, at once one after the other; 0: it never does

private:
    Routine Run();
    void Begin();
    bool End(const DownLoadItem& item);
    bool Unpack(const DownLoadItem& item) const;
    void GiveUpOn(const DownLoadItem& item); // until the game is next started
    bool MayTryAgain() const;
    bool GivesWay();

    RoutineHandle run;
    HttpCall call;
    int failures = 0;          // in a row
    int spoiled = 0;           // packs since the last good one that came but couldn't be kept
    double nextAttempt = 0;    // by the real clock
    bool isAskedAgain = false; // during an attempt
    std::set<std::string> givenUp;
};
