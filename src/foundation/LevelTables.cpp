/*
 * Loads the tables of a level, a hospital or a mini-game and copies the matching row into the
 * static fields of GameSetting, here called State. LoadInfoLevel fills three static maps first,
 * and the SetData methods then look the level up in them. LoadInfoItem narrows the list of orders
 * that SetDataCus has written, so it has to run after it: a later SetDataCus brings the locked
 * orders back. LoadInfoDoctor also changes the player's own data through GameData.
 */
#include "foundation/LevelTables.h"

#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LoadedTutorials.h"
#include "foundation/TableHospitals.h"

namespace
{
using State = GameSetting;

// Puts the kind of play and the hospital into the table's name: "GamePlay" for hospital 3 becomes
// "GamePlay_3", in endless play "GamePlayEndLess_3". The row type must fit the table that is
// named.
template <class Row>
OrderedMap<int, Row> OfHospital(const std::string& name, int hospital)
{
    const std::string endless = GameSetting::IsEndLess() ? "EndLess_" : "_";
    return TableFiles::Load<OrderedMap<int, Row>>(name + endless + std::to_string(hospital));
}

// Patients would wait for ever for a thing that the player hasn't got yet.
void LeaveOutLocked()
{
    constexpr int kGroups = 200; // from here on an order stands for several things, whatever there is
    const auto isLocked = [](int order)
    {
        // An order that belongs to an item is judged by that item's unlock level alone. One
        // without an item counts as locked below kGroups and stays from there on.
        for (const auto& [position, item] : State::LoadInfoItem_)
            if (item.ID_Order_Item == order)
                return item.Lv_unlock_Item > GameData::OnGetLevel();
        return order < kGroups;
    };
    auto& orders = State::List_ID_Order;
    // At level 5 an order whose item unlocks at 8 goes, since 8 > 5. An order 250 without an item
    // stays, since it isn't below 200.
    std::erase_if(orders, isLocked);
    // Groups alone aren't enough: at least one order for a single thing has to remain. The first
    // item can fill in because LoadInfoItem has already brought its unlock level down to the
    // player's.
    if (std::ranges::none_of(orders, [](int order) { return order < kGroups; }))
        orders.push_back(State::LoadInfoItem_.at(0).ID_Order_Item);
}

// Replaces the shared hospital table before it reads from it, so GameConfigManager::Instance must
// exist by now.
void CopyHospital(int hospital)
{
    auto& hospitals = GameConfigManager::Instance->tableHospitals;
    hospitals = TableHospitals::LoadLocalCfg();
    // Hospitals count from 1 and the rows of a world map from 0, so hospital 1 is row 0. A number
    // outside the table fails in at().
    const HospitalItemData& row = hospitals.At(State::IDWorldMap).at(static_cast<std::size_t>(hospital - 1));
    State::CoinBed = static_cast<int>(row.CoinBed);
    State::CoinCusFinishBed = static_cast<int>(row.CoinCusFinishBed);
    State::SpeedMove = row.SpeedDoctor;
    // Cuts the fraction off: 2.9 becomes 2.
    State::SpeedDoctorNPC = std::trunc(row.SpeedDoctorNPC);
}
}

void LevelTables::LoadInfoLevel(int level)
{
    const int hospital = State::IDHospital();
    _tableGameplay = OfHospital<TableGameplay>("GamePlay", hospital);
    _tableCusOrder = OfHospital<TableCusOrder>("CusOrder", hospital);
    TableinfoCus_ = OfHospital<TableinfoCus>("TimeCus", hospital);
    LoadedTutorials::TutorialGamePlay =
        TableFiles::Load<std::vector<DataTutorialGamePlay>>("Tutorials" + std::to_string(hospital));

    // These three read the maps loaded above, so they can't come earlier. Each looks for the level
    // by itself: if one table lacks it, only that table's values stay as they were, and the
    // hospital's values are copied all the same.
    SetDataGameplay(level);
    SetDataCus(level);
    SetDataLoadCus(level);
    CopyHospital(hospital);
}

// Looks in the map that was loaded last. Called by itself with another level, it stays with the
// hospital and the kind of play of that load.
void LevelTables::SetDataGameplay(int level)
{
    const TableGameplay* const row = _tableGameplay.Find(level);
    if (!row)
        return;
    State::Level = row->Level;
    State::Mode = row->Mode;
    State::Type = row->Type;
    State::Cus = row->Cus;
    State::Time = row->Time;
    State::Condition1 = row->Condition1;
    State::Condition2 = row->Condition2;
    State::Goal1 = row->Goal1;
    State::Goal2 = row->Goal2;
    State::Goal3 = row->Goal3;
    State::Weather = row->Weather;
    State::Difficulty = row->Difficulty;
    State::OpenDifficulty = row->DifficultLevel;
    State::SpeedCus = row->SpeedCus;
    State::TimeFirstCus = row->TimeFirstCus;
}

