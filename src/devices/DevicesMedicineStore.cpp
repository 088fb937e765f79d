/*
 * Runs a counter with its own queue of customers. OnFrame lets them in at intervals, and Order has
 * the one in front name his things after a short thought. LoadNurseServe ticks these off and saves
 * up the money until the last one, when IeFinish pays out, sends him away and moves the others up.
 * The routines take the first entry of _ListCus to be the customer being served, so nothing else
 * may remove him meanwhile.
 */
#include "devices/DevicesMedicineStore.h"

#include "core/Clocks.h"
#include "core/Random.h"
#include "data/DataAchievement.h"
#include "data/DataManager.h"
#include "events/EventRacingManager.h"
#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelKind.h"
#include "gameplay/CusController.h"
#include "gameplay/CusManager.h"
#include "gameplay/CusMedicineStore.h"
#include "gameplay/CusObject.h"
#include "gameplay/CusRobotService.h"
#include "gameplay/LevelTime.h"
#include "gameplay/ManagerHospital.h"
#include "gameplay/UIGameplay.h"
#include "retention/TableIDPatient.h"
#include "scene/Templates.h"
#include "seasonal/DataHappinessTask.h"

namespace
{
constexpr float kThinks = 0.5f; // seconds until he says what he needs
constexpr const char* kRobot = "Robot";

std::vector<int> DrawOrder()
{
    // Without a list for this counter a single thing is picked from the general one. Otherwise the
    // drawn order may stand for several things.
    if (GameSetting::List_ID_OrderMedicineStore.empty())
        return {Random::Pick(GameSetting::List_ID_Order)};
    const int order = Random::Pick(GameSetting::List_ID_OrderMedicineStore);
    return PatientDraws::ThingsOf(order);
}
}

void DevicesMedicineStore::OnEnable()
{
    Instance = Ref<DevicesMedicineStore>(this);
    Btn_ClickNurse->AddListener({this, &DevicesMedicineStore::ClickDevices});
    Devices::OnEnable();
}

void DevicesMedicineStore::OnDisable()
{
    Devices::OnDisable();
    Btn_ClickNurse->RemoveListeners();
    // Cleared just when it still points here, so that a counter enabled in the meantime keeps its
    // place.
    if (Instance == Ref<DevicesMedicineStore>(this))
        Instance = {};
}

void DevicesMedicineStore::LoadInfo()
{
    // Routines and the pending help go first, as they would otherwise carry on with customers that
    // are destroyed below.
    StopAll();
    Cancel(kRobot);
    for (const auto& customer : std::exchange(_ListCus, {}))
        customer->Object()->Destroy();
    Lst_IdOrder.clear();
    _CusOrder->Show({});
    _AniDoor->Active(false);
    _isCheckStart = _isCheckInsFisrtCus = _isCusOrder = false;
    _timeCus = 0;
    _CountCoinItem = 0;
    isUnlock = true;
}

void DevicesMedicineStore::OnFrame()
{
    // Customers here count towards the level's number of patients, so in that mode the counter
    // stops letting people in once the number is reached.
    const bool allCame =
        GameSetting::Mode == LevelMode::Patients && CusController::Instance->MaxCusInit >= GameSetting::Cus;
    if (!Works() || !_isCheckStart || allCame)
        return;
    _timeCus += Clocks::FrameTime();
    // One point always stays free: with four points a third customer may come, as 2 + 1 < 4, but
    // no fourth. The time runs on while the queue is full, so the next one comes as soon as there
    // is room.
    if (_timeCus >= _timeCreateCus && _ListCus.size() + 1 < _NextPoint.size())
        InsCus();
}

void DevicesMedicineStore::InsCus()
{
    ++CusController::Instance->MaxCusInit;
    _timeCus = 0;
    _isCheckInsFisrtCus = true;
    const IDPatientData& look = Random::Pick(GameConfigManager::Instance->tableIDPatient.datas);
    const TemplateName& figure = ManagerHospital::Instance->_cusInit.at(static_cast<std::size_t>(look.idPatient));
    const auto person = Templates::Create(figure.name, Object()->Parent());
    person->Get<CusObject>()->_animation->Skin(look.skinName);
    person->Get<CusManager>()->SetCusScript(false, true);
    const auto customer = person->Get<CusMedicineStore>();
    // The size is read before he is added, so it is the number of people ahead of him: 0 sends him
    // straight to the counter.
    customer->Begin(_PointStart->Position(), orderCus, static_cast<int>(_ListCus.size()));
    _ListCus.push_back(customer);
}

