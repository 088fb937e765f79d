#include "life/LifeRecord.h"

#include <cstring>

void LifeRecord::Tell(const std::string& fault)
{
    const std::size_t length = std::strlen(faults.data());
    const std::string line = fault.substr(0, faults.size() - length - 2) + "\n";
    if (length + line.size() < faults.size())
        std::memcpy(faults.data() + length, line.c_str(), line.size() + 1);
}
