#include "events/TableItemEndless.h"

#include "core/Random.h"

TableItemEndless TableItemEndless::LoadLocalCfg()
{
    dicEventEventenless = TableFiles::Load<decltype(dicEventEventenless)>(TABLE_NAME);
    Item.clear();
    for (const auto& [group, steps] : dicEventEventenless)
    {
        if (group == 1 || group == 2)
            Item.push_back(Random::Pick(steps));
        else
            Item.insert(Item.end(), steps.begin(), steps.end());
    }
    return {};
}
