#pragma once

#include <stdexcept>
#include <string>

// A fault in a source file, told the way compilers do, so that editors jump to it.
class SourceError final : public std::runtime_error
{
public:
    SourceError(const std::string& file, int line, const std::string& what)
        : std::runtime_error(file + ":" + std::to_string(line) + ": " + what)
    {
    }
};
