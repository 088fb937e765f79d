/*
 * Collects faults in the record's fixed arrays, which hold no pointers and so can be shared
 * between processes. Tell files a fault by its text, and the other two read the table.
 */
#include "life/LifeRecord.h"

#include <algorithm>

namespace
{
template <std::size_t Size>
void Write(const std::string& text, std::array<char, Size>& place)
{
    const std::size_t length = std::min(text.size(), Size - 1);
    std::copy_n(text.begin(), length, place.begin());
    place[length] = 0;
}
}

bool LifeRecord::Tell(const std::string& what, const std::string& where)
{
    // Zeros fill the rest, so whole arrays can be compared. Texts that agree in their first 199
    // characters are one kind.
    std::array<char, std::tuple_size_v<decltype(Fault::what)>> kept{};
    Write(what, kept);
    // Places fill from the front, so the first empty one means that the kind is new.
    const auto place =
        std::ranges::find_if(faults, [&](const Fault& fault) { return fault.count == 0 || fault.what == kept; });
    // A known kind is only counted. When all places are taken, a new kind is dropped.
    if (place == faults.end() || place->count++ > 0)
        return false;
    place->what = kept;
    Write(where, place->where);
    return true;
}

int LifeRecord::CountKinds() const
{
    return static_cast<int>(std::ranges::count_if(faults, [](const Fault& fault) { return fault.count > 0; }));
}

std::string LifeRecord::Faults() const
{
    std::string text;
    for (const Fault& fault : faults)
        if (fault.count > 0)
            text += std::string(fault.what.data()) + ", " + std::to_string(fault.count) + " times, first " +
                    fault.where.data() + "\n";
    return text;
}
