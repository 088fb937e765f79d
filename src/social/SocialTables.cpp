#include "social/RegisterSocial.h"

#include "foundation/TableTypes.h"
#include "social/ItemCategory.h"

void RegisterSocialTables()
{
    TableTypes::Add<ListsOfRows<ItemCategory>>("EmojiConfig");
}
