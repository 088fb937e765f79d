/*
 * Registers the wardrobe's components and codes, and adds two of its popups to the showcase, each
 * with a function that opens it.
 */
#include "hospital/RegisterHospital.h"

#include "data/DataFashion.h"
#include "data/DataManager.h"
#include "hospital/FashionController.h"
#include "hospital/FashionQuest.h"
#include "map/MapFeatures.h"
#include "popups/Showcase.h"
#include "popups/UIController.h"

namespace
{
void ShowQuest()
{
    // The count is passed and SetRank called before the popup opens, so that it finds them done.
    // Claim makes the same SetRank call, but gives rewards too.
    constexpr int kSome = 8;
    DataManager::m_DataFashion().countItemCollect(kSome);
    DataManager::m_DataFashion().SetRank();
    UIController::InitUIFashionQuest();
}
}

void RegisterWardrobe()
{
    ComponentTypes::Add<FashionController>("FashionController");
    ComponentTypes::Add<FashionQuest>("FashionQuest");
    ComponentTypes::Add<InforFashion>("InforFashion");
    ComponentTypes::Add<ItemFashion>("ItemFashion");
    ComponentTypes::Add<ItemFashionQuest>("ItemFashionQuest");
    ComponentTypes::Add<RankBadge>("RankBadge");
    RegisterWardrobeCodes();
    Showcase::Add("UIFashion", [] { MapFeatures::ClickEditFashion(); });
    Showcase::Add("UIFashionQuest", ShowQuest);
}
