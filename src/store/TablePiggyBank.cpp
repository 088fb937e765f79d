/*
 * Reads the piggy bank table, which is keyed by text, and keeps the entry under "1"; the argument
 * is ignored.
 */
#include "store/TablePiggyBank.h"

TablePiggyBank TablePiggyBank::LoadLocalCfg(std::string_view)
{
    return {TableFiles::Load<OrderedMap<std::string, PiggyBankData>>(TABLE_NAME).At("1")};
}