void DevicesMedicineStore::Order()
{
    StartRoutine(IeOrder());
}

Routine DevicesMedicineStore::IeOrder()
{
    AudioManager::Door_slide_open();
    _AniDoor->Active(true);
    const Until thought = LevelTime(kThinks);
    co_await thought;
    AudioManager::PlaySoundShowBubble();
    // The list stays empty while he thinks, so a thing brought too early is ignored by
    // LoadNurseServe.
    Lst_IdOrder = DrawOrder();
    _CusOrder->Show(Lst_IdOrder);
    _isCusOrder = true;
}

void DevicesMedicineStore::LoadNurseServe(int thing)
{
    const auto order = std::find(Lst_IdOrder.begin(), Lst_IdOrder.end(), thing);
    if (order == Lst_IdOrder.end())
        return;
    // Takes off one copy, so a customer who wants the same thing twice has to be served twice.
    Lst_IdOrder.erase(order);
    _CountCoinItem += CusManager::Revenue(thing);
    EventRacingManager::CountServed(thing);
    if (!Lst_IdOrder.empty())
        return _CusOrder->Show(Lst_IdOrder);
    _isCusOrder = false;
    CusController::Instance->CountServedOrder();
    EventRacingManager::AddScore(RaceScore::PatientHealed, 1);
    StartRoutine(IeFinish());
}

void DevicesMedicineStore::Pay()
{
    AudioManager::PlaySoundCoin();
    // The savings are emptied as they are read, so the next customer starts at 0. Things worth 30
    // and a fixed part of 10 make 40 before any booster.
    int coins = std::exchange(_CountCoinItem, 0) + GameSetting::CoinCusFinishBed;
    if (GameSetting::isUsingDoubleRevenue)
        coins *= static_cast<int>(ConnectDB::Booster(BOOST_TYPE::DoubleRevenue).Effect);
    GameSetting::CoinCusFinish += coins;
    _CusOrder->ShowCoins(coins);
    if (GameSetting::Type == GoalType::Smiles)
        ++GameSetting::totalSmile;
    if (!UIGameplay::Instance)
        return;
    UIGameplay::Instance->CollectCoins(_CusOrder->Object()->Position(), coins);
    // The totals must have been raised by now, since the text shows the one that belongs to the
    // level's goal.
    UIGameplay::Instance->SetTextComplete(GameSetting::Type == GoalType::Coins    ? GameSetting::CoinCusFinish
                                          : GameSetting::Type == GoalType::Smiles ? GameSetting::totalSmile
                                                                                  : GameSetting::CusFinishOrder,
                                          true);
}

Routine DevicesMedicineStore::IeFinish()
{
    ++GameSetting::CusFinishOrder;
    ++GameSetting::countTreatPatient;
    DataManager::GetDataModel().achievement.HealPatients(1);
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::PatientHealed, 1);
    Pay();
    _ListCus.front()->AniFinish();
    const Until pleased = LevelTime(1);
    co_await pleased;
    _CusOrder->Show({});
    _AniDoor->Active(false);
    AudioManager::Door_slide_close();
    _ListCus.front()->Leave();
    // He is taken out after he was told to leave, and the others then get their new index as their
    // place: whoever was at 2 moves to 1.
    _ListCus.erase(_ListCus.begin());
    for (std::size_t place = 0; place < _ListCus.size(); ++place)
        _ListCus[place]->MoveUp(static_cast<int>(place));
}

void DevicesMedicineStore::UseBoostRobotService(Vec2 from)
{
    // A second use while help is in flight does nothing, and neither does one before the customer
    // has ordered.
    if (Lst_IdOrder.empty() || IsPending(kRobot))
        return;
    std::vector<Ref<Image>> wanted = _CusOrder->pictures;
    std::erase_if(wanted, [](const auto& picture) { return !picture->Object()->Active(); });
    CusRobotService::Fly(from, wanted);
    // What gets served is decided on landing, so things the nurse brings during the flight aren't
    // served twice.
    Later(kRobot, CusRobotService::kFlight, [this] { ServeAll(); });
}

void DevicesMedicineStore::ServeAll()
{
    // Loops over a copy, because LoadNurseServe erases from the list itself.
    for (const int thing : std::vector(Lst_IdOrder))
    {
        // Each thing counts as a served order here: of three, two are counted in this loop and the
        // last by LoadNurseServe. By hand, all three together count once.
        if (Lst_IdOrder.size() > 1) // the last one counts in any case
            CusController::Instance->CountServedOrder();
        LoadNurseServe(thing);
    }
}
