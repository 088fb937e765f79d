/*
 * Checks which copy of a table gets loaded when a built-in and a downloaded one both exist, and
 * that enciphered tables come back as plain text. The fixture points Files at a temporary folder
 * with built-in tables under shipped/Data and downloads under player/Database. Tests then change a
 * file, GameSetting::_stateDatabase or the VersionApp preference and load again. The two copies
 * differ in content, so the loaded value tells which one was taken.
 */
#include "foundation/TableFiles.h"

#include "core/Log.h"
#include "engine/TemporaryFolder.h"
#include "foundation/EncryptEditor.h"
#include "foundation/EncryptUtils.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "retention/TableItemWCB.h"
#include "storage/Files.h"

namespace
{
// A built-in table "Word" and a downloaded one.
class TableFilesTest : public testing::Test
{
protected:
    void SetUp() override
    {
        Files::ShippedFolder(folder / "shipped");
        Files::DataFolder(folder / "player");
        Files::Write(folder / "shipped/Data/Word.json", "[\"built-in\"]");
        Files::Write(folder / "player/Database/Word.json", "[\"downloaded\"]");
        // A download is passed over when this preference differs from AppVersion, so the two are
        // made equal before each test.
        Preferences::SetString("VersionApp", GameConstan::AppVersion);
    }

    // Loads anew on each call, so a change of file or setting shows in the next call. An empty
    // list would make at(0) throw.
    static std::string Word() { return TableFiles::Load<std::vector<std::string>>("Word").at(0); }

    TemporaryFolder folder;
};
}

TEST_F(TableFilesTest, TheDownloadedCopyCountsForThisVersionOnly)
{
    EXPECT_EQ(Word(), "downloaded");

    GameSetting::_stateDatabase = STATEDATABASE::LOCAL;
    EXPECT_EQ(Word(), "built-in");

    // The state leaves LOCAL again so that the old version alone can be the reason for the
    // built-in table.
    GameSetting::_stateDatabase = STATEDATABASE::DEV;
    Preferences::SetString("VersionApp", "0.9");
    EXPECT_EQ(Word(), "built-in");

    Preferences::SetString("VersionApp", GameConstan::AppVersion);
    std::filesystem::remove(folder / "player/Database/Word.json");
    EXPECT_EQ(Word(), "built-in");
}

TEST_F(TableFilesTest, AnUnreadableDownloadGivesWayToTheBuiltInTable)
{
    std::vector<std::string> errors;
    Log::Listen([&](LogLevel level, const std::string& text)
                { level == LogLevel::Error ? errors.push_back(text) : void(); });

    // "[7]" has to come last: errors.back() is then the report on its element, which is a number
    // where a string belongs, and "[0]" is that element's place.
    for (const auto* text : {"[]", "{}", "null", "[\"down", "[7]"})
    {
        Files::Write(folder / "player/Database/Word.json", text);
        EXPECT_EQ(Word(), "built-in") << text;
    }
    // The listener refers to the local errors, so it is taken off before the ASSERT below, which
    // may leave the function early.
    Log::Listen({});

    ASSERT_EQ(errors.size(), 4u); // each kind of fault once
    EXPECT_NE(errors.back().find("Database/Word.json"), std::string::npos) << errors.back();
    EXPECT_NE(errors.back().find("[0]"), std::string::npos) << errors.back();
}

// Rows as most tables have them, and a list by which they are read one by one.
struct Bed
{
    int Price = 0;
    std::vector<int> Ranks;
};
FIELDS(Bed, Price, Ranks)

TEST_F(TableFilesTest, ADownloadThatLacksSomethingGivesWay)
{
    Files::Write(folder / "shipped/Data/Beds.json",
                 R"({"1": {"Price": 5, "Ranks": [1, 2]}, "2": {"Price": 5, "Ranks": [1, 2, 3], "Old": 1}})");
    // The first case is taken despite another row order, a zero Price, a missing Old and an
    // unknown New. Its row 2 has two ranks where the built-in row has three, which is enough, as
    // the shortest built-in list has two. The others fail on a row 3 without Ranks, an absent row
    // 2, a null row, a row without Price and a list of one rank.
    struct
    {
        const char* text;
        bool counts;
    } const cases[] = {
        {R"({"2": {"Price": 0, "Ranks": [7, 8]}, "1": {"Price": 7, "Ranks": [7, 8], "New": 1}})", true},
        {R"({"1": {"Price": 7, "Ranks": [1, 2]}, "2": {"Price": 7, "Ranks": [1, 2]}, "3": {"Price": 7}})", false},
        {R"({"1": {"Price": 7, "Ranks": [1, 2]}})", false},
        {R"({"1": {"Price": 7, "Ranks": [1, 2]}, "2": null})", false},
        {R"({"1": {"Price": 7, "Ranks": [1, 2]}, "2": {"Ranks": [1, 2]}})", false},
        {R"({"1": {"Price": 7, "Ranks": [1, 2]}, "2": {"Price": 7, "Ranks": [1]}})", false},
    };
    for (const auto& [text, counts] : cases)
    {
        Files::Write(folder / "player/Database/Beds.json", text);
        const auto beds = TableFiles::Load<OrderedMap<int, Bed>>("Beds");
        EXPECT_EQ(beds.At(1).Price, counts ? 7 : 5) << text;
    }
}

TEST_F(TableFilesTest, ATableThatIsNowhereReachesTheCaller)
{
    EXPECT_THROW(TableFiles::LoadFileJson("Sentence"), BadValue);
    EXPECT_THROW(TableFiles::LoadFileJson("../player/secret"), std::exception);
}

TEST_F(TableFilesTest, ReadsWhatOpensslEnciphered)
{
    Files::ShippedFolder("tests/foundation/tables");
    GameSetting::_stateDatabase = STATEDATABASE::LIVE;

    EXPECT_EQ(TableFiles::LoadFileJson("WelcomeBack_Task"), Files::Read("tests/foundation/tables/sample.json"));
    const auto days = TableItemWCB::LoadLocalCfg().datas; // keyed 3, 1, 2 in the file
    ASSERT_EQ(days.size(), 3u);
    EXPECT_EQ(days[0].Num_Reward, 500);
    EXPECT_EQ(days[2].Time, 259200);
}

TEST_F(TableFilesTest, EnciphersAFolderOnceAndBack)
{
    const std::string plain = "{\"name\": \"Grüße\"}";
    const auto file = folder / "shipped/Data/inner/Table.json";
    Files::Write(file, plain);

    EncryptEditor::EncryptAllFilesInFolder(folder / "shipped");
    const auto enciphered = Files::Read(file);
    // The second run must leave enciphered files alone, or one decryption would no longer give the
    // plain text back.
    EncryptEditor::EncryptAllFilesInFolder(folder / "shipped");
    EXPECT_EQ(Files::Read(file), enciphered);
    EXPECT_NE(enciphered, plain);

    EncryptEditor::DecryptAllFilesInFolder(folder / "shipped");
    EXPECT_EQ(Files::Read(file), plain);
    EXPECT_THROW(EncryptUtils::DecryptText(*enciphered, "another password"), std::runtime_error);
}
