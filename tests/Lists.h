#pragma once

#include "app/TestGame.h"

#include <gmock/gmock.h>
#include <map>
#include <string>

// Of each list in front that hides something: on which part of its surface it follows a finger.
std::map<std::string, float> PulledParts(TestGame& game);

// There is such a list, and it can be pulled between its rows, too; arrows and the like may lie above a small part.
inline const auto kFollowEverywhere =
    testing::AllOf(testing::Not(testing::IsEmpty()), testing::Each(testing::Pair(testing::_, testing::Gt(0.85f))));
