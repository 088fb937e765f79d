/*
 * Creates patients on a timer, gives them places in the queue and moves the queue up when a place
 * is freed. LoadInfo resets the counters and draws the first batch of illnesses and order counts;
 * after that OnFrame drives InitCus, which calls InsCus when the gap is over and there is room.
 * InsCus builds the figure with Create, gives it the next entries of the batch with SetIDCus and
 * sends it to a place with SetPoint. An SOS patient goes to a bed instead of the queue. ListCus,
 * in order of arrival, is what the queue, the boosts and the order checks go through.
 */
#include "gameplay/CusController.h"

#include "core/Clocks.h"
#include "core/Input.h"
#include "core/Log.h"
#include "data/GameData.h"
#include "devices/DevicesController.h"
#include "devices/DevicesMedicineStore.h"
#include "foundation/GameSetting.h"
#include "foundation/Hospitals.h"
#include "foundation/LevelKind.h"
#include "gameplay/CusManager.h"
#include "gameplay/CusOrder.h"
#include "gameplay/GameController.h"
#include "gameplay/ManagerHospital.h"
#include "gameplay/OrderKind.h"
#include "retention/PatientData.h"
#include "retention/TableIDPatient.h"
#include "scene/Templates.h"
#include "services/MyFirebaseTracking.h"
#include "staff/NurseController.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr int kPlacesToStand = 4; // besides the chairs

bool Holds(const std::vector<int>& patients, int patient)
{
    return std::find(patients.begin(), patients.end(), patient) != patients.end();
}

float PatienceOf(std::size_t upgrade)
{
    // Upgrades count from 1, their ids from 0. An upgrade of 0 would wrap round and make at()
    // throw.
    return GameData::GetPatience(GameSetting::PatienceID.at(upgrade - 1), 0);
}

// While an empty tube stands at his bed, his next wish is still to come.
bool WaitsForThings(const Ref<CusObject>& cus)
{
    // Orders from the check-up count at once, the others not before isCheckOrder is set.
    return (cus->isCheckOrder && !cus->Lst_IdOrder.empty()) || !cus->Lst_OrderCheck.empty();
}
}

void CusController::OnEnable()
{
    Instance = Ref<CusController>(this);
    _cusInit = ManagerHospital::Instance->_cusInit;
}

void CusController::OnDisable()
{
    // By now another controller may have taken over Instance, and that one must stay.
    if (Instance == Ref<CusController>(this))
        Instance = {};
}

void CusController::OnFrame()
{
    // While the level stands still, neither the timer of the next patient nor the other arrivals
    // move on.
    if (!GameSetting::LevelRuns())
        return ResetHand();
    if (Input::TouchBegan())
        ResetHand();
    CheckShowHand();
    InitCus();
    others.Step();
}

void CusController::LoadInfo()
{
    SetDefault();
    others.Load();
    LoadLevelUnlockItem();
    RandomListCus();
}

void CusController::SetDefault()
{
    // The wait before the first patient. An emergency rush is asked for first, so it wins if both
    // modes hold.
    _timeCreateCus = GameSetting::isEmergencyRush() ? GameSetting::Event_TimeFirstCus
                     : GameSetting::isMiniEndLess() ? GameSetting::E_TimeFirstCus.at(0)
                                                    : GameSetting::TimeFirstCus;
    _speedCus = GameSetting::SpeedCus;
    _timeCus = 0;
    MaxCusInit = MinCusInit = CusWays = Way = cusInit = 0;
    ListTimeInitWay = GameSetting::ListTimeInitWay;
    ListCusWays = GameSetting::ListCusWays;

    // These are static and outlive the controller, so without the reset the counts of the last
    // level would run on into this one.
    GameSetting::CoinCusFinish = GameSetting::CusFinishOrder = GameSetting::CusOutOrder = GameSetting::totalSmile = 0;
    GameSetting::hadCusOut = GameSetting::CusOut = GameSetting::CusTrash = false;
    GameSetting::countServedOrder = GameSetting::countServedOrderUsingFastTravel = GameSetting::countServedOrder1s = 0;
    GameSetting::countCusFreeze = GameSetting::countTreatPatient = GameSetting::countPlacePatientGreen = 0;
    GameSetting::countCleanBed = GameSetting::countStopWeather = 0;
}

