#pragma once

#include <memory>
#include <string>

// Asks for the address of a host on a thread of its own, since that may take seconds.
class HostLookup
{
public:
    explicit HostLookup(const std::string& host);

    bool IsDone() const;
    std::string Address() const; // once it is done; empty when there is none

private:
    struct Answer;
    std::shared_ptr<Answer> answer; // outlives this while the thread still asks
};
