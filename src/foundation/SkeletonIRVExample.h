#pragma once

#include "foundation/InternetReachabilityVerifier.h"
#include "foundation/SingletonPersistent.h"

// Knows whether there is internet now. Stands on one object with the verifier.
class SkeletonIRVExample final : public SingletonPersistent<SkeletonIRVExample>
{
public:
    bool HasInternet() const;
    static bool isNetVerified();

    void OnEnable() override;
    void OnDisable() override;

private:
    void OnStatusChanged(InternetReachabilityVerifier::Status status);

    static inline Ref<InternetReachabilityVerifier> internetReachabilityVerifier;
};
