/*
 * Answers whether there is internet from either of two sources, the verifier on the same object or
 * the network link, and starts support whenever the verifier reports a verified connection.
 */
#include "foundation/SkeletonIRVExample.h"

#include "net/NetworkLink.h"
#include "services/AIHelpServiceManager.h" // upwards: support begins once there is a connection

using Status = InternetReachabilityVerifier::Status;

bool SkeletonIRVExample::HasInternet() const
{
    return isNetVerified() || NetworkLink::IsUp();
}

bool SkeletonIRVExample::isNetVerified()
{
    // Before the first OnEnable there is no verifier, and the answer is false.
    return internetReachabilityVerifier && internetReachabilityVerifier->GetStatus() == Status::NetVerified;
}

void SkeletonIRVExample::OnEnable()
{
    internetReachabilityVerifier = Get<InternetReachabilityVerifier>();
    internetReachabilityVerifier->statusChanged += {this, &SkeletonIRVExample::OnStatusChanged};
}

void SkeletonIRVExample::OnDisable()
{
    internetReachabilityVerifier->statusChanged -= {this, &SkeletonIRVExample::OnStatusChanged};
}

void SkeletonIRVExample::OnStatusChanged(Status status)
{
    // Runs at each change to NetVerified, so DoInit may be called several times in a session.
    if (status == Status::NetVerified && AIHelpServiceManager::Instance)
        AIHelpServiceManager::Instance->DoInit();
}
