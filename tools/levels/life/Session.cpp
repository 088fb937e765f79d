#include "life/Session.h"

#include "RealServer.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "data/DataLoginUtils.h"
#include "data/DataSyncUtils.h"
#include "data/GameData.h"
#include "data/HeartController.h"
#include "foundation/GameSetting.h"
#include "life/Night.h"
#include "life/Reopening.h"
#include "net/NetworkLink.h"
#include "scene/Scenes.h"
#include "server/SaveChoice.h"
#include "server/ServerLogin.h"

#include <csignal>
#include <random>

namespace
{
constexpr int kWins = 8;          // and he puts it away
constexpr double kLooksAtWin = 5; // seconds, where one is enough

std::uint64_t SeedOf(const Life::Plan& plan, const LifeRecord& record)
{
    return static_cast<std::uint64_t>(plan.seed) * 1'000'000 + static_cast<std::uint64_t>(record.clock) % 1'000'000;
}
}

Session::Session(const Life::Plan& plan, LifeRecord& record, const std::filesystem::path& save)
    : plan(plan), record(record), game(SeedOf(plan, record), save, record.clock), witness(game, record),
      accountant(witness), promises(witness), books(record.books), rows(record.rows)
{
    NetworkLink::SetByHand(true); // as the program does
    GoOnline();
    if (plan.isLive)
        publisher.emplace(save / "published", record.day);
    std::mt19937_64 dice(SeedOf(plan, record));
    if (plan.killedWithin > 0)
        end = std::uniform_real_distribution(20.0, plan.killedWithin)(dice);
    stays = std::uniform_real_distribution(0.0, 40.0)(dice);
    World::AddStep(Phase::Picture, [this] { Look(); });
}

void Session::Look()
{
    if (Reopening::IsCopy())
        return;
    hasGame = hasGame || !plan.hasDevices || HasGame();
    if (!hasGame) // what this device's older one pays is gone with it
    {
        record.books = books;
        record.rows = rows;
    }
    else if (!Scenes::Current().starts_with("SceneDownload"))
    {
        witness.Look();
        accountant.Look();
        promises.Look();
    }
    KillInTime();
}

// From the other device, with all that he has won there.
bool Session::HasGame()
{
    return ServerLogin::Instance && ServerLogin::Instance->isLogin &&
           DataLoginUtils::SyncLoginType() == LoginType::Account && !SaveChoice::Instance->IsChooseData();
}

void Session::KillInTime()
{
    if (end == 0 || Clocks::Real() < end)
        return;
    ++record.kills;
    std::raise(SIGKILL);
}

void Session::Play()
{
    Newcomer player(game, plan.habits);
    player.Start();
    if (plan.hasDevices && DataLoginUtils::SyncLoginType() != LoginType::Account)
    {
        FacebookManager::account = {"77", "Ann", "secret"};
        ServerLogin::Instance->LoginByFacebook();
    }
    Night night(game, player, witness);
    Reopening reopening(game, witness);
    while (!record.isStuck && (!HasEnough() || (plan.staysOpen && !record.over)))
    {
        if (plan.staysOpen && night.Falls())
            night.Pass();
        reopening.Look();
        player.ActOnce();
    }
    if (plan.isBrief)
        game.Seconds(kLooksAtWin);
    if (plan.hasDevices)
    {
        end = 0; // what isn't uploaded stays on this device
        game.Until([] { return DataLoginUtils::SyncAllDatas() == 0 && !DataSyncUtils::IsNeedSync(); });
    }
    if (publisher && !record.isStuck)
        publisher->ShowRound(game, player);
    accountant.CheckPresents();
    promises.Check();
}

bool Session::HasEnough()
{
    if (GameSetting::isPlayGame && !GameSetting::isEndGame)
        left = Clocks::Real();
    const bool isOnMap = GameSetting::STATE_GAME == StateGame::MAP || (plan.isBrief && record.wins > 0);
    const bool isLast = plan.lastLevel == LifeRecord::kLevels;
    record.over = isOnMap && GameData::OnGetLevel() > plan.lastLevel && (!isLast || record.endless >= plan.endless);
    const bool hasWon =
        isOnMap && (plan.isBrief ? record.wins > 0 : record.wins >= kWins && Clocks::Real() > left + stays);
    record.isTired = hasWon || (left < Clocks::Real() && !HeartController::MayPlay());
    return record.over || record.isTired;
}
