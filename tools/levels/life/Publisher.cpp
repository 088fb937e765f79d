#include "life/Publisher.h"

#include "Film.h"
#include "core/World.h"
#include "downloads/DownloadBundleFashion.h"
#include "downloads/DownloadBundleHospital.h"
#include "draw/BuiltFiles.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableFashions.h"
#include "foundation/TableHospitals.h"
#include "map/MapButtonColumn.h"
#include "popups/UIController.h"
#include "seasonal/MonthlyEvents.h"
#include "storage/Files.h"
#include "ui/Button.h"

#include <cstdlib>

namespace
{
constexpr double kOpens = 1, kArrives = 3;                                                      // seconds
constexpr const char* kWays[] = {"btnFashion", "btnSeasonPass", "btnFashionWeek", "btnDevice"}; // the last is the book

const GameObject* Front()
{
    const auto popup = UIController::Instance->currentPopup;
    return popup && popup->ActiveInTree() ? &*popup : nullptr;
}

// With all that is drawn: a picture whose pack has just gone mustn't be.
void Watch(TestGame& game, double seconds)
{
    constexpr double kApart = 0.1;
    constexpr Window kSmall{320, 180};
    for (double time = 0; time < seconds; time += kApart)
    {
        game.Seconds(kApart);
        kSmall.Shoot(Files::DataFolder() / "arrival.png");
    }
}

// The map's columns scroll.
bool Finds(TestGame& game, const char* way)
{
    for (const auto& column : World::FindAll<MapButtonColumn>())
        if (!game.CanTap(way) && game.CanTap(*column->btnArrowDown->Object()))
        {
            game.Tap(*column->btnArrowDown->Object());
            game.Seconds(1);
        }
    return game.CanTap(way);
}

void TapRound(TestGame& game)
{
    constexpr int kEnough = 12;
    int taps = 0;
    for (const auto& button : World::FindAll<Button>())
        if (const GameObject* const popup = Front();
            taps < kEnough && popup && button && button->Object()->IsUnder(*popup) && game.CanTap(*button->Object()))
        {
            game.Tap(*button->Object());
            game.Seconds(1);
            ++taps;
        }
}

// As after each login.
void AskForEvents()
{
    MonthlyEvents::Forget();
    MonthlyEvents::CheckMonth();
}

void ComeBack(TestGame& game, Newcomer& player)
{
    constexpr int kPatience = 200;
    for (int i = 0; i < kPatience && !game.CanTap("btnPlay"); ++i)
        player.ActOnce();
}
}

Publisher::Publisher(const std::filesystem::path& folder, int edition)
    : folder(folder), version(std::to_string(edition)), server(folder)
{
    const std::string build = BuiltFolder("packs").parent_path().parent_path();
    const std::string publish = "python3 tools/packs/publish.py '" + folder.string() + "' " +
                                std::string(ContentServer::kAddress) + " " + version + " '" + build + "'";
    if (std::system(publish.c_str()) != 0)
        throw std::runtime_error("nothing could be published");
    PublishEvents();
}

// Two seasons and two festivals take turns.
void Publisher::PublishEvents()
{
    const std::string server = std::getenv("WARDVALE_SERVER"), number = version.size() % 2 == 0 ? "13" : "14";
    const auto set = [&](const char* event, const char* ownNumber, const std::string& pack)
    {
        AskRealServer({.url = server + event,
                       .form = {{"id_bundle", number},
                                {ownNumber, number},
                                {"link_download", std::string(ContentServer::kAddress) + "/" + pack},
                                {"flag_download", version}}});
    };
    set("set_season", "id_ssp", "seasonpass" + number + ".zip");
    set("set_festival", "id_fsw", "fashionweek.zip");
}

// As if all of it had been on its way until now.
void Publisher::ExchangeAll()
{
    version += "+";
    PublishEvents();
    AskForEvents();
    GameConfigManager& tables = *GameConfigManager::Instance;
    tables.tableFashions.flagDownload = version;
    DownloadBundleFashion::Instance->Fetch(tables.tableFashions);
    for (HospitalItemData& hospital : tables.tableHospitals.At(GameSetting::IDWorldMap))
        if (hospital.ID == GameSetting::IDHospital() && DownloadBundleHospital::IsInPack(hospital))
        {
            hospital.flagDownload = version;
            DownloadBundleHospital::Instance->Fetch(hospital);
        }
}

int Publisher::ShowRound(TestGame& game, Newcomer& player)
{
    int seen = 0;
    AskForEvents(); // a festival shows itself only once its pack is there
    for (const char* const way : kWays)
    {
        ComeBack(game, player);
        if (!Finds(game, way)) // he isn't far enough
            continue;
        game.Tap(way);
        Watch(game, kOpens);
        ExchangeAll();
        Watch(game, kArrives);
        Window().Shoot(folder / (std::string(way) + ".png"));
        TapRound(game);
        ++seen;
    }
    ComeBack(game, player);
    return seen;
}
