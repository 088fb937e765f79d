#pragma once

#include "life/LifeRecord.h"

// Prints the economy of a life, a row for ten levels.
class LifeTable
{
public:
    void Go(const LifeRecord& record); // on, with the rows that are complete by now
    void End(const LifeRecord& record);

private:
    void Print(const LifeRecord& record, std::size_t row);

    std::size_t printed = 0;
};