// Overwrites List_ID_Order with the table's full list, locked items included; LoadInfoItem thins
// it out afterwards.
void LevelTables::SetDataCus(int level)
{
    const TableCusOrder* const row = _tableCusOrder.Find(level);
    if (!row)
        return;
    State::AllCus = row->AllCus;
    State::Check = row->Check;
    State::TypeCus = row->TypeCus;
    State::List_ID_Order = row->List_ID_Order;
    State::NumOrder = row->NumOrder;
    State::CusOrder = row->CusOrder;
}

void LevelTables::SetDataLoadCus(int level)
{
    const TableinfoCus* const row = TableinfoCus_.Find(level);
    if (!row)
        return;
    State::TimeWait = row->TimeWait;
    State::TimeInit = row->TimeInit;
    State::TimeStartSOS = row->TimeStartSOS;
    State::TimeMachineWaterAuto = row->TimeMachineWaterAuto;
    State::StateWaterAuto = row->StateWaterAuto;
    State::ListCusWays = row->ListCusWays;
    State::ListTimeInitWay = row->ListTimeInitWay;
    // The field and its column have different names here, so a search for one doesn't find the
    // other.
    State::ListCusSos = row->NumSOS;
    State::Sos_time_init = row->Sos_time_init;
    State::TimeWaterAutor = row->Weather;
}

// Needs a table with at least one row, as the first item is used without a check. The hospital is
// part of the table's name here, while LoadInfoDoctor passes it as the second argument.
void LevelTables::LoadInfoItem(int hospital)
{
    const auto rows =
        TableFiles::LoadRow<std::vector<TableLevelUnlock>>("LevelUnlock_Hosp" + std::to_string(hospital), 1);
    State::LoadInfoItem_.clear();
    // The keys are positions from 0 in the order of the table, not the items' IDs. That makes
    // at(0) the first row below and in LeaveOutLocked.
    for (int position = 0; const TableLevelUnlock& row : rows)
        State::LoadInfoItem_[position++] = {row.ID, row.Name, row.Lv_unlock, row.ID_Order};
    auto& first = State::LoadInfoItem_.at(0);
    // Lowers the level but never raises it: with the player at 2, an unlock level of 4 becomes 2
    // and one of 1 stays. It must happen before LeaveOutLocked, which compares these levels.
    first.Lv_unlock_Item = std::min(first.Lv_unlock_Item, GameData::OnGetLevel()); // there is always one
    LeaveOutLocked();
}

void LevelTables::LoadInfoAdsUpgrade()
{
    const auto rows = TableFiles::LoadRow<std::vector<AdsUiUpgrade>>("AdsBelongToUpgrade", 1);
    // Emptied first, or a shorter table would leave old entries behind its last position.
    State::LoadInfoAdsUpgrade_.clear();
    for (int position = 0; const AdsUiUpgrade& row : rows)
        State::LoadInfoAdsUpgrade_[position++] = {.ID = row.ID,
                                                  .Active = row.Active,
                                                  .Name = row.Name,
                                                  .KeyI2 = row.KeyI2,
                                                  .LevelUnlock = row.LevelUnlock,
                                                  .Open = row.Open,
                                                  .Limit = row.Limit,
                                                  .RewardAds = row.RewardAds};
}

// Works in two passes. The first gives each station that has opened its first doctor and counts
// how many are due and owned in all; the second adds second doctors until the two counts meet.
void LevelTables::LoadInfoDoctor(int hospital)
{
    const auto rows = TableFiles::LoadRow<std::vector<TableinfoDoctor>>("UnlockDoctor", hospital);
    const int level = GameData::OnGetLevel();
    const int stations = static_cast<int>(rows.size());

    GameSetting::LoadInfoDoctor_.clear();
    int due = 0, owned = 0;
    for (int station = 1; const TableinfoDoctor& row : rows)
    {
        // Positions in this map count from 0, while GameData counts stations from 1.
        GameSetting::LoadInfoDoctor_[station - 1] = {row.ID, row.Lv_unlock, row.LevelUnlockBs};
        // Only an empty station gets a doctor here, so running this again for the same level hires
        // nobody twice. The level must be past the unlock level: with 3 in the table, the doctor
        // comes at 4.
        if (level > row.Lv_unlock && GameData::GetDataDoctor(station).numDoctor == 0)
            GameData::SetDataDoctor(station, 0);
        // A row adds 0, 1 or 2. With 3 and 8 in the table, level 5 makes one doctor due and level
        // 10 makes two.
        due += (level > row.Lv_unlock) + (level > row.LevelUnlockBs);
        // Asks GameData again rather than before the hiring above, so that a doctor who has just
        // come is counted.
        owned += GameData::GetDataDoctor(station).numDoctor;
        ++station;
    }

    // Goes by the total, from the first station up. With due at 3 and two stations of one doctor
    // each, the first gets another and the loop ends. Stations with none or with two are passed
    // over.
    for (int station = 1; station <= stations && owned < due; ++station)
        if (const DoctorItem hired = GameData::GetDataDoctor(station); hired.numDoctor == 1)
        {
            // The list may be empty; the doctor then doesn't count as a man, and the new one gets
            // 0 only beside a man.
            const bool isMan = !hired.IdGender.empty() && hired.IdGender.front() == 1;
            GameData::SetDataDoctor(station, isMan ? 0 : 1); // so that the two can be told apart
            ++owned;
        }
}

