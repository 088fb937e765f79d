/*
 * Connects a SocketIo to a real server run by node and checks which events are heard and when a
 * lost connection is taken up again. The fixture writes each event with its arguments into heard,
 * such as welcome[1]. Until drives everything: it moves the game's clock, calls Update and sleeps
 * briefly, until its condition holds. Waiting before a new attempt is measured on the game's
 * clock, which runs ahead of real time here.
 */
#include "net/SocketIo.h"

#include "LocalServer.h"
#include "core/Clocks.h"

#include <gmock/gmock.h>
#include <nlohmann/json.hpp>
#include <thread>

using testing::ElementsAre;

namespace
{
struct SocketIoTest : testing::Test
{
    SocketIoTest()
    {
        Clocks::SetByHand(0);
        // Built only after the clock is set by hand. The server is declared before the socket and
        // so outlives it.
        socket.emplace(server.address + "socket.io/");
        for (const char* const event : {"connect", "reconnecting", "reconnect", "said", "welcome"})
            socket->On(event, [this, event](const SocketIo::Arguments& arguments)
                       { heard.push_back(event + JsonSocketEncoder::Encode(arguments)); });
    }

    // Each frame lasts a hundredth of a second on the game's clock, however long it takes.
    bool Until(const std::function<bool()>& holds)
    {
        // Stops after 200 seconds of the game's clock and then returns false, so callers have to
        // check the result where it matters.
        for (int frame = 0; frame < 20000 && !holds(); ++frame)
        {
            Clocks::Step(0.01);
            socket->Update();
            std::this_thread::sleep_for(std::chrono::milliseconds(1));
        }
        return holds();
    }
    bool Hears(const std::string& wanted)
    {
        return Until([&] { return std::ranges::count(heard, wanted) > 0; });
    }

    const LocalServer server{"node", "tests/engine/net/socket-server.js"};
    std::optional<SocketIo> socket;
    std::vector<std::string> heard;
};
}

TEST_F(SocketIoTest, EventsTravelBothWays)
{
    ASSERT_TRUE(Hears("welcome[1]"));
    const std::string story(300'000, 'x');
    socket->Emit("say", {"Bé [\"1\"]", 2, Json{{"a", nullptr}}});
    socket->Emit("say", {story});
    EXPECT_TRUE(Hears(R"(said["Bé [\"1\"]",2,{"a":null}])"));
    EXPECT_TRUE(Hears("said[\"" + story + "\"]"));
}

TEST_F(SocketIoTest, PingsKeepTheConnection)
{
    ASSERT_TRUE(Hears("welcome[1]"));
    // Uses real time, as the server's pings don't follow the game's clock. A connection lost
    // meanwhile would add further events to heard.
    const auto end = std::chrono::steady_clock::now() + std::chrono::milliseconds(1700);
    Until([&] { return std::chrono::steady_clock::now() > end; });
    EXPECT_THAT(heard, ElementsAre("connect[]", "welcome[1]"));
}

TEST_F(SocketIoTest, PingsThatNeverComeAreNoReasonToLeaveAtOnce)
{
    ASSERT_TRUE(Hears("welcome[1]"));
    socket->Emit("pings", {std::numeric_limits<int>::max()});
    socket->Emit("drop", {});
    // The number counts connections, so 2 shows that the client came back after the drop.
    ASSERT_TRUE(Hears("welcome[2]"));
    socket->Emit("say", {"still here"});
    EXPECT_TRUE(Hears(R"(said["still here"])"));
}

TEST_F(SocketIoTest, ALostConnectionComesBack)
{
    for (const char* const fault : {"drop", "freeze"})
    {
        ASSERT_TRUE(Until([&] { return socket->IsConnected(); }));
        // Forgets the earlier connect[], so that the one awaited below can only come from the new
        // connection.
        heard.clear();
        socket->Emit(fault, {2000});
        ASSERT_TRUE(Until([&] { return !socket->IsConnected(); })) << fault;
        const double lost = Clocks::Real();
        socket->Emit("say", {"nobody hears this"});
        ASSERT_TRUE(Hears("connect[]")) << fault;
        // Two seconds must pass on the game's clock before the client is back, and a single
        // attempt must do.
        EXPECT_GE(Clocks::Real(), lost + 2);
        EXPECT_EQ(std::ranges::count(heard, "reconnecting[]"), 1);
        EXPECT_EQ(std::ranges::count(heard, "reconnect[]"), 1);
    }
}

TEST_F(SocketIoTest, WhoIsSentAwayStaysAway)
{
    ASSERT_TRUE(Hears("welcome[1]"));
    socket->Emit("dismiss", {});
    ASSERT_TRUE(Until([&] { return !socket->IsConnected(); }));
    // Longer than the 2 seconds after which a merely lost connection may return.
    const double end = Clocks::Real() + 5;
    Until([&] { return Clocks::Real() > end; });
    EXPECT_FALSE(socket->IsConnected());
}

TEST_F(SocketIoTest, NobodyAtTheAddressIsNoFault)
{
    for (const std::string url : {"http://127.0.0.1:1/", "ftp://127.0.0.1/", "nonsense", ""})
    {
        // Replaces the socket and with it the listeners, so only the state is checked.
        socket.emplace(url);
        const double end = Clocks::Real() + 5;
        Until([&] { return Clocks::Real() > end; });
        EXPECT_FALSE(socket->IsConnected()) << url;
    }
}
