#pragma once

#include <atomic>
#include <exception>
#include <mutex>
#include <thread>
#include <vector>

// Calls work(i) for every i below count, on all cores. The first exception is thrown again here.
void ForEachParallel(size_t count, auto work)
{
    std::atomic<size_t> next = 0;
    std::exception_ptr failure;
    std::mutex guard;
    const auto run = [&]
    {
        try
        {
            for (size_t i = next++; i < count; i = next++)
                work(i);
        }
        catch (...)
        {
            const std::lock_guard lock(guard);
            failure = std::current_exception();
            next = count;
        }
    };
    {
        std::vector<std::jthread> threads;
        for (unsigned i = 0; i < std::thread::hardware_concurrency(); ++i)
            threads.emplace_back(run);
    }
    if (failure)
        std::rethrow_exception(failure);
}
