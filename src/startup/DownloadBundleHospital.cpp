/*
 * Opens the downloaded packs of hospitals and queues those that are to be fetched, each told apart
 * by the hospital's ID. A pack is opened only while the version saved under its key equals the
 * row's flagDownload, so a changed flag makes Open give null even if an older version is saved.
 * Fetch only queues; the outcome comes back through OnCompleted and OnFailed, which pass it on as
 * events.
 */
#include "startup/DownloadBundleHospital.h"

#include "foundation/EventManager.h"
#include "map/TableHospitals.h"
#include "startup/DownloadBundle.h"
#include "startup/SceneName.h"
#include "storage/Preferences.h"

namespace
{
// Open reads this key and Fetch puts the same one into the queued item, so both must get it from
// here. Hospital 7 gives "DownloadBundleHos7".
std::string VersionKey(int hospital)
{
    return "DownloadBundleHos" + std::to_string(hospital);
}
}

bool DownloadBundleHospital::IsInPack(const HospitalItemData& hospital)
{
    return hospital.ID > SceneName::kLastBuiltInMap;
}

std::shared_ptr<Pack> DownloadBundleHospital::Open(const HospitalItemData& hospital)
{
    const std::string key = VersionKey(hospital.ID);
    if (!Preferences::HasKey(key) || Preferences::GetString(key) != hospital.flagDownload)
        return nullptr;
    return DownloadBundle::LoadBundle("hos" + std::to_string(hospital.ID));
}

void DownloadBundleHospital::Fetch(const HospitalItemData& hospital)
{
    const std::string id = std::to_string(hospital.ID);
    // A hospital that is already queued keeps its first entry, so asking twice adds nothing; the
    // queue is prompted either way.
    if (!dicNeedDown.Contains(hospital.ID))
        dicNeedDown[hospital.ID] = {.ID = hospital.ID,
                                    .Name = "hos" + id,
                                    .IDBundle = hospital.flagDownload,
                                    .PlayerPrefsKey = VersionKey(hospital.ID),
                                    .Link1 = hospital.Link1And,
                                    .Link2 = hospital.Link2And,
                                    .Link3 = hospital.Link3And,
                                    .timeOut = static_cast<float>(hospital.TimeOut),
                                    .UserKeyDownHos = "UserIDBundleHos" + id};
    CanAutoDownloadBundle();
}

void DownloadBundleHospital::OnCompleted(const DownLoadItem& item)
{
    EventManager::RaiseDownloadHosComplete(item.ID);
}

void DownloadBundleHospital::OnFailed(bool online)
{
    // Only a failure while offline is raised as an error. itemDownloading is dereferenced then, so
    // it must still be set.
    if (!online)
        EventManager::RaiseDownloadHosError(itemDownloading->ID);
}
