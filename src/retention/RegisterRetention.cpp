#include "retention/RegisterRetention.h"

void RegisterRetention()
{
    RegisterRetentionTables();
}
