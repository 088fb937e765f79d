#include "foundation/I18nManager.h"

#include "core/Log.h"
#include "engine/TemporaryFolder.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "storage/Records.h"
#include "text/Languages.h"
#include "text/Utf.h"

namespace
{
class Texts : public testing::Test
{
protected:
    void SetUp() override
    {
        Files::ShippedFolder(folder.path);
        Files::Write(folder.path / "Texts/English/Map.json", R"({"Wait": "Wait {[TIME]} and {[TIME]}", "Map": "Map"})");
        Files::Write(folder.path / "Texts/English/Broken.json", "{");
        Files::Write(folder.path / "Texts/Vietnamese/Map.json", R"({"Map": "Bản đồ"})");
        I18nManager::LoadTexts();
    }
    TemporaryFolder folder;
};
}

TEST_F(Texts, ValuesTakeTheirPlaces)
{
    EXPECT_EQ(I18nManager::GetTextI18n("Wait", {{"TIME", "05:00"}, {"NAME", "Ann"}}), "Wait 05:00 and 05:00");
    EXPECT_EQ(I18nManager::GetTextI18n("Ann"), "Ann");
    EXPECT_FALSE(I18nManager::CheckTermExist("Ann"));
}

TEST_F(Texts, TheChosenLanguageStays)
{
    I18nManager::CurrentLanguage("Klingon");
    EXPECT_EQ(I18nManager::GetTextI18n("Map"), "Map");
    I18nManager::CurrentLanguage("Vietnamese");
    EXPECT_EQ(I18nManager::GetTextI18n("Map"), "Bản đồ");
    EXPECT_EQ(Preferences::GetString("Language"), "Vietnamese");
}

TEST(TextFiles, AreReadableAndNameEachTermOnce)
{
    Log::Listen([](LogLevel level, const std::string& text) { EXPECT_EQ(level, LogLevel::Info) << text; });
    std::map<std::string, std::filesystem::path> owners;
    for (const auto& file : std::filesystem::directory_iterator(Files::ShippedFolder() / "Texts/English"))
        for (const auto& [term, text] : FromText<Languages::Terms>(Files::Read(file).value()))
        {
            EXPECT_TRUE(owners.emplace(term, file).second) << term << " in " << file << " and " << owners[term];
            EXPECT_FALSE(text.empty()) << term;
            EXPECT_TRUE(Utf::IsValid(text)) << term;
        }
    I18nManager::LoadTexts();
    EXPECT_EQ(I18nManager::GetTextI18n("Level", {{"0", "7"}}), "Level 7");
}
