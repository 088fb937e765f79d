/*
 * Picks one point's rows in the order of the table without sorting by Tap, so the table must list
 * them in that order.
 */
#include "minigames/care/TableMiniGamePoints.h"

std::vector<TapPointRow> TableMiniGamePoints::Of(int pointClass, int point)
{
    std::vector<TapPointRow> taps;
    for (TapPointRow& row : TableFiles::Rows<TapPointRow>(TABLE_NAME))
        if (row.Class == pointClass && row.Point == point)
            taps.push_back(std::move(row));
    return taps;
}
