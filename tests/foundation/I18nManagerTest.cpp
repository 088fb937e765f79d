/*
 * Exercises the lookup of texts, the choice of language and the check of translations. The Texts
 * fixture writes a small set of files into a temporary folder and makes it the shipped folder, so
 * its tests don't depend on the real texts; the last test reads the real ones instead. Setting a
 * language by CurrentLanguage counts as the player's choice, while the argument of LoadTexts is
 * only a default.
 */
#include "foundation/I18nManager.h"

#include "core/Log.h"
#include "engine/TemporaryFolder.h"
#include "foundation/TranslationCheck.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "storage/Records.h"
#include "text/Languages.h"
#include "text/Utf.h"

#include <gmock/gmock.h>

namespace
{
class Texts : public testing::Test
{
protected:
    void SetUp() override
    {
        Files::ShippedFolder(folder.path);
        Files::Write(folder.path / "Texts/English/Map.json", R"({"Wait": "Wait {[TIME]} and {[TIME]}", "Map": "Map"})");
        // This file isn't valid JSON; the other texts must load all the same.
        Files::Write(folder.path / "Texts/English/Broken.json", "{");
        Files::Write(folder.path / "Texts/Vietnamese/Map.json", R"({"Map": "Bản đồ"})");
        I18nManager::LoadTexts();
    }
    TemporaryFolder folder;
};
}

TEST_F(Texts, ValuesTakeTheirPlaces)
{
    // Each occurrence of a placeholder is filled, a value without a placeholder is ignored, and an
    // unknown term comes back as its own text.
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

TEST_F(Texts, TheDevicesLanguageHoldsUntilThePlayerChooses)
{
    // The dots are names that every folder has, so a mere look for a folder of that name would
    // accept them.
    for (const char* const unknown : {"Klingon", "..", "."})
    {
        I18nManager::LoadTexts(unknown);
        EXPECT_EQ(I18nManager::CurrentLanguage(), "English");
    }
    I18nManager::LoadTexts("Vietnamese");
    EXPECT_EQ(I18nManager::GetTextI18n("Map"), "Bản đồ");
    I18nManager::CurrentLanguage("English");
    I18nManager::LoadTexts("Vietnamese");
    EXPECT_EQ(I18nManager::GetTextI18n("Map"), "Map");
}

TEST(Translations, TellWhatDiffersFromTheEnglishTexts)
{
    // French may swap the places of {[0]} and {[1]} in "Time", but its "Sale" names {[1]} where
    // English has {[0]}. Messages come sorted by language, then by term.
    const TextsByLanguage texts{
        {"English", {{"Map", "Map"}, {"Time", "{[0]} of {[1]}"}, {"Sale", "-{[0]}%"}}},
        {"French", {{"Time", "{[1]}, {[0]}"}, {"Sale", "-{[1]}%"}, {"Plan", "Plan"}, {"Map", "\U000F0000"}}},
        {"German", {{"Time", "{[0]} von {[1]}"}, {"Sale", "-{[0]}%"}}}};
    EXPECT_THAT(CheckTranslations(texts),
                testing::ElementsAre("Texts/French: \"Map\" has a letter that no font has: \U000F0000",
                                     "Texts/French: \"Plan\" isn't in the English texts",
                                     "Texts/French: \"Sale\" has other values to fill in than the English text",
                                     "Texts/German: \"Map\" is missing"));
}

TEST(TextFiles, AreReadableAndNameEachTermOnce)
{
    Log::Listen([](LogLevel level, const std::string& text) { EXPECT_EQ(level, LogLevel::Info) << text; });
    for (const auto& language : std::filesystem::directory_iterator(Files::ShippedFolder() / "Texts"))
    {
        std::map<std::string, std::filesystem::path> owners;
        for (const auto& file : std::filesystem::directory_iterator(language))
            for (const auto& [term, text] : FromText<Languages::Terms>(Files::Read(file).value()))
            {
                // emplace refuses a term already present, and owners[term] then still names the
                // file that had it first.
                EXPECT_TRUE(owners.emplace(term, file).second) << term << " in " << file << " and " << owners[term];
                EXPECT_FALSE(text.empty()) << term;
                EXPECT_TRUE(Utf::IsValid(text)) << term;
            }
    }
    I18nManager::LoadTexts();
    EXPECT_EQ(I18nManager::GetTextI18n("Level", {{"0", "7"}}), "Level 7");
}
