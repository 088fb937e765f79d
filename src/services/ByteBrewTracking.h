#pragma once

#include "foundation/SingletonPersistent.h"
#include "services/AdvertReports.h"
#include "services/EconomyReports.h"
#include "services/FeatureReports.h"
#include "services/ProgressReports.h"

// Reports what happens in the game, and in the loading scene asks for the remote configuration.
// Reports need no instance.
class ByteBrewTracking final : public SingletonPersistent<ByteBrewTracking>,
                               public FeatureReports,
                               public ProgressReports,
                               public EconomyReports,
                               public AdvertReports
{
public:
    using Parameters = Analytics::Parameters;

    static inline std::string CurrentVersion; // of the game, without its dots: remote keys end with it

    float timeOutRemote = 0; // seconds waited for the remote configuration

    static void CustomEventTracking(const std::string& eventName, const Parameters& parameters = {})
    {
        Analytics::Send(eventName, parameters);
    }

    void OnEnable() override;

    // From the loading scene, which goes on as soon as it is known which version file counts.
    void StartRemoteConfig();

private:
    void ReportFirstOpen();
    void CountTimeOut();
    void OnRemoteConfig();
    static void ReadRemoteConfig();

    RoutineHandle timeOut;
};
