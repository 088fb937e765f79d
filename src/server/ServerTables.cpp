#include "server/RegisterServer.h"

#include "foundation/TableTypes.h"
#include "server/TableAvatar.h"
#include "server/TableLanguage.h"
#include "server/TableRewardRate.h"
#include "text/Languages.h"

TableAvatar TableAvatar::LoadLocalCfg()
{
    return TableFiles::Load<TableAvatar>(TABLE_NAME);
}

TableLanguage TableLanguage::LoadLocalCfg()
{
    return {TableFiles::Rows<LanguageItemData>(TABLE_NAME)};
}

std::string TableLanguage::OfDevice()
{
    const std::vector<LanguageItemData> offered = LoadLocalCfg().datas;
    for (const std::string& code : Languages::OfDevice())
        for (const LanguageItemData& language : offered)
            if (language.TurnOn && language.Code == code)
                return language.Name;
    return {};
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
