/*
 * Lets the game talk to a real server, and runs one for it as a child process. Requests are
 * answered while the caller waits. The server prints its address as its first line, from which
 * Start learns the port, so that a start after Kill comes back at the same one.
 */
#include "RealServer.h"

#include "net/HttpTransfer.h"
#include "net/NetworkLink.h"
#include "text/DateTime.h"

#include <array>
#include <chrono>
#include <csignal>
#include <sys/wait.h>
#include <thread>
#include <unistd.h>

HttpAnswer AskRealServer(const HttpRequest& request)
{
    HttpRequest timed = request;
    timed.headers.emplace_back("Clock", DateTime::UtcNow().Text());
    HttpTransfer transfer(timed);
    while (HttpTransfer::MoveAll().empty())
        std::this_thread::sleep_for(std::chrono::microseconds(200));
    return transfer.TakeAnswer();
}

void GoOnline()
{
    if (!std::getenv("WARDVALE_SERVER"))
        return;
    NetworkLink::SetByHand(true);
    Http::AnswerWith(AskRealServer);
}

RealServer::RealServer() : folder(std::filesystem::temp_directory_path() / ("game-server-" + std::to_string(getpid())))
{
    setenv("no_proxy", "127.0.0.1", 1);
    Start();
}

RealServer::~RealServer()
{
    // The server must be gone before its folder is, as it could still write there.
    Kill();
    std::error_code ignored;
    std::filesystem::remove_all(folder, ignored);
}

void RealServer::Start()
{
    std::array<int, 2> output{};
    if (pipe(output.data()) != 0)
        throw std::runtime_error("there is no pipe");
    const std::string wanted = std::to_string(port);
    process = fork();
    if (process == 0)
    {
        dup2(output[1], STDOUT_FILENO);
        execlp("node", "node", "tools/server/start", "--port", wanted.c_str(), "--data", folder.c_str(), nullptr);
        _exit(1);
    }
    // With this end left open here, the read below would never see the end if the child died
    // without a line.
    close(output[1]);
    std::string line;
    for (char letter = 0; read(output[0], &letter, 1) == 1 && letter != '\n';)
        line += letter;
    close(output[0]);
    if (!line.ends_with("/apix/"))
        throw std::runtime_error("node doesn't run tools/server/start");
    address = line;
    // A line that ends in ":8123/apix/" gives 8123, as stoi stops at the slash.
    port = std::stoi(line.substr(line.rfind(':') + 1));
}

void RealServer::Kill()
{
    if (process == 0)
        return;
    kill(process, SIGKILL);
    // Setting process to 0 makes a second Kill do nothing.
    waitpid(std::exchange(process, 0), nullptr, 0);
}
