/*
 * Creates the data manager first, then the objects for configuration, sound and connectivity.
 */
#include "foundation/Services.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "startup/services/SkeletonIRVExample.h"

void Services::Start()
{
    DataManager::GetInstance();
    GameObject::Create("GameConfigManager")->Add<GameConfigManager>();
    GameObject::Create("AudioManager")->Add<AudioManager>();

    // Stays switched off until both components are on it, so that neither starts without the
    // other.
    const auto connectivity = GameObject::Create("Connectivity", {}, false);
    connectivity->Add<InternetReachabilityVerifier>();
    connectivity->Add<SkeletonIRVExample>();
    connectivity->Active(true);
}
