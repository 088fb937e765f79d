/*
 * Reads one row of the table, the one with the key 1.
 */
#include "offers/TablePiggyBank.h"

TablePiggyBank TablePiggyBank::LoadLocalCfg(std::string_view)
{
    return {TableFiles::LoadRow<PiggyBankData>(TABLE_NAME, std::string("1"))};
}
