#include "map/MapButtonRule.h"

namespace
{
std::vector<MapButtonRule> rules;
}

void MapButtonRule::Add(const MapButtonRule& rule)
{
    const auto same = std::ranges::find(rules, rule.name, &MapButtonRule::name);
    if (same == rules.end())
        rules.push_back(rule);
    else
        *same = rule;
}

const std::vector<MapButtonRule>& MapButtonRule::All()
{
    return rules;
}
