#include "devices/TypeMedicine.h"

#include "core/Clocks.h"
#include "data/DataManager.h"
#include "devices/DevicesDrugstores.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"

namespace
{
constexpr int kMostItems = 3;
constexpr float kTakenAlpha = 0.5f;
constexpr float kHopHeight = 0.4f, kHopTime = 0.2f;
}

void TypeMedicine::UsingBoostSuperMachine()
{
    _wordTime = GameSetting::isUsingSuperMachine ? 0 : WorkTime();
}

void TypeMedicine::LoadInfo()
{
    Touchable(!IsLocked());
    Object()->Active(!IsLocked());
    if (IsLocked())
        return;
    UsingBoostSuperMachine();
    Revenue = TableRevenue();
    Max = Min = std::clamp(Slots(), 1, kMostItems);
    _time = 0;
    _heartTime->Hide();
    PlaceItems();
    SetItem();
}

void TypeMedicine::LoadLevelUp()
{
    auto& shown = DataManager::GetDataModel().tableDevices;
    const std::string key = TableDevices::ShownKey("ID_Order" + std::to_string(ID_Order));
    if (shown.GetInt(key, 0) != 0 || GameSetting::IDHospital() < 3 || Min != 1 || !Eff_Buff)
        return;
    Eff_Buff->Play();
    shown.SetInt(key, 1);
}

void TypeMedicine::AddGroup()
{
    EnterOrder({&GameSetting::Group1, &GameSetting::List_ID_OrderCheckUp, &GameSetting::List_ID_OrderMedicineStore});
}

void TypeMedicine::OnFrame()
{
    const auto drugstore = DevicesDrugstores::Instance;
    if (!GameSetting::LevelRuns() || !isCheckMedicine || !drugstore || !drugstore->isExamine || Min >= Max)
        return;
    if (_time >= _wordTime)
    {
        FinishRefill();
        return;
    }
    _time += Clocks::FrameTime();
    _heartTime->Show(_time / _wordTime);
}

void TypeMedicine::FinishRefill()
{
    AudioManager::PlaySoundPills();
    Min = Max;
    SetItem();
    _time = 0;
    _heartTime->Hide();
    DevicesDrugstores::Instance->FinishWork();
    SetAni();
}

void TypeMedicine::StartMedicine()
{
    AudioManager::PlaySoundKeyboard();
    _isFinish = false;
    --Min;
    SetItem();
}

// The last thing stands alone in the middle, larger than one of three.
Vec2 TypeMedicine::Place(int item) const
{
    const auto& places = item == 2 ? _point1 : item == 1 ? _point2 : _point3;
    return places.at(static_cast<std::size_t>(Max - kMostItems + item))->LocalPosition();
}

void TypeMedicine::PlaceItems()
{
    for (int item = 0; item < kMostItems; ++item)
    {
        const auto thing = TypeMedicine_.at(static_cast<std::size_t>(item))->Object();
        thing->Active(item >= kMostItems - Max);
        thing->Scale(1.3f - 0.1f * static_cast<float>(Max));
        if (thing->Active())
            thing->LocalPosition(Place(item));
    }
}

void TypeMedicine::SetItem()
{
    for (int item = 0; item < kMostItems; ++item)
        TypeMedicine_.at(static_cast<std::size_t>(item))->Alpha(item >= kMostItems - Min ? 1 : kTakenAlpha);
}

void TypeMedicine::SetAni()
{
    float delay = 0;
    for (int item = kMostItems - Max; item < kMostItems; ++item, delay += kHopTime)
    {
        const auto thing = TypeMedicine_.at(static_cast<std::size_t>(item))->Object();
        const Vec2 rest = Place(item);
        Sequence()
            .Pause(delay)
            .Then(SlideToLocal(thing, rest + Vec2{0, kHopHeight}, kHopTime).Curve(Ease::OutQuad))
            .Then(SlideToLocal(thing, rest, kHopTime).Curve(Ease::InQuad))
            .Play(thing);
    }
}
