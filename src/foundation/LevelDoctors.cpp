/*
 * Copies the doctor rows of a hospital into GameSetting and brings the saved doctors up to what
 * the player's level calls for. The first pass opens stations and counts doctors due and owned;
 * the second closes the gap.
 */
#include "foundation/GameSetting.h"
#include "foundation/LevelTables.h"
#include "foundation/TableFiles.h"
#include "hospital/GameData.h"

void LevelTables::LoadInfoDoctor(int hospital)
{
    const auto rows = TableFiles::Load<OrderedMap<int, std::vector<TableinfoDoctor>>>("UnlockDoctor").At(hospital);
    const int level = GameData::OnGetLevel();
    const int stations = static_cast<int>(rows.size());

    GameSetting::LoadInfoDoctor_.clear();
    int due = 0, owned = 0;
    for (int station = 1; const TableinfoDoctor& row : rows)
    {
        GameSetting::LoadInfoDoctor_[station - 1] = {row.ID, row.Lv_unlock, row.LevelUnlockBs};
        if (level > row.Lv_unlock && GameData::GetDataDoctor(station).numDoctor == 0)
            GameData::SetDataDoctor(station, 0);
        // Strictly above: with rows 5, 10 and 8, 20, level 12 makes 2 + 1 = 3 due, but level 5
        // none.
        due += (level > row.Lv_unlock) + (level > row.LevelUnlockBs);
        owned += GameData::GetDataDoctor(station).numDoctor;
        ++station;
    }

    // Owning one at each of those two stations leaves one missing, and the first station gets it.
    for (int station = 1; station <= stations && owned < due; ++station)
        if (GameData::GetDataDoctor(station).numDoctor == 1)
        {
            GameData::SetDataDoctor(station, 0);
            ++owned;
        }
}