void CusController::LoadPatience()
{
    LoadChairPoint();
    Patience2 = PatienceOf(2);
    Patience3 = PatienceOf(3);
    Patience4 = PatienceOf(4);
    Patience5 = PatienceOf(5);
    TimeWait_Cus = GameSetting::TimeWait + Patience2 + Patience3 + Patience4;
    // Upgrade 5 serves the SOS patients where there are emergencies, and the ordinary ones
    // elsewhere. With a TimeWait of 30 and 5 seconds for each upgrade, ordinary patients wait 45
    // seconds in the first case and 50 in the second.
    if (Hospitals::HasEmergencies())
    {
        Patience6 = PatienceOf(6);
        Patience7 = PatienceOf(7);
        TimeWait_CusSos = GameSetting::TimeWait + Patience5 + Patience6 + Patience7;
    }
    else
        TimeWait_Cus += Patience5;
    const std::array seconds{Patience2, Patience3, Patience4, Patience5, Patience6, Patience7};
    for (std::size_t index = 0; index < Patience.size(); ++index)
        ShowComfort(index + 2, seconds.at(index));
}

void CusController::LoadChairPoint()
{
    // The upgrade gives a number of chairs, cut to those that exist. With 1 of 2 chairs, newest is
    // 1: chair 1 and queue place 1 are shown, chair 0 and place 0 hidden, and Point_Cus is 5.
    const auto chairs = std::min(static_cast<std::size_t>(PatienceOf(1)), Chair.size());
    Point_Cus = kPlacesToStand + static_cast<int>(chairs);
    const std::size_t newest = Chair.size() - chairs; // the last chair comes first: it is the nearer one
    for (std::size_t chair = 0; chair < Chair.size(); ++chair)
    {
        NextPoint.at(chair)->Object()->Active(chair >= newest);
        Chair[chair]->Active(chair >= newest);
    }
    const std::string shown =
        "LV_Unlock" + std::to_string(GameSetting::IDHospital()) + "_Chair" + std::to_string(chairs - 1);
    // Without a chair, newest equals Chair.size(), so this return has to come before
    // Chair[newest]. The preference makes the presentation happen once for each hospital and
    // number of chairs.
    if (!GameSetting::isPlayGame || chairs == 0 || Preferences::GetInt(shown) != 0)
        return;
    Preferences::SetInt(shown, 1);
    Present(Chair[newest], newest);
}

void CusController::ShowComfort(std::size_t upgrade, float seconds)
{
    // Three countings meet here: upgrade 3 is Patience[1] and levels[2]. It is shown if it adds
    // seconds and the player's level has reached the one that unlocks it.
    const auto comfort = Patience.at(upgrade - 2);
    const auto& levels = GameSetting::PatienceUnlockLevel;
    const bool owned = seconds > 0 && upgrade <= levels.size() && GameData::OnGetLevel() >= levels[upgrade - 1];
    comfort->Active(owned);
    const std::string shown =
        "LV_Unlock" + std::to_string(GameSetting::IDHospital()) + "Patience" + std::to_string(upgrade);
    if (!GameSetting::isPlayGame || !owned || GameData::GetRankUpgrade(shown, 0) != 0)
        return;
    GameData::SetRankUpgrade(shown, 1);
    Present(comfort, upgrade);
}

// Once, as the level begins: before that, a picture or a popup hides it.
void CusController::Present(const Ref<GameObject>& comfort, std::size_t effect) const
{
    // The clip is optional, and an effect number beyond the list is passed over.
    if (const auto clips = comfort->Get<ClipPlayer>())
        clips->Play("H.Patience");
    if (effect < EffPatience.size())
        EffPatience[effect]->Play();
}

void CusController::InitCus()
{
    if (GameSetting::Mode == LevelMode::Patients && MaxCusInit >= GameSetting::Cus)
        return;
    // The time also runs while the queue is full or a tutorial is on. If the gap is over by then,
    // the next patient comes in the first frame that allows it.
    _timeCus += Clocks::FrameTime();
    if (TutorialManage::isTutorial || _timeCus < _timeCreateCus || MinCusInit >= Point_Cus)
        return;
    ++cusInit;
    InsCus(false);
    _timeCus = 0;
    _timeCreateCus = NextGap();
}

float CusController::NextGap()
{
    // With ListCusWays {3, 2}, the first two calls return the short gap, the third ends the wave
    // and returns TimeInit; then one short gap and another TimeInit follow. With a single entry,
    // each wave has that size.
    ++CusWays;
    const bool second = Way == 1 && ListCusWays.size() > 1;
    if (static_cast<float>(CusWays) < ListCusWays.at(second ? 1 : 0))
        return ListTimeInitWay.at(0);
    CusWays = 0;
    Way = second ? 0 : 1;
    return GameSetting::TimeInit;
}

