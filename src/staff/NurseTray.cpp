/*
 * Keeps the list of item numbers on the nurse's tray in step with the pictures that show them.
 * LoadTray sizes and clears both, so it has to run before InsMedicine can find a place.
 * InsMedicine then fills the first free place, while Empty, Throw and NurseUseBootRobotService
 * free places again. A place is free when its number is 0, and that list, not the pictures,
 * answers what is on the tray.
 */
#include "staff/NurseTray.h"

#include "core/Tween.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "figure/FigureGrip.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/OrderKind.h"
#include "scene/Templates.h"

#include <algorithm>

namespace
{
constexpr Vec2 kMiddle{-0.06f, 0.29f}; // of what lies on the tray
constexpr float kGap = 0.26f;          // between two things
constexpr float kHop = 0.6f, kHopTime = 0.22f;
constexpr float kThrow = 0.5f, kThrowTime = 0.25f;
constexpr int kLastRaw = 19; // whatever has a higher number is a result or a tube
}

void NurseTray::SetAnim(int track, const std::string& name, bool loop, float timeScale)
{
    // Without a figure _setnameAin keeps its old name too, since nothing new runs.
    if (!anmin)
        return;
    anmin->Play(name, {.loop = loop, .speed = timeScale, .track = track});
    _setnameAin = name;
}

void NurseTray::LoadTray()
{
    const std::string hospital = std::to_string(GameSetting::IDHospital());
    LevelDevices =
        static_cast<int>(GameData::GetRankUpgrade(DataKey::DataUpgradeKey::RankNurseItem + hospital + "1", 1));
    _lstIDMedicine_Tray.assign(static_cast<std::size_t>(GameData::GetNumTray()), 0);
    for (std::size_t i = 0; i < items.size(); ++i)
        SetTray(static_cast<int>(i), {});
}

void NurseTray::ShowNewTray()
{
    const std::string key = TableDevices::ShownKey("NumTray");
    TableDevices& shown = DataManager::GetDataModel().tableDevices;
    // A tray never shown before reads as 0, so level 1 also counts as a change the first time.
    LevelDevices_Old = shown.GetInt(key, 0);
    if (LevelDevices_Old == LevelDevices)
        return;
    if (Eff_Buff)
        Eff_Buff->Play("sparkle");
    shown.SetInt(key, LevelDevices);
}

Vec2 NurseTray::PlaceOf(int index) const
{
    // Centres the row on kMiddle: three places lie -1, 0 and 1 gaps from it, at x -0.32, -0.06 and
    // 0.20.
    const float fromMiddle = static_cast<float>(index) - (static_cast<float>(_lstIDMedicine_Tray.size()) - 1) / 2;
    return kMiddle + Vec2{kGap * fromMiddle, 0};
}

void NurseTray::InsMedicine(int ID_Medicine)
{
    const int place = FreePlace();
    // On a full tray the thing is dropped without a sign; CheckTrayFull tells beforehand.
    if (place < 0)
        return;
    _lstIDMedicine_Tray[static_cast<std::size_t>(place)] = ID_Medicine;
    SetTray(place, CusController::Instance->PictureOf(ID_Medicine));
    HopIn(place);
}

void NurseTray::HopIn(int index)
{
    if (static_cast<std::size_t>(index) >= items.size())
        return;
    const auto grip = items[static_cast<std::size_t>(index)]->Get<FigureGrip>();
    const Vec2 place = PlaceOf(index);
    // Lifted at once, so the picture isn't seen at rest before the tween begins.
    grip->offset = place + Vec2{0, kHop};
    TweenNumber(grip, kHop, 0, kHopTime,
                [grip, place](float height) {
                    grip->offset = place + Vec2{0, height};
                })
        .Curve(Ease::OutBounce);
}

void NurseTray::Empty(int place)
{
    // The list and the pictures may differ in length; at() throws for a place outside the list, -1
    // included.
    _lstIDMedicine_Tray.at(static_cast<std::size_t>(place)) = 0;
    SetTray(place, {});
}

void NurseTray::Throw(int place, Vec2 to)
{
    if (static_cast<std::size_t>(place) < items.size())
    {
        // The copy takes over the picture and flies alone, so the place is free at once and can be
        // filled during the flight.
        const Sprite& thing = *items[static_cast<std::size_t>(place)];
        const auto copy = Templates::Create(flying.name, Object()->Parent());
        copy->Position(thing.Object()->Position());
        copy->Get<Sprite>()->Show(thing.sprite);
        ArcTo(copy, to, kThrow, kThrowTime).OnEnd([copy] { copy->Destroy(); });
    }
    Empty(place);
}

void NurseTray::SetTray(int index, const SpriteName& picture)
{
    if (static_cast<std::size_t>(index) < items.size())
        items[static_cast<std::size_t>(index)]->Show(picture);
}

void NurseTray::NurseUseBootRobotService()
{
    for (std::size_t i = 0; i < _lstIDMedicine_Tray.size(); ++i)
        if (const int item = _lstIDMedicine_Tray[i];
            item > kLastRaw && item != OrderKind::kFullTube && item != OrderKind::kEmptyTube)
            Empty(static_cast<int>(i));
}

bool NurseTray::GetHaveOrder(int idOrder) const
{
    return std::find(_lstIDMedicine_Tray.begin(), _lstIDMedicine_Tray.end(), idOrder) != _lstIDMedicine_Tray.end();
}

int NurseTray::FreePlace() const
{
    const auto found = std::find(_lstIDMedicine_Tray.begin(), _lstIDMedicine_Tray.end(), 0);
    return found == _lstIDMedicine_Tray.end() ? -1 : static_cast<int>(found - _lstIDMedicine_Tray.begin());
}

bool NurseTray::IsRaw(int item)
{
    // Starts at 1 because 0 marks an empty place.
    return item >= 1 && item <= kLastRaw;
}

bool NurseTray::MayThrow() const
{
    return GameSetting::Condition2 != 1 && std::ranges::any_of(_lstIDMedicine_Tray, IsRaw);
}
