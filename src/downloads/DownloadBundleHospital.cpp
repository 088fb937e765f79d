#include "downloads/DownloadBundleHospital.h"

#include "downloads/DownloadBundle.h"
#include "downloads/SceneName.h"
#include "draw/BuiltFiles.h"
#include "foundation/EventManager.h"
#include "foundation/TableHospitals.h"
#include "scene/Pack.h"
#include "scene/XmlFile.h"
#include "storage/Preferences.h"

namespace
{
std::string VersionKey(int hospital)
{
    return "DownloadBundleHos" + std::to_string(hospital);
}

std::string NameOf(const HospitalItemData& hospital)
{
    return "hos" + std::to_string(hospital.ID);
}

// The map in its pack.
std::string MapOf(int hospital)
{
    return "scenes/" + (SceneName::SCENE_MAP + std::to_string(hospital)) + ".xml";
}

// The one that is there is the one that the tables name.
bool IsNamed(const HospitalItemData& hospital)
{
    const std::string key = VersionKey(hospital.ID);
    return Preferences::HasKey(key) && Preferences::GetString(key) == hospital.flagDownload &&
           PackQueue::IsOfThisGame(hospital.Link1And, NameOf(hospital));
}

// A published one may hold a map or a ward with a typing error.
bool CanBePlayed(const Pack& pack, int hospital)
{
    const auto isReadable = [&pack](const std::string& file)
    { return !XmlFile(file, pack.Read(file).value_or("")).Root().empty(); };
    return isReadable(MapOf(hospital)) && isReadable("prefabs/Hospital" + std::to_string(hospital) + ".xml");
}

std::shared_ptr<Pack> OpenBuilt(int hospital)
{
    return Pack::Open(BuiltFolder("packs") / ("hos" + std::to_string(hospital)));
}
}

bool DownloadBundleHospital::IsInPack(const HospitalItemData& hospital)
{
    return hospital.ID > SceneName::kLastBuiltInMap;
}

std::shared_ptr<Pack> DownloadBundleHospital::Open(const HospitalItemData& hospital)
{
    if (IsShipped(hospital.Link1And))
        return IsNamed(hospital) ? DownloadBundle::LoadBundle(NameOf(hospital)) : nullptr;
    const auto own = DownloadBundle::LoadBundle(NameOf(hospital));
    return own && CanBePlayed(*own, hospital.ID) ? own : OpenBuilt(hospital.ID);
}

bool DownloadBundleHospital::IsCurrent(const HospitalItemData& hospital)
{
    return IsNamed(hospital) && DownloadBundle::LoadBundle(NameOf(hospital));
}

void DownloadBundleHospital::UseBuilt(int hospital)
{
    if (hospital > SceneName::kLastBuiltInMap)
        DownloadBundle::assetBundleHos = OpenBuilt(hospital);
}

void DownloadBundleHospital::Fetch(const HospitalItemData& hospital)
{
    const std::string id = std::to_string(hospital.ID);
    if (!dicNeedDown.Contains(hospital.ID))
        dicNeedDown[hospital.ID] = {.ID = hospital.ID,
                                    .Name = "hos" + id,
                                    .IDBundle = hospital.flagDownload,
                                    .PlayerPrefsKey = VersionKey(hospital.ID),
                                    .Link1 = hospital.Link1And,
                                    .Link2 = hospital.Link2And,
                                    .Link3 = hospital.Link3And,
                                    .timeOut = static_cast<float>(hospital.TimeOut),
                                    .UserKeyDownHos = "UserIDBundleHos" + id,
                                    .Holds = MapOf(hospital.ID)};
    CanAutoDownloadBundle();
}

void DownloadBundleHospital::OnCompleted(const DownLoadItem& item)
{
    EventManager::RaiseDownloadHosComplete(item.ID);
}

void DownloadBundleHospital::OnFailed(bool online)
{
    if (!online)
        EventManager::RaiseDownloadHosError(itemDownloading->ID);
}
