#include "RunningGame.h"
#include "core/Log.h"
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

TEST_F(Openers, TheLevelPopupHasTwoForms)
{
    config->tableGameConfig.ControlUpgrade_ABTest = 1;
    UIController::InitUISellectLevel();
    EXPECT_EQ(asked, "Prefabs/UI/Map/UISellectLevel_1");
}
