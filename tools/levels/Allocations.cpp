/*
 * Replaces the program's global new and delete with malloc and free, and adds one to an atomic
 * counter at each request that gets here. The standard array forms pass through these functions as
 * well.
 */
#include "Allocations.h"

#include <atomic>
#include <cstdlib>
#include <new>

namespace
{
std::atomic<std::size_t> count;
}

std::size_t Allocations::Count()
{
    return count;
}

void* operator new(std::size_t size)
{
    count.fetch_add(1, std::memory_order_relaxed);
    // malloc(0) may return null, which would look like a lack of memory, so it asks for one byte
    // at least.
    if (void* const memory = std::malloc(std::max<std::size_t>(size, 1)))
        return memory;
    throw std::bad_alloc();
}

void* operator new(std::size_t size, const std::nothrow_t&) noexcept
{
    count.fetch_add(1, std::memory_order_relaxed);
    return std::malloc(std::max<std::size_t>(size, 1));
}

void operator delete(void* memory) noexcept
{
    std::free(memory);
}

void operator delete(void* memory, std::size_t) noexcept
{
    std::free(memory);
}
