#pragma once

#include "foundation/SingletonPersistent.h"

// The testers' panel, hidden from players.
class CheatQA final : public SingletonPersistent<CheatQA>
{
public:
    bool isDebugAndroid = false; // a test device: seasons follow its own clock
};
