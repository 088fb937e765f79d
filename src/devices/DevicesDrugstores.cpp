/*
 * Moves the pharmacist between up to four shelves and shows the pharmacy's level. In each running
 * frame StartGetJob lets him rest if all shelves are full; otherwise GetJob picks a shelf and
 * DoctorWork walks him there and starts the filling. He then stays until FinishWork clears the
 * flags, which makes the next choice possible.
 */
#include "devices/DevicesDrugstores.h"

#include "core/Clocks.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/UpgradeData.h"

namespace
{
std::string ShownLevelKey()
{
    return TableDevices::ShownKey("Drugstores");
}

bool IsFull(const TypeMedicine& shelf)
{
    // A shelf that isn't active needs no filling and counts as full.
    return !shelf.Object()->Active() || shelf.Min >= shelf.Max;
}
}

void DevicesDrugstores::OnEnable()
{
    Instance = Ref<DevicesDrugstores>(this);
    LoadInfo();
}

void DevicesDrugstores::OnDisable()
{
    if (Instance == Ref<DevicesDrugstores>(this))
        Instance = {};
}

void DevicesDrugstores::OnFrame()
{
    const bool runs = GameSetting::LevelRuns();
    if (runs)
        StartGetJob();
    // Equal values mean that the figure is out of step with the level: running but still paused,
    // or halted but not yet paused. So each change is handled once.
    if (runs == isPause)
        runs ? StartPauseDevices() : PauseDevices();
}

std::vector<DevicesDrugstores::Job> DevicesDrugstores::Shelves() const
{
    std::vector<Job> jobs;
    const Ref<TypeMedicine> shelves[] = {Vi, LoThuoc, Tuyp, Vi2};
    for (std::size_t i = 0; i < std::size(shelves); ++i)
        if (shelves[i])
            jobs.push_back({shelves[i], Point.at(i)->Position()});
    return jobs;
}

void DevicesDrugstores::ReadLevel(int shownByDefault)
{
    const int hospital = GameSetting::IDHospital();
    const std::string key = DataKey::DataUpgradeKey::RankDeviceItem + std::to_string(hospital) + "2";
    const int highest = GameConfigManager::Instance->upgradeData.Device.at(1).MaxRank;
    LevelDevices = std::clamp(static_cast<int>(GameData::GetRankUpgrade(key, 1)), 1, highest);
    LevelDevices_Old = DataManager::GetDataModel().tableDevices.GetInt(ShownLevelKey(), shownByDefault);
}

void DevicesDrugstores::LoadInfo()
{
    ReadLevel(1);
    // Level 1 shows the first picture, and levels beyond the last picture keep that one: with
    // three pictures, level 5 shows the third.
    Quay->Show(SprLvQuay.at(std::min(static_cast<std::size_t>(LevelDevices), SprLvQuay.size()) - 1));
}

void DevicesDrugstores::LoadLevelUp()
{
    // With 0 as default a pharmacy never shown before differs from any level, as levels start at
    // 1, and gets its effect. LoadInfo reads with 1 instead, so the comparison has to come before
    // it.
    ReadLevel(0);
    if (LevelDevices != LevelDevices_Old)
        StartRoutine(IeLevelUp());
    LoadInfo();
    for (const Job& job : Shelves())
        job.shelf->LoadInfo();
}

Routine DevicesDrugstores::IeLevelUp()
{
    DataManager::GetDataModel().tableDevices.SetInt(ShownLevelKey(), LevelDevices);
    if (const auto player = Object()->GetBelow<ClipPlayer>())
        player->Play("AniDevicesLevelUp");
    co_await Seconds{0.6};
    AudioManager::Sound_Unlock_Arrow_up();
    if (Eff_Buff)
        Eff_Buff->Play();
    LoadInfo();
}

void DevicesDrugstores::StartGetJob()
{
    const Ref<TypeMedicine> shelves[] = {Vi, LoThuoc, Tuyp, Vi2};
    if (std::ranges::all_of(shelves, [](const Ref<TypeMedicine>& shelf) { return !shelf || IsFull(*shelf); }))
    {
        ActionAniLose();
        b1_on = br1_on = false;
        return;
    }
    if (!isWork)
        GetJob();
    DoctorWork();
}

// The emptiest shelf, by the things on it.
void DevicesDrugstores::GetJob()
{
    const auto shelves = Shelves();
    const Job* next = nullptr;
    // Only a strictly smaller Min replaces the choice, so of equal shelves the first wins: with 3,
    // 1 and 1 it is the second.
    for (const Job& job : shelves)
        if (!IsFull(*job.shelf) && (!next || job.shelf->Min < next->shelf->Min))
            next = &job;
    for (const Job& job : shelves)
        job.shelf->isCheckMedicine = &job == next;
    // StartGetJob has ruled out that all shelves are full, so there is a choice.
    PointWork = next->place;
    isWork = true;
}

void DevicesDrugstores::DoctorWork()
{
    // He has arrived; nothing moves him until FinishWork or full shelves clear the flag.
    if (b1_on)
        return;
    const auto pharmacist = _animation->Object();
    const Vec2 from = pharmacist->Position();
    const Vec2 way = PointWork - from;
    const float left = way.Length();
    // Also keeps the division by the distance below from meeting 0.
    if (left < 1e-5f)
    {
        b1_on = true;
        StartExamine();
        return;
    }
    // Turns him once per walk, as the direction stays the same until he arrives.
    if (!br1_on)
        SetRotation(from, PointWork);
    br1_on = true;
    const float step = std::trunc(GameSetting::SpeedDoctorNPC) * Clocks::FrameTime();
    // The last step ends exactly on the place instead of beyond it. With 100 left and a step of 4
    // he covers 4 percent of the way.
    pharmacist->Position(left <= step ? PointWork : from + way * (step / left));
}

void DevicesDrugstores::SetRotation(Vec2 from, Vec2 to)
{
    // The walks are diagonal; a purely horizontal or vertical way has no animation of its own.
    // From (5, 1) to (2, 3) he plays WalkDown.
    if (from.x == to.x || from.y == to.y)
        setnameAin = Lose;
    else if (from.x > to.x)
        setnameAin = from.y < to.y ? WalkDown : WalkLeft;
    else
        setnameAin = from.y < to.y ? WalkUP : WalkRight;
    _animation->Play(setnameAin);
}

void DevicesDrugstores::StartExamine()
{
    _animation->Play(GameSetting::IDHospital() == 5 ? WorkLeft : WorkRight);
    isExamine = true;
}

void DevicesDrugstores::ActionAniLose()
{
    if (_animation->Current() != Lose)
        _animation->Play(Lose);
}

void DevicesDrugstores::FinishWork()
{
    ActionAniLose();
    isWork = isExamine = b1_on = br1_on = false;
}

void DevicesDrugstores::PauseDevices()
{
    _animation->speed = 0;
    isPause = true;
}

void DevicesDrugstores::StartPauseDevices()
{
    _animation->speed = 1;
    isPause = false;
}
