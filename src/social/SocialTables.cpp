#include "social/RegisterSocial.h"

#include "foundation/TableTypes.h"
#include "social/ItemCategory.h"
#include "social/WordFilterManager.h"

void RegisterSocialTables()
{
    TableTypes::Add<ListsOfRows<ItemCategory>>("EmojiConfig");
    TableTypes::Add<WordFilterManager::Sources>("BadWords");
}
