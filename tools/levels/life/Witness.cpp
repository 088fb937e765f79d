#include "life/Witness.h"

#include "Film.h"
#include "app/TestDevice.h"
#include "core/Clocks.h"
#include "core/Input.h"
#include "core/Log.h"
#include "core/World.h"
#include "data/Boosters.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "draw/View.h"
#include "foundation/GameSetting.h"
#include "hospital/Upgrade.h"
#include "levelflow/GameLoseController.h"
#include "levelflow/GameWinController.h"
#include "map/MapController.h"
#include "popups/LoadingController.h"
#include "popups/UIController.h"
#include "scene/Scenes.h"
#include "services/AdvertPanel.h"
#include "storage/Files.h"
#include "tutorial/TutorialConversation.h"
#include "tutorial/TutorialManage.h"
#include "tutorial/TutorialTarget.h"
#include "ui/Button.h"

namespace
{
constexpr int kMostLost = 5;

std::string FrontPopup()
{
    constexpr const char* kNotice = "UINotificationGamePlay"; // which is part of the level
    std::string front;
    if (UIController::Instance)
        for (const auto& popup : UIController::Instance->lstPopupShow)
            if (popup && popup->ActiveInTree() && popup->Name() != kNotice)
                front = popup->Name();
    return front;
}

int AllBoosters()
{
    int count = 0;
    for (const Booster& booster : Boosters::All())
        count += DataManager::m_DataCurrency().GetBoost(booster.type);
    return count;
}

// Whether a tap beside what a lesson points at leads on.
bool IsOnlyInTheWay(const GameObject& button)
{
    const auto lessons = TutorialManage::Instance;
    if (!lessons || &button != &*lessons->objBlock)
        return false;
    const auto step = static_cast<std::size_t>(lessons->idStep);
    const bool isShown =
        lessons->tutorialTarget->Object()->Active() || lessons->tutorialConversation->Object()->Active();
    return !isShown || step >= TutorialManage::ListTutorial.size() ||
           TutorialManage::ListTutorial[step].TypeClick % 2 == 0;
}

// Something looks as if it could be tapped, and nothing can.
bool IsDead(const TestGame& game)
{
    bool looksReady = false;
    for (const auto& button : World::FindAll<Button>())
    {
        const GameObject& object = *button->Object();
        if (!button->interactable || IsOnlyInTheWay(object))
            continue;
        if (game.CanTap(object))
            return false;
        const auto area = TargetArea::Of(object);
        const Vec2 edge = View::CanvasSize() / (2 * View::kPixelsPerUnit);
        looksReady = looksReady || (area && std::abs(area->middle.x) < edge.x && std::abs(area->middle.y) < edge.y);
    }
    return looksReady;
}

// True in the frame in which it comes.
bool Comes(bool now, bool& before)
{
    return now && !std::exchange(before, now);
}
}

Witness::Witness(const TestGame& game, LifeRecord& record)
    : game(game), record(record), way(Files::DataFolder() / kWay, std::ios::app)
{
    Log::Listen(
        [this](LogLevel level, const std::string& line)
        {
            if (level != LogLevel::Info)
                Tell(line);
        });
}

Witness::~Witness()
{
    Log::Listen({});
}

TenLevels& Witness::Row()
{
    const int level = GameData::OnGetLevel();
    const bool endless = GameSetting::IsEndLess() || level > LifeRecord::kLevels;
    return record.rows.at(static_cast<std::size_t>(endless ? LifeRecord::kRows - 1 : (level - 1) / 10));
}

void Witness::Tell(const std::string& fault)
{
    const bool isNew = record.Tell(fault, "on day " + std::to_string(record.day) + " before level " +
                                              std::to_string(GameData::OnGetLevel()) + " in " + Scenes::Current() +
                                              ", after " + game.LastTouched());
    if (isNew)
        Window().Shoot(Files::DataFolder() / (kPicture + std::to_string(record.CountKinds()) + ".png"));
}

void Witness::TellStuck(const std::string& fault)
{
    if (!std::exchange(record.isStuck, true))
        Tell(fault);
}

void Witness::Look()
{
    record.clock = Clocks::Utc();
    if (Input::TouchBegan())
    {
        touched = Clocks::Real();
        if (!GameSetting::LevelRuns())
            Write(game.LastTouched());
    }
    CountTime();
    CountPopups();
    CountEnds();
    CheckPopups();
    CheckAnswers();
}

void Witness::Write(const std::string& what)
{
    way << "day " << record.day << ", " << Clocks::Real() << " s, level " << GameData::OnGetLevel() << ' ' << what
        << std::endl;
}

