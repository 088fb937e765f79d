#include "GameServer.h"

#include "RealServer.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "net/WebSocket.h"
#include "storage/Files.h"

#include <csignal>
#include <gtest/gtest.h>
#include <sys/wait.h>
#include <unistd.h>

GameServer::GameServer() : folder(std::filesystem::temp_directory_path() / ("game-server-" + std::to_string(getpid())))
{
    setenv("no_proxy", "127.0.0.1", 1);
    Start();
    Serve();
}

void GameServer::Serve()
{
    Http::AnswerWith([this](const HttpRequest& request) { return Answer(request); });
}

GameServer::~GameServer()
{
    Http::AnswerWith([](const HttpRequest&) { return HttpAnswer{.error = "the server is gone"}; });
    Kill();
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
}

void GameServer::Start()
{
    int output[2];
    ASSERT_EQ(pipe(output), 0);
    const std::string wanted = std::to_string(port); // 0 at first: a free one
    process = fork();
    if (process == 0)
    {
        dup2(output[1], STDOUT_FILENO);
        execlp("node", "node", "tools/server/start", "--port", wanted.c_str(), "--data", folder.c_str(), nullptr);
        _exit(1);
    }
    close(output[1]);
    std::string line;
    for (char letter = 0; read(output[0], &letter, 1) == 1 && letter != '\n';)
        line += letter;
    close(output[0]);
    ASSERT_TRUE(line.ends_with("/apix/")) << "node doesn't run tools/server/start";
    address = line;
    port = std::stoi(line.substr(line.rfind(':') + 1));
}

void GameServer::Kill()
{
    if (process == 0)
        return;
    kill(process, SIGKILL);
    waitpid(std::exchange(process, 0), nullptr, 0);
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

std::string GameServer::Ask(const std::string& protocol, std::vector<std::pair<std::string, std::string>> form)
{
    return AskRealServer({.url = address + protocol, .form = std::move(form), .post = true}).text;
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
    return Files::Read(std::filesystem::path(folder) / "players" / (std::to_string(id) + ".json")).value_or("");
}
