/*
 * Prints the rows of a life as a table while it goes on. Go prints rows once they are full, End
 * prints the rest, and the count of printed rows keeps the two from printing one twice.
 */
#include "life/LifeTable.h"

#include <cstdio>

namespace
{
constexpr const char* kHead =
    "| levels | day | lives lost | one level | between two | coins earned | spent | left | ranks here | "
    "next: cheapest / \"Best choice\" | gems + / − / left | boosters used / left | stars, keys | popups unasked |\n"
    "|---|---|---|---|---|---|---|---|---|---|---|---|---|---|\n";
}

void LifeTable::Go(const LifeRecord& record)
{
    // The last row, for endless levels, is left to End, as it isn't full at ten.
    while (printed + 1 < record.rows.size() && record.rows[printed].won == 10)
        Print(record, printed);
    std::fflush(stdout);
}

void LifeTable::End(const LifeRecord& record)
{
    for (std::size_t row = printed; row < record.rows.size(); ++row)
        if (record.rows[row].won > 0)
            Print(record, row);
}

void LifeTable::Print(const LifeRecord& record, std::size_t row)
{
    const TenLevels& ten = record.rows[row];
    if (printed == 0)
        std::fputs(kHead, stdout);
    printed = row + 1;
    // Row 3 holds the levels 31 to 40.
    const int first = static_cast<int>(row) * 10 + 1;
    const std::string levels =
        row + 1 == record.rows.size() ? "endless" : std::to_string(first) + "–" + std::to_string(first + 9);
    // Time in levels is shared among all tries, time between them among wins: 1200 s with 10 won
    // and 2 lost give 1.7 min, and 300 s between give 30 s.
    std::printf("| %s | %d | %d | %.1f min | %.0f s | %d | %d | %d | %d | %d / %d | %d / %d / %d | %d / %d | %d, %d | "
                "%d |\n",
                levels.c_str(), ten.day, ten.lost, ten.inLevels / 60 / (ten.won + ten.lost), ten.between / ten.won,
                ten.coinsEarned, ten.coinsSpent, ten.coinsLeft, ten.ranks, ten.cheapest, ten.best, ten.gemsEarned,
                ten.gemsSpent, ten.gemsLeft, ten.boostersUsed, ten.boostersLeft, ten.stars, ten.keys, ten.unasked);
}
