#include "map/MapButtonRule.h"

namespace
{
std::vector<MapButtonRule> rules;
}

void MapButtonRule::Add(const MapButtonRule& rule)
{
    if (std::ranges::find(rules, rule.name, &MapButtonRule::name) == rules.end())
        rules.push_back(rule);
}

const std::vector<MapButtonRule>& MapButtonRule::All()
{
    return rules;
}
