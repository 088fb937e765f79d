#include "data/DataFashion.h"
#include "data/DataManager.h"
#include "downloads/DownloadBundle.h"
#include "downloads/DownloadBundleFashion.h"
#include "foundation/SharedTables.h"
#include "foundation/TableFashions.h"
#include "hospital/NurseFashions.h"
#include "scene/Pack.h"
#include "staff/StaffWard.h"

namespace
{
class Outfit : public StaffWard
{
protected:
    void SetUp() override
    {
        StaffWard::SetUp();
        SharedTables::LoadFashionName();
    }
};

std::string Worn(const Figure& figure)
{
    std::string skins;
    for (const auto& skin : figure.skins)
        skins += skin.substr(skin.rfind('/') + 1) + ' ';
    return skins;
}
}

TEST_F(Outfit, IsPlainUntilItsPackIsThere)
{
    DownloadBundle::assetBundleFashion = nullptr;
    auto& worn = DataManager::m_DataFashion();
    worn.currentBody(5);
    worn.currentHead(2);
    Nurse().nurseFashions->LoadIndexSkin();
    EXPECT_EQ(worn.currentBody(), 5);
    EXPECT_EQ(Worn(*Nurse().anmin), "Full head-02 bangs-02 hair-02 body-00 leg-00 accessory-00 tray-1 ");

    DownloadBundleFashion::Instance->Fetch(TableFashions::LoadLocalCfg());
    game.Seconds(0.5);
    EXPECT_EQ(Worn(*Nurse().anmin), "Full head-02 bangs-02 hair-02 body-05 leg-00 accessory-00 tray-1 ");
}

TEST_F(Outfit, IsPlainAltogetherWhenOnePartIsMissing)
{
    const auto outfit = Nurse().nurseFashions->loadSkinMcFashion;
    outfit->headIndex = 1;
    outfit->shoesIndex = 99;
    outfit->trayIndex = 3;
    outfit->UpdateCharacterSkin();
    EXPECT_EQ(Worn(*Nurse().anmin), "Full head-00 bangs-00 hair-00 body-00 leg-00 accessory-00 tray-3 ");
}