void Witness::CountTime()
{
    constexpr double kLongWay = 900, kLongLevel = 2400;
    const bool runs = GameSetting::isPlayGame && !GameSetting::isEndGame;
    const double frame = TestDevice::frameLength;
    (runs ? Row().inLevels : Row().between) += frame;
    inside = runs ? inside + frame : 0;
    aside = runs ? 0 : aside + frame;
    if (aside > kLongWay || inside > kLongLevel)
        TellStuck(std::string(runs ? "the level doesn't end" : "no level begins") + "; in front is " + front);
}

// What opens while a finger has just been there was asked for, and so was the choice of a decoration, to which the view
// travels first.
void Witness::CountPopups()
{
    constexpr double kAnswer = 0.25;
    constexpr const char* kAfterTravel = "UISelectDecor";
    const std::string now = FrontPopup();
    if (now == front)
        return;
    const bool isOnMap = GameSetting::STATE_GAME == StateGame::MAP;
    if (!now.empty() && now != kAfterTravel && isOnMap && Clocks::Real() - touched > kAnswer)
    {
        ++Row().unasked;
        Write(now + " by itself");
    }
    front = now;
}

void Witness::CountEnds()
{
    if (Comes(static_cast<bool>(GameLoseController::Instance), lost))
    {
        ++Row().lost;
        CountLoss();
    }
    if (Comes(static_cast<bool>(GameWinController::Instance), won))
        WriteWin();
    lost = static_cast<bool>(GameLoseController::Instance);
    won = static_cast<bool>(GameWinController::Instance);
}

// A hard step is anybody's own choice.
void Witness::CountLoss()
{
    if (GameSetting::DifficultLevel() > 1)
        return;
    ++record.lostHere;
    if (record.lostHere > record.mostLost)
    {
        record.mostLost = record.lostHere;
        record.hardestLevel = GameData::OnGetLevel();
    }
    if (record.lostHere == kMostLost + 1)
        Tell("level " + std::to_string(GameData::OnGetLevel()) + " was lost more than " + std::to_string(kMostLost) +
             " times running");
}

void Witness::WriteWin()
{
    constexpr int kEnough = 8; // endless levels, while there are others
    record.lostHere = record.starts = 0;
    ++record.wins;
    const bool endless = GameSetting::IsEndLess();
    record.endless += endless;
    record.inARow = endless ? record.inARow + 1 : 0;
    if (record.inARow > kEnough && GameData::OnGetLevel() <= LifeRecord::kLevels)
        TellStuck("nothing leads on from the endless levels of hospital " + std::to_string(GameSetting::IDHospital()));

    // The level has been counted: the row is that of the one before.
    const int level = GameData::OnGetLevel() - 1;
    TenLevels& row = endless ? record.rows.back() : record.rows.at(static_cast<std::size_t>((level - 1) / 10));
    const auto& map = DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
    ++row.won;
    row.day = record.day;
    row.coinsLeft = map.CurrentCoin();
    row.gemsLeft = DataManager::m_DataCurrency().CurrentGem();
    row.boostersLeft = AllBoosters();
    row.stars = DataManager::GetDataHospital(GameSetting::IDHospital()).TotalStars();
    row.keys = map.TotalKeys();
    row.ranks = 0;
    for (const Upgrade& upgrade : Upgrade::All())
        row.ranks += upgrade.Rank() - 1;
    const auto next = Upgrade::Recommended();
    row.best = next.empty() ? 0 : next[0].NextRank().price;
    row.cheapest = row.best;
    for (const Upgrade& upgrade : next)
        row.cheapest = std::min(row.cheapest, upgrade.NextRank().price);
}

// The time of its patients runs on below.
void Witness::CheckPopups()
{
    constexpr double kShort = 0.7; // in which one may still go
    covered = GameSetting::LevelRuns() && !front.empty() ? covered + TestDevice::frameLength : 0;
    if (covered <= kShort)
        return;
    Tell(front + " lies over a running level");
    covered = 0;
}

// What was won may fly for a while, or something new is shown.
void Witness::CheckAnswers()
{
    constexpr double kOften = 0.25, kPatience = 2, kShow = 6; // seconds
    if (GameSetting::STATE_GAME != StateGame::MAP)
        dead = unlooked = 0;
    else
        unlooked += TestDevice::frameLength; // the clock may jump
    if (unlooked < kOften)
        return;
    const double passed = std::exchange(unlooked, 0);
    const bool isFree = MapController::IsFree();
    const std::string state = isFree ? "the map" : front + " or a show";
    const std::string now = state + " after " + game.LastTouched(); // which answered, if only for a moment
    const bool changes = std::exchange(seen, now) != now || LoadingController::isShow() || AdvertPanel::Instance;
    dead = changes || !IsDead(game) ? 0 : dead + passed;
    if (dead <= (isFree ? kPatience : kShow))
        return;
    Tell("nothing answers, though it looks ready: " + state);
    dead = 0;
}