void LevelTables::LoadInfoMiniGamePullPin(int level)
{
    const auto rows = TableFiles::Load<OrderedMap<int, TableinfoMiniGamePullPin>>("Minigame_PullPin");
    // The row lies inside the local table, which therefore has to live until the last field is
    // copied.
    const TableinfoMiniGamePullPin* const row = rows.Find(level);
    if (!row)
        return;
    State::IDLevelMiniGame = row->Level;
    State::IDMiniGame = 0; // that is one of the testers' list
    State::PinLevel = row->LevelMode;
    State::PinMode = row->ModePin;
    State::PinGoal = row->Goal;
    State::PinNumReal = row->NumReal;
    State::PinNumFake = row->NumFake;
    State::RewardID = row->ListIDReward;
    State::RewardNum = row->NumReward;
    State::ListBonusReward = row->ListBonusReward;
    State::SpeedRandom = row->SpeedRandom;
    State::StateOnOff = row->StateOnOff;
    State::PlusSpeed = row->PlusSpeed;
    State::TypeWin = row->TypeWin;
}

// Finds its row by hospital, not by level. The values go to fields of their own, so those that
// SetDataGameplay wrote for the normal level stay.
void LevelTables::LoadInfoMiniGameEndless(int hospital)
{
    const auto rows = TableFiles::Load<OrderedMap<int, TableinfoMiniGameEndless>>("MinigameEndless");
    const TableinfoMiniGameEndless* const row = rows.Find(hospital);
    if (!row)
        return;
    State::M_Mode = row->Mode;
    State::M_Type = row->Type;
    State::M_Condition1 = row->Condition1;
    State::M_Condition2 = row->Condition2;
    State::M_Time = row->Time;
    State::M_Goal1 = row->Goal1;
    State::M_Goal2 = row->Goal2;
    State::M_Goal3 = row->Goal3;
    State::E_TimeFirstCus = row->E_TimeFirstCus;
    State::E_SpeedCus = row->E_SpeedCus;
    State::E_TimeWait = row->E_TimeWait;
    State::E_TimeInit = row->E_TimeInit;
    State::E_Weather = row->E_Weather;
    State::E_ListCusWays0 = row->E_ListCusWays0;
    State::E_ListTimeInitWay0 = row->E_ListTimeInitWay0;
    State::E_ListCusWays1 = row->E_ListCusWays1;
    State::E_ListTimeInitWay1 = row->E_ListTimeInitWay1;
    State::E_ListCusWays2 = row->E_ListCusWays2;
    State::E_ListTimeInitWay2 = row->E_ListTimeInitWay2;
    State::E_Ratio = row->E_Ratio;
}

// Also goes by hospital and writes only the Event_ fields, beside those of the normal level and of
// the endless mini-game.
void LevelTables::LoadInfoEmergencyRush(int hospital)
{
    const auto rows = TableFiles::Load<OrderedMap<int, TableinfoEvenyEndlessLevel>>("Event_EmergencyRush");
    const TableinfoEvenyEndlessLevel* const row = rows.Find(hospital);
    if (!row)
        return;
    State::Event_Mode = row->Event_Mode;
    State::Event_Type = row->Event_Type;
    State::Event_Condition1 = row->Event_Condition1;
    State::Event_Condition2 = row->Event_Condition2;
    State::Event_Goal = row->Event_Goal;
    State::Event_TimeInit = row->Event_TimeInit;
    State::Event_TimeWait = row->Event_TimeWait;
    State::Event_TimeFirstCus = row->Event_TimeFirstCus;
}
