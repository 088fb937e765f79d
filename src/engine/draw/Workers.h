#pragma once

#include <atomic>
#include <condition_variable>
#include <functional>
#include <mutex>
#include <thread>
#include <vector>

// Threads that share a piece of work which falls into many equal parts.
class Workers
{
public:
    Workers();
    ~Workers();
    Workers(const Workers&) = delete;
    Workers& operator=(const Workers&) = delete;

    // Calls `work` for 0 to count - 1, in any order and several at once, and returns when all are done.
    void Run(int count, const std::function<void(int)>& work);

private:
    void Wait();
    void TakeParts();

    std::mutex mutex;
    std::condition_variable begun, ended;
    const std::function<void(int)>* work = nullptr;
    std::atomic<int> next = 0;
    int parts = 0, busy = 0;
    unsigned round = 0;
    bool closing = false;
    std::vector<std::thread> threads;
};