void CusController::InsCus(bool isCheckSos)
{
    // Raised before Create, which uses it for the name and the Index. A patient who fails to come
    // is counted too, so the number of patients in the level still adds up.
    ++MaxCusInit;
    watchAdsNMC = false;
    const std::size_t before = ListCus.size();
    try
    {
        Create(isCheckSos ? lstPatientSOS : lstCurrentPatient);
        SetIDCus(isCheckSos);
    }
    catch (const std::exception& failure)
    {
        Log::Error(std::string("a patient could not come: ") + failure.what());
        // If Create failed early, _cus is still the patient before him, who must not be removed. A
        // longer list proves that _cus is the new one.
        if (ListCus.size() > before)
            RemoveList(_cus->Object());
        ++GameSetting::CusOutOrder; // the level must not wait for him
        return;
    }
    // He takes no place in the queue, so he must not reach SetPoint, which would count him in
    // MinCusInit.
    if (isCheckSos)
        return _cus->SetBedSOS();
    SetPoint(_cus);
    MarkNew();
    MyFirebaseTracking::TrackCusInit(MaxCusInit);
}

void CusController::Create(std::vector<int>& pool)
{
    const int patient = Draw(pool);
    const IDPatientData* const row = PatientData::GetPatientData(patient);
    // Checked before anything is created, so an unknown patient leaves no object behind.
    if (!row)
        throw std::out_of_range("there is no patient " + std::to_string(patient));
    const auto object = Templates::Create(_cusInit.at(static_cast<std::size_t>(row->idPatient)).name, Object());
    if (!object)
        throw std::out_of_range("there is no figure " + std::to_string(row->idPatient));
    object->Name("patient" + std::to_string(MaxCusInit));
    object->Get<CusManager>()->SetCusScript(true, false);
    _cus = object->Get<CusObject>();
    // Figure and patient are different numbers: idPatient in the row picks the template, the skin
    // tells apart those who share it, and ID is what the patient lists hold.
    _cus->_animation->Skin(row->skinName);
    _cus->idPatient = row->ID;
    _cus->Index = MaxCusInit;
    _cus->StandAt(_pointIns->Position());
    _cus->Order(LayerCusInts);
    object->Scale(CusObject::StandingSize());
    ListCus.push_back(_cus);
}

void CusController::SetIDCus(bool isCheckSos)
{
    // Takes the front entry off a batch; an empty batch gives 0.
    const auto take = [](std::vector<int>& batch)
    {
        const int next = batch.empty() ? 0 : batch.front();
        if (!batch.empty())
            batch.erase(batch.begin());
        return next;
    };
    _cus->Cus_NumOrder = take(Lst_AllNumCusOrder);
    _cus->id_Sick = take(Lst_AllSick);
    // The type of an SOS patient is fixed, so the batch of types isn't touched for him.
    _cus->Type_Cus = isCheckSos ? CusObject::kSos : take(Lst_ALLTypeCus);
    _cus->LoadInfoOrder(isCheckSos);
    // The last order count has just been used: a new batch is drawn now, so that the next patient
    // finds one.
    if (!Lst_AllNumCusOrder.empty())
        return;
    LoadLevelUnlockItem();
    RandomListCus();
}

void CusController::MarkNew()
{
    const int patient = _cus->idPatient;
    if (Holds(lstUnlockedPatient, patient) || Holds(lstSavedPatient, patient) ||
        Holds(lstPatientEnabledEffect, patient))
        return;
    // Noted before the effect plays, so the same patient coming again in this level doesn't set it
    // off a second time.
    lstPatientEnabledEffect.push_back(patient);
    _cus->EnableEffectNewPatient();
}

void CusController::InitCusTutorials(bool onBed, int IdOrder, const std::vector<int>& ListOrder, bool isOrderDoctor)
{
    ++MaxCusInit;
    watchAdsNMC = false;
    Create(lstCurrentPatient);
    // The given order goes into the first list before SetIDCus loads the rest of his orders.
    RandomOrderCus(_cus->LstOrder1, IdOrder, ListOrder);
    if (IdOrder > 0)
        RemoveOrder(IdOrder);
    SetIDCus(false);
    SetPoint(_cus);
    _cus->way.EnterQueue();
    // He doesn't walk in: he is put on a bed or straight onto the place that SetPoint found for
    // him.
    if (onBed)
        _cus->SetCusOnBed(isOrderDoctor);
    else
        _cus->StandAt(NextPoint.at(static_cast<std::size_t>(_cus->id_Point))->Object()->Position());
    MarkNew();
    MyFirebaseTracking::TrackCusInit(MaxCusInit);
}

void CusController::SetPoint(Ref<CusObject> cus)
{
    // InitCus compares this count with Point_Cus beforehand, so that there is room. The first
    // visible free place is taken, which means chairs before standing room.
    ++MinCusInit;
    for (std::size_t point = 0; point < NextPoint.size(); ++point)
        if (NextPoint[point]->Object()->Active() && !NextPoint[point]->isReady)
            return Occupy(point, cus);
}

