#pragma once

#include <cstddef>

// How often this program asked for memory with `new`.
class Allocations
{
public:
    static std::size_t Count();
};
