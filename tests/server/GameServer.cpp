#include "GameServer.h"

#include "core/Clocks.h"
#include "core/World.h"
#include "data/DataLoginUtils.h"
#include "net/WebSocket.h"
#include "storage/Files.h"

#include <gtest/gtest.h>

GameServer::GameServer()
{
    Serve();
}

void GameServer::Serve()
{
    Http::AnswerWith([this](const HttpRequest& request) { return Answer(request); });
}

GameServer::~GameServer()
{
    Http::AnswerWith([](const HttpRequest&) { return HttpAnswer{.error = "the server is gone"}; });
}

HttpAnswer GameServer::Answer(const HttpRequest& request)
{
    const std::string protocol = request.url.substr(request.url.rfind('/') + 1);
    requests[protocol].push_back({Clocks::Real(), request.form});
    HttpAnswer answer = AskRealServer(request);
    answer.delay = std::exchange(delays[protocol], 0);
    return answer;
}

std::vector<int> GameServer::Waits(const std::string& protocol) const
{
    std::vector<int> waits;
    const auto found = requests.find(protocol);
    for (std::size_t i = 1; found != requests.end() && i < found->second.size(); ++i)
        waits.push_back(static_cast<int>(std::lround(found->second[i].time - found->second[i - 1].time)));
    return waits;
}

std::string GameServer::Ask(const std::string& protocol, std::vector<std::pair<std::string, std::string>> form,
                            const std::string& device)
{
    const std::string asker = device.empty() ? DataLoginUtils::GetDeviceID() : device;
    return AskRealServer({.url = address + protocol,
                          .form = std::move(form),
                          .post = true,
                          .headers = {{"Authorization", "Bearer " + asker}}})
        .text;
}

void GameServer::Fault(const std::string& protocol, const std::string& kind, int times)
{
    const auto answer = AskRealServer(
        {.url = Root() + "fault", .form = {{"protocol", protocol}, {"kind", kind}, {"times", std::to_string(times)}}});
    ASSERT_TRUE(answer.Succeeded()) << answer.error;
}

void GameServer::SettleOften() const
{
    constexpr int kEach = 6; // frames: each time costs as much as a request
    World::AddStep(Phase::Picture,
                   [this]
                   {
                       if (Clocks::Frame() % kEach == 0)
                           Settle();
                   });
}

void GameServer::Settle() const
{
    constexpr int kTexts = 6; // that may wait to be sent: each turn sends one
    const auto move = []
    {
        for (int i = 0; i < kTexts; ++i)
            WebSocket::MoveAll();
    };
    move();
    AskRealServer({.url = Root() + "quiet", .post = true});
    move();
}

std::string GameServer::Player(int id) const
{
    return Files::Read(folder / "players" / (std::to_string(id) + ".json")).value_or("");
}