void CusController::Occupy(std::size_t point, Ref<CusObject> cus)
{
    NextPoint[point]->isReady = true;
    NextPoint[point]->cus = cus;
    cus->CusMoveTo(static_cast<int>(point));
}

void CusController::SetNextPoint(int id_Point)
{
    const auto leave = [this](int point)
    {
        NextPoint.at(static_cast<std::size_t>(point))->isReady = false;
        NextPoint.at(static_cast<std::size_t>(point))->cus = {};
    };
    leave(id_Point);
    // Goes from the front, so the gap that a patient leaves is met later in the same loop. With
    // patients on places 3, 4 and 5, freeing 2 moves them to 2, 3 and 4, and 5 ends up free.
    for (std::size_t point = 0; point < NextPoint.size(); ++point)
    {
        if (!NextPoint[point]->Object()->Active() || NextPoint[point]->isReady)
            continue;
        // The earliest to have come among those who stand further back. Who sits in a chair stays
        // there, even if a chair nearer the front is free.
        const auto next =
            std::find_if(ListCus.begin(), ListCus.end(),
                         [point](const Ref<CusObject>& cus)
                         { return cus->InQueue() && !cus->isInChair && cus->id_Point > static_cast<int>(point); });
        // Nobody stands behind this place, so nobody stands behind the later ones either.
        if (next == ListCus.end())
            return;
        leave((*next)->id_Point);
        Occupy(point, *next);
    }
}

void CusController::RemoveList(Ref<GameObject> cus)
{
    std::erase_if(ListCus, [&cus](const Ref<CusObject>& one) { return one->Object() == cus; });
    cus->Destroy();
}

void CusController::RemoveListCusOut(Ref<CusObject> cus)
{
    // Unlike RemoveList, this leaves his object alive.
    std::erase(ListCus, cus);
}

void CusController::UseBootRobotService(Vec2 from, const std::function<void()>& onUsed)
{
    // onUsed is called only if something is waiting, so the boost doesn't count as used for
    // nothing.
    if (!isHaveCusOrder())
        return;
    onUsed();
    LoadUseBootRobotService(from);
}

void CusController::LoadUseBootRobotService(Vec2 from)
{
    DevicesController::Instance->LoadUseBootRobotServiceStart();
    NurseController::Instance->nurseMovement->NurseUseBootRobotService();
    for (const auto& cus : ListCus)
        if (!cus->robotService.IsComing() && WaitsForThings(cus))
            cus->UseBoostRobotService(from);
    if (const auto store = DevicesMedicineStore::Instance)
        store->UseBoostRobotService(from);
}

void CusController::UseNMP(int percent)
{
    for (const auto& cus : ListCus)
        cus->patience.Add(percent);
}

SpriteName CusController::PictureOf(int thing) const
{
    const std::pair<int, const std::vector<SpriteName>*> byIllness[] = {
        {OrderKind::kRecords, &SpritesMedicalRecorde},
        {OrderKind::kResults, &SpritesTubeFinish},
        {OrderKind::kEcgResults, &SpritesECG},
        {OrderKind::kFindings, &SpritesTubeEvaluateTest},
        {OrderKind::kEvaluatedResults, &SpritesEvaluated}};
    // These ids are the kind plus the illness, so the difference is the index: kResults + 3 gives
    // SpritesTubeFinish[3]. They have to be caught before the end, where the id itself is the
    // index.
    for (const auto& [kind, pictures] : byIllness)
        if (OrderKind::IsOneOf(kind, thing))
            return pictures->at(static_cast<std::size_t>(thing - kind));
    if (OrderKind::IsTube(thing))
        return SpritesTube.front();
    constexpr int kEmptyTubePicture = 19;
    return SpritesService.at(static_cast<std::size_t>(thing == OrderKind::kEmptyTube ? kEmptyTubePicture : thing));
}

bool CusController::HaveCusWaitInBar() const
{
    // True if no patient is in the bar, and so for an empty list too.
    return std::none_of(ListCus.begin(), ListCus.end(), [](const Ref<CusObject>& cus) { return cus->isInBar(); });
}

bool CusController::isHaveCusOrder() const
{
    // The medicine store counts as well, since the robot serves it along with the patients.
    if (const auto store = DevicesMedicineStore::Instance; store && !store->Lst_IdOrder.empty())
        return true;
    return std::ranges::any_of(ListCus, WaitsForThings);
}

void CusController::SaveNewPatientToList(int idPatient)
{
    // Neither step looks for duplicates, so this may be called once for each patient. MarkNew
    // reads the list and shows no effect for him again.
    lstSavedPatient.push_back(idPatient);
    --newPatientCount;
}

void CusController::CountServedOrder()
{
    // SetDefault clears this count for each level, but not the one below.
    ++GameSetting::countServedOrder;
    ++GameSetting::pointWcbTask3;
}
