#pragma once

#include <gtest/gtest.h>

#include <array>
#include <csignal>
#include <string>
#include <sys/wait.h>
#include <unistd.h>

// A real server on the loopback, which behaves as badly as it is asked to: see server.py and socket-server.js.
class LocalServer
{
public:
    explicit LocalServer(const char* program = "python3", const char* script = "tests/engine/net/server.py")
    {
        int output[2];
        EXPECT_EQ(pipe(output), 0);
        process = fork();
        if (process == 0)
        {
            dup2(output[1], STDOUT_FILENO);
            execlp(program, program, script, "0", nullptr); // tests run in the root folder
            _exit(1);
        }
        close(output[1]);
        std::array<char, 16> port{};
        EXPECT_GT(read(output[0], port.data(), port.size()), 0);
        close(output[0]);
        address = "http://127.0.0.1:" + std::to_string(std::atoi(port.data())) + "/";
        setenv("no_proxy", "127.0.0.1", 1);
    }
    ~LocalServer()
    {
        kill(process, SIGKILL);
        waitpid(process, nullptr, 0);
    }
    LocalServer(const LocalServer&) = delete;

    std::string address;

private:
    pid_t process;
};
