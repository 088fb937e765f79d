/*
 * Checks that a network link alone does not count as internet: the verifier must find its expected
 * text on a page. Time, requests and frames are moved by hand, so nothing leaves the machine.
 */
#include "foundation/SkeletonIRVExample.h"

#include "core/Clocks.h"
#include "core/World.h"
#include "foundation/GameUtils.h"
#include "net/NetworkLink.h"

namespace
{
using Status = InternetReachabilityVerifier::Status;

Ref<InternetReachabilityVerifier> Start()
{
    // Created inactive, so that page and expected text are set before the components wake.
    const auto object = GameObject::Create("connectivity", {}, false);
    const auto verifier = object->Add<InternetReachabilityVerifier>();
    verifier->page = "https://example.com/";
    verifier->expected = "Example Domain";
    object->Add<SkeletonIRVExample>();
    object->Active(true);
    return verifier;
}

void Pass(double seconds)
{
    // Half a second at a time: a wait of 2 gives four rounds in which answers arrive and
    // components react.
    for (; seconds > 0; seconds -= 0.5)
    {
        Clocks::Step(0.5);
        Http::Update();
        World::Frame();
    }
}
}

TEST(Connectivity, OnlyTheKnownPageProvesTheInternet)
{
    Clocks::SetByHand(0);
    NetworkLink::SetByHand(true);
    HttpAnswer answer{.code = 200, .text = "Please log in to the hotel"};
    Http::AnswerWith([&](const HttpRequest&) { return answer; });

    EXPECT_FALSE(GameUtils::CheckHasInternet()); // nobody there to ask
    const auto verifier = Start();
    EXPECT_EQ(verifier->GetStatus(), Status::PendingVerification);
    EXPECT_TRUE(GameUtils::CheckHasInternet());
    Pass(2);
    EXPECT_EQ(verifier->GetStatus(), Status::Mismatch);

    // The handler holds answer by reference, so the next check gets this text.
    answer.text = "<h1>Example Domain</h1>";
    Pass(20);
    EXPECT_EQ(verifier->GetStatus(), Status::NetVerified);

    NetworkLink::SetByHand(false);
    EXPECT_TRUE(GameUtils::CheckHasInternet()); // verified a moment ago
    Pass(2);
    EXPECT_FALSE(GameUtils::CheckHasInternet());
}
