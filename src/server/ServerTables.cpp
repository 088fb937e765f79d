#include "server/RegisterServer.h"

#include "foundation/TableTypes.h"
#include "server/TableAvatar.h"
#include "server/TableLanguage.h"
#include "server/TableRewardRate.h"

TableAvatar TableAvatar::LoadLocalCfg()
{
    return TableFiles::Load<TableAvatar>(TABLE_NAME);
}

TableLanguage TableLanguage::LoadLocalCfg()
{
    return {TableFiles::Rows<LanguageItemData>(TABLE_NAME)};
}

TableRewardRate TableRewardRate::LoadLocalCfg()
{
    return TableFiles::Load<TableRewardRate>(TABLE_NAME);
}

void RegisterServerTables()
{
    TableTypes::Add<TableAvatar>("Avatar");
    TableTypes::Add<TableRewardRate>("FreeRewardRate");
    TableTypes::Add<KeyedRows<LanguageItemData>>("Language");
}
