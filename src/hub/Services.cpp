/*
 * Creates the long-lived objects that the rest of the game reaches as services, from connectivity
 * and saved data to audio, ads, purchases and downloads. Start is meant to run once: only the
 * connectivity object is guarded against a second copy, while the other objects are created again
 * by a further call.
 */
#include "foundation/Services.h"

#include "data/DataManager.h"
#include "downloads/DownloadBundle.h"
#include "downloads/DownloadBundleFashion.h"
#include "downloads/DownloadBundleHospital.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/SkeletonIRVExample.h"
#include "scene/Templates.h"
#include "services/AIHelpServiceManager.h"
#include "services/MaxController.h"
#include "services/MyFirebase.h"
#include "services/OnesignalManager.h"
#include "store/IAPController.h"

void Services::StartConnectivity()
{
    // Created inactive and switched on after both components are attached, so that neither wakes
    // up while the other is still missing.
    const auto connectivity = GameObject::Create("Connectivity", {}, false);
    connectivity->Add<InternetReachabilityVerifier>();
    connectivity->Add<SkeletonIRVExample>();
    connectivity->Active(true);
}

void Services::Start()
{
    if (!SkeletonIRVExample::Instance)
        StartConnectivity();
    // The data manager is set up ahead of the config, store and download objects that follow.
    DataManager::GetInstance();
    GameObject::Create("GameConfigManager")->Add<GameConfigManager>();
    GameObject::Create("AudioManager")->Add<AudioManager>();
    GameObject::Create("MaxController")->Add<MaxController>();
    GameObject::Create("IAPController")->Add<IAPController>();
    GameObject::Create("DownloadBundle")->Add<DownloadBundle>();
    GameObject::Create("DownloadBundleHospital")->Add<DownloadBundleHospital>();
    GameObject::Create("DownloadBundleFashion")->Add<DownloadBundleFashion>();
    GameObject::Create("DownloadBundleFashionWeek")->Add<DownloadBundleFashionWeek>();
    GameObject::Create("Support")->Add<AIHelpServiceManager>();
    GameObject::Create("Reminders")->Add<OnesignalManager>();
    MyFirebase::Start();
    Templates::Create("TopbarManager");
    Templates::Create("CheatQA");
    Templates::Create("APIServerManager");
}
