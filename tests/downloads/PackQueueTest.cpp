#include "../popups/RunningGame.h"
#include "downloads/DecorEvent.h"
#include "downloads/DownloadBundle.h"
#include "downloads/DownloadBundleHospital.h"
#include "downloads/DownloadDecor.h"
#include "draw/BuiltFiles.h"
#include "foundation/GameSetting.h"
#include "foundation/TableHospitals.h"
#include "map/MapButtonBase.h"
#include "net/Http.h"
#include "net/NetworkLink.h"
#include "scene/Pack.h"
#include "scene/Templates.h"
#include "seasonal/APIGetFashionWeek.h"
#include "seasonal/DataFashionWeek.h"
#include "storage/Files.h"
#include "storage/Preferences.h"
#include "text/DateTime.h"

#include <zip.h>

namespace
{
// What the archive at this link holds: one file, which is an archive, too.
std::string Zip(const std::string& name, const std::string& content)
{
    const auto file = Files::DataFolder() / "made.zip";
    zip_t* const archive = zip_open(file.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
    zip_file_add(archive, name.c_str(), zip_source_buffer(archive, content.data(), content.size(), 0), 0);
    EXPECT_EQ(zip_close(archive), 0);
    return Files::Read(file).value();
}

class PackQueues : public RunningGame
{
protected:
    PackQueues()
    {
        NetworkLink::SetByHand(true);
        Http::AnswerWith(
            [this](const HttpRequest& request) -> HttpAnswer
            {
                if (!request.url.starts_with("https://packs/"))
                    return {.code = 200, .text = "<h1>Example Domain</h1>"};
                asked.push_back(request.url.substr(14));
                const auto found = server.find(asked.back());
                return found == server.end() ? HttpAnswer{.code = 404, .error = "gone"}
                                             : HttpAnswer{.code = 200, .text = found->second};
            });
        Play(3); // until the network is known
    }
    static HospitalItemData Hospital(int id)
    {
        HospitalItemData row;
        row.ID = id;
        row.flagDownload = "v2";
        row.Link1And = "https://packs/1";
        row.Link2And = "https://packs/2";
        row.Link3And = "https://packs/3";
        row.TimeOut = 10;
        return row;
    }
    static std::string PackOf(const std::string& name)
    {
        return Zip(name, Zip(std::string("scenes/MapHos") + name.back() + ".xml", "<Scene/>"));
    }
    static DownloadBundleHospital& Hospitals() { return *DownloadBundleHospital::Instance; }

    std::map<std::string, std::string> server;
    std::vector<std::string> asked;
};
}

TEST_F(PackQueues, TryEachLinkAndTakeNothingDamaged)
{
    const HospitalItemData hospital = Hospital(5);
    server["2"] = "no archive at all";
    Hospitals().Fetch(hospital);
    Play(1);
    EXPECT_EQ(asked, (std::vector<std::string>{"1", "2", "3"}));
    EXPECT_FALSE(Hospitals().itemDownloading);
    EXPECT_FALSE(DownloadBundleHospital::IsCurrent(hospital));

    server["3"] = Zip("hos5", "an archive with something else in it");
    server["1"] = Zip("../hos5", "x");
    Hospitals().Fetch(hospital);
    Play(1);
    EXPECT_FALSE(DownloadBundleHospital::IsCurrent(hospital));

    server["3"] = PackOf("hos5");
    asked.clear();
    Hospitals().Fetch(hospital);
    Play(1);
    EXPECT_EQ(asked, (std::vector<std::string>{"1", "2", "3"}));
    EXPECT_TRUE(DownloadBundleHospital::IsCurrent(hospital));
    EXPECT_TRUE(Hospitals().dicNeedDown.Empty());

    Files::Write(Files::DataFolder() / "hos5", "damaged since");
    EXPECT_FALSE(DownloadBundleHospital::IsCurrent(hospital));
}

TEST_F(PackQueues, PutNothingThatCannotBeOpenedInAGoodPacksPlace)
{
    HospitalItemData hospital = Hospital(5);
    server["1"] = PackOf("hos5");
    Hospitals().Fetch(hospital);
    Play(1);
    ASSERT_TRUE(DownloadBundleHospital::IsCurrent(hospital));

    hospital.flagDownload = "v3";
    server["1"] = PackOf("hos5/hos5"); // somebody has zipped the folder
    server["2"] = Zip("hos5", "no archive");
    server["3"] = Zip("hos5", Zip("scenes/MapHos4.xml", "<Scene/>")); // made of the wrong folder
    Hospitals().Fetch(hospital);
    Play(1);
    EXPECT_FALSE(DownloadBundleHospital::IsCurrent(hospital));
    EXPECT_TRUE(DownloadBundleHospital::Open(hospital));
    asked.clear();
    Hospitals().Fetch(hospital); // on the next map
    Play(1);
    EXPECT_TRUE(asked.empty()) << "it costs as much again";
}

TEST_F(PackQueues, LeaveTheGamesOwnHospitalOpenWhereThePublishedOneCannotBeRead)
{
    const HospitalItemData hospital = Hospital(5);
    server["1"] = Zip("hos5", Zip("scenes/MapHos5.xml", "<Scene"));
    Hospitals().Fetch(hospital);
    Play(1);
    EXPECT_TRUE(DownloadBundleHospital::Open(hospital)->Has("prefabs/Hospital5.xml"));
}

TEST_F(PackQueues, KnowAChangedPackOfTheSameSize)
{
    const auto own = Files::DataFolder() / "hos4.zip";
    std::string pack = Files::Read(BuiltFolder("packs") / "hos4.zip").value();
    Files::Write(own, pack);
    EXPECT_TRUE(PackQueue::IsOfThisGame("shipped://packs/hos4.zip", "hos4"));
    pack[pack.size() - 50] ^= 1; // in its checksums
    Files::Write(own, pack);
    EXPECT_FALSE(PackQueue::IsOfThisGame("shipped://packs/hos4.zip", "hos4"));
}

TEST_F(PackQueues, DontKeepAHospitalWaitingForOneThatIsGone)
{
    server["6"] = PackOf("hos6");
    HospitalItemData next = Hospital(6);
    next.Link1And = "https://packs/6";
    Hospitals().Fetch(Hospital(5));
    Hospitals().Fetch(next);
    Play(1);
    EXPECT_TRUE(DownloadBundleHospital::IsCurrent(next));
}

TEST_F(PackQueues, KeepNothingWaitingForTheNetworkThatComesWithTheGame)
{
    NetworkLink::SetByHand(false);
    Play(3);
    HospitalItemData next = Hospital(6);
    next.Link1And = "shipped://packs/hos6.zip";
    Hospitals().Fetch(Hospital(5));
    Hospitals().Fetch(next);
    EXPECT_TRUE(game.Until([&] { return DownloadBundleHospital::IsCurrent(next); }, 5));
    EXPECT_TRUE(Hospitals().dicNeedDown.Contains(5));
}

TEST_F(PackQueues, WaitLongerEachTimeAndForTheNetwork)
{
    DownloadBundle& queue = *DownloadBundle::Instance;
    queue.dicNeedDown[7] = {
        .ID = 7, .Name = "season7", .IDBundle = "1", .PlayerPrefsKey = "season", .Link1 = "https://packs/7"};
    queue.CanAutoDownloadBundle();
    Play(1);
    EXPECT_EQ(asked.size(), 1U);
    Play(2); // after 2 seconds
    EXPECT_EQ(asked.size(), 2U);
    Play(3); // after 4 more
    EXPECT_EQ(asked.size(), 2U);
    Play(1.5);
    EXPECT_EQ(asked.size(), 3U);

    NetworkLink::SetByHand(false);
    server["7"] = PackOf("season7");
    Play(60);
    EXPECT_EQ(asked.size(), 3U);
    NetworkLink::SetByHand(true);
    Play(10);
    EXPECT_EQ(Preferences::GetString("season"), "1");
}

TEST_F(PackQueues, FetchWhatCannotBeKeptOnceFromEachLink)
{
    DownloadBundle& queue = *DownloadBundle::Instance;
    const auto ask = [&](int id)
    {
        const std::string link = "https://packs/" + std::to_string(id);
        queue.dicNeedDown[id] = {.ID = id,
                                 .Name = "season" + std::to_string(id),
                                 .IDBundle = "1",
                                 .PlayerPrefsKey = "season",
                                 .Link1 = link,
                                 .Link2 = link};
        queue.CanAutoDownloadBundle();
    };
    server["7"] = "the disk is full";
    server["8"] = PackOf("season8");
    ask(7);
    ask(8);
    Play(200);
    ask(7); // on the next map
    Play(200);
    EXPECT_EQ(asked, (std::vector<std::string>{"7", "7", "8"}));
}

TEST_F(PackQueues, EachFashionWeekBringsItsOwnLook)
{
    const auto pack = [](int week)
    { return Zip("fashionweek", Zip("prefabs/UIFashionWeek" + std::to_string(week) + ".xml", "<Object/>")); };
    const auto begin = [this](int week, const std::string& version)
    {
        const std::string number = std::to_string(week);
        FashionWeekConfig config;
        config.id = config.id_bundle = config.id_fsw = week;
        config.link_download = "https://packs/" + number;
        config.flag_download = version;
        config.time_from = "2024/06/01 00:00:00";
        config.time_to = "2024/07/01 00:00:00";
        Week().Begin(config);
        Play(1);
        return Week().LoadObject("UIFashionWeek" + number);
    };
    server["5"] = pack(5);
    server["6"] = pack(6);
    EXPECT_TRUE(begin(5, "1"));
    EXPECT_TRUE(begin(6, "1"));
    EXPECT_TRUE(begin(5, "1")); // a year later
    EXPECT_TRUE(begin(5, "1"));
    EXPECT_EQ(asked, (std::vector<std::string>{"5", "6", "5"}));
    DataFashionWeek::ShowFashinWeek = false; // another start
    server.erase("5");
    EXPECT_FALSE(begin(5, "2"));
    EXPECT_TRUE(DataFashionWeek::ShowFashinWeek) << "with the look that came with the game";
    server["5"] = pack(5);
    Play(5);

    const auto button = Templates::Create("map/offer-button")->Get<MapButtonBase>();
    for (const Ref<GameObject>& picture : {Week().LoadObject("UIFashionWeek5"), Ref<GameObject>()})
    {
        button->SetPicture(picture);
        EXPECT_EQ(button->icon->Object()->ChildCount(), picture ? 1 : 0);
        EXPECT_EQ(button->icon->Get<Image>()->Enabled(), !picture);
    }
}

TEST_F(PackQueues, WinterComesEveryYearWithoutAServer)
{
    const auto theme = GameObject::Create("theme")->Add<DownloadDecor>();
    const auto old = Files::DataFolder() / "decorui1";
    Files::Write(old, "of the game's last version");
    Files::Write(Files::DataFolder() / "decorui1.zip", "the same");
    Preferences::SetInt("Download_DecorUI1", 1);
    const std::pair<DateTime, bool> days[] = {{{2024, 7, 1}, false}, {{2024, 11, 30}, false}, {{2024, 12, 25}, true},
                                              {{2025, 1, 5}, true},  {{2025, 1, 9}, false},   {{2031, 12, 31}, true},
                                              {{2032, 1, 1}, true}};
    for (const auto& [day, snows] : days)
    {
        Clocks::SetUtc(day - DateTime(1970, 1, 1) + 3600);
        theme->CheckDownloadJsonDecorEvent("");
        Play(1);
        const auto place = GameObject::Create("place", {}, false);
        place->Add<DecorEvent>()->objectName = "objWeather";
        place->Active(true);
        EXPECT_EQ(place->ChildCount() == 1, snows) << day.Text();
    }
}

TEST_F(PackQueues, ASeasonDressesTheGameWhileItsTimeRuns)
{
    const auto place = GameObject::Create("place", {}, false);
    place->Add<DecorEvent>()->objectName = "objWeather";
    const auto theme = GameObject::Create("theme")->Add<DownloadDecor>();
    server["files/Wardvale/Android/Decor_Config.json"] =
        R"({"IDRemote": "1", "IDDecorUI": "1", "FlagDownload": "3", "IDRemoteWeather": "1",
            "Url_DecorUI": "shipped://packs/decorui1.zip",
            "TimeStartWeather": "06/01/2024 00:00:00", "TimeEndWeather": "06/05/2024 00:00:00"})";
    theme->CheckDownloadJsonDecorEvent("https://packs");
    Play(1);
    EXPECT_EQ(Preferences::GetInt("Download_DecorUI1"), 3);
    place->Active(true);
    EXPECT_EQ(place->ChildCount(), 1);

    GameSetting::TimeEndWeather = "06/02/2024 00:00:00";
    const auto later = GameObject::Create("later", {}, false);
    later->Add<DecorEvent>()->objectName = "objWeather";
    later->Active(true);
    EXPECT_EQ(later->ChildCount(), 0);
}
