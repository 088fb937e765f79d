#include "RunningGame.h"
#include "core/Log.h"
#include "data/DataIAP.h"
#include "data/DataManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/SharedRows.h"

namespace
{
// Which template each opener asks for, as long as the popups are missing.
class Openers : public RunningGame
{
protected:
    void SetUp() override
    {
        config = GameConfigManager::Instance;
        Log::Listen(
            [this](LogLevel, const std::string& text)
            {
                constexpr std::string_view kMissing = "not built yet: ";
                if (text.starts_with(kMissing))
                    asked = text.substr(kMissing.size());
            });
    }
    void TearDown() override { Log::Listen({}); }

    Ref<GameConfigManager> config;
    std::string asked;
};
}

TEST_F(Openers, GreatDealsLookLikeTheirPack)
{
    DataIAP& iap = DataManager::GetDataModel().iap;
    auto& rows = config->tableGreatDealsABTest.datas;
    rows.assign(3, {});
    iap.SetInt("IDPackGreatDeal", 2);
    const auto opens = [](const std::string& name)
    {
        UIController::InitUIGreatDeals();
        const auto popup = Interface().GetActiveUIPopup("Prefabs/UI/Map/" + name);
        if (popup)
            popup->OnHide(false);
        return static_cast<bool>(popup);
    };
    for (const auto& [look, name] : {std::pair{0, "UIGreatDeals"}, {1, "UIGreatDeals1"}, {4, "UIGreatDeals4"}})
    {
        rows[1].TypeUI = look;
        EXPECT_TRUE(opens(name)) << name;
    }
    rows[2].TypeUI = 3;
    iap.SetInt("NoAdsPackageNo_ads", 1);
    EXPECT_TRUE(opens("UIGreatDeals3"));
}

TEST_F(Openers, TheLevelPopupHasTwoForms)
{
    config->tableGameConfig.ControlUpgrade_ABTest = 1;
    UIController::InitUISellectLevel();
    EXPECT_EQ(asked, "Prefabs/UI/Map/UISellectLevel_1");
}

TEST_F(Openers, AMissingScreenLetsItsChainGoOn)
{
    int steps = 0;
    UIController::InitThankUpdate([&] { ++steps; });
    EXPECT_EQ(steps, 1);
    EXPECT_FALSE(Interface().imgOverlay->Active());
}
