/*
 * Reserves address room for pixels in one mapping, which takes real memory only where it is
 * touched. The constructor moves the first pixel up to a page border. Fetch and GiveBack name
 * parts of that room to madvise in pages, and the destructor frees the mapping from its true
 * start.
 */
#include "draw/PixelMemory.h"

#include <new>
#include <sys/mman.h>

namespace
{
constexpr std::uintptr_t kPage = 4096, kLargePage = 1 << 21;

std::uintptr_t Below(std::uintptr_t address, std::uintptr_t step)
{
    return address / step * step;
}

std::uintptr_t Above(std::uintptr_t address, std::uintptr_t step)
{
    return Below(address + step - 1, step);
}
}

// The extra large page leaves room for moving the first pixel up to a 2 MiB border.
PixelMemory::PixelMemory(std::size_t count, bool whole) : size(count * sizeof *pixels + (whole ? kLargePage : 0))
{
    constexpr int kHow = MAP_PRIVATE | MAP_ANONYMOUS | MAP_NORESERVE;
    start = mmap(nullptr, size, PROT_READ | PROT_WRITE, kHow, -1, 0);
    if (start == MAP_FAILED)
        throw std::bad_alloc();
    const auto address = reinterpret_cast<std::uintptr_t>(start);
    pixels = reinterpret_cast<std::uint32_t*>(Above(address, whole ? kLargePage : kPage));
#ifdef MADV_HUGEPAGE
    madvise(start, size, whole ? MADV_HUGEPAGE : MADV_NOHUGEPAGE);
#endif
}

PixelMemory::~PixelMemory()
{
    munmap(start, size);
}

void PixelMemory::Fetch([[maybe_unused]] std::span<std::uint32_t> part) const
{
#ifdef MADV_POPULATE_WRITE // all at once, which older systems can't
    const auto begin = reinterpret_cast<std::uintptr_t>(part.data()), first = Below(begin, kPage);
    madvise(reinterpret_cast<void*>(first), begin + part.size_bytes() - first, MADV_POPULATE_WRITE);
#endif
}

void PixelMemory::GiveBack(std::span<std::uint32_t> part) const
{
    // What shares a page of memory with a neighbour stays.
    const auto begin = reinterpret_cast<std::uintptr_t>(part.data());
    const std::uintptr_t from = Above(begin, kPage), to = Below(begin + part.size_bytes(), kPage);
    // A part inside one page, such as bytes 100 to 300, gives from 4096 and to 0, whose unsigned
    // difference would be a huge length.
    if (from < to)
        madvise(reinterpret_cast<void*>(from), to - from, MADV_DONTNEED);
}
