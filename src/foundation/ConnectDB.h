#pragma once

#include "foundation/LevelTables.h"
#include "foundation/SharedTables.h"
#include "foundation/TableFiles.h"

// Everything that is read from the configuration tables, under one name.
class ConnectDB final : public TableFiles, public LevelTables, public SharedTables
{
};
