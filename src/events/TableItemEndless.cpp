#include "events/TableItemEndless.h"

#include "core/Random.h"

TableItemEndless TableItemEndless::LoadLocalCfg()
{
    const auto hasSteps = [](const auto& groups)
    {
        if (std::ranges::any_of(groups, [](const auto& group) { return group.second.empty(); }))
            throw BadValue("a group is empty");
    };
    dicEventEventenless = TableFiles::Load<decltype(dicEventEventenless)>(TABLE_NAME, hasSteps);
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
