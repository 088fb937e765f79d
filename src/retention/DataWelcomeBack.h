#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "retention/RetentionKeys.h"

// The board for players who come back after a long time.
class DataWelcomeBack final : public DataManagerBase
{
public:
    std::string StorageKeyPrefix() const override { return DataKey::DataWCB::WelcomeBack; }
};
