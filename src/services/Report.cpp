#include "services/Report.h"

#include "data/DataLoginUtils.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"

Analytics::Parameters WithContext(Analytics::Parameters parameters, unsigned context)
{
    const auto add = [&](ReportContext part, const char* name, auto value)
    {
        if (context & part)
            parameters[name] = std::to_string(value());
    };
    add(kLevel, "Level", GameData::OnGetLevel);
    add(kPlayedLevel, "Level", [] { return GameSetting::Num_Levels; });
    add(kHospital, "Hospital", [] { return GameSetting::IDHospital(); });
    add(kWorldMap, "WorldMap", [] { return GameSetting::IDWorldMap; });
    add(kUser, "User_id", DataLoginUtils::SyncUserId);
    return parameters;
}
