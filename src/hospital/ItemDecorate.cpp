/*
 * Places a decoration on the map, plays its clips and opens the choice of its look while it isn't
 * bought. The first frame picks the start: visitors for a bought item, a clip of its own for the
 * first item of hospital 1, or growing and then looping for others. A change of the decoration
 * event ends that waiting state through AnimChange.
 */
#include "hospital/ItemDecorate.h"

#include "data/DataManager.h"
#include "draw/View.h"
#include "foundation/ConnectDB.h"
#include "foundation/EventManager.h"
#include "foundation/GameConstan.h"
#include "foundation/GameSetting.h"
#include "hospital/DecorateController.h"
#include "hospital/SelectOptionController.h"
#include "hospital/SmileClick.h"
#include "popups/UIController.h"
#include "scene/Templates.h"

namespace
{
constexpr const char* kWaitsForChoice = "WaitsForChoice";
}

// Cuts the text at its commas: "1.5,-2,3" gives x 1.5, y -2 and depth 3.
std::array<float, 3> ItemDecorate::PlaceOf(const ItemDecorCfg& item)
{
    std::string_view text = item.Pos_options_1;
    std::array<float, 3> place{};
    for (float& number : place)
    {
        // Without a further comma find gives npos; the limit makes the last number take the rest
        // and keeps remove_prefix within the text.
        const auto comma = std::min(text.find(','), text.size());
        number = GameConstan::ConvertStringToFloat(text.substr(0, comma));
        text.remove_prefix(std::min(comma + 1, text.size()));
    }
    return place;
}

void ItemDecorate::OnEnable()
{
    EventManager::onChangeUIDecor += {this, &ItemDecorate::AnimChange};
}

void ItemDecorate::OnDisable()
{
    EventManager::onChangeUIDecor -= {this, &ItemDecorate::AnimChange};
}

bool ItemDecorate::IsFirst() const
{
    return ID == 1 && GameSetting::IDHospital() == 1;
}

bool ItemDecorate::IsBought() const
{
    return DataManager::GetItemDecorUnlock(GameSetting::IDHospital(), ID);
}

void ItemDecorate::OnFirstFrame()
{
    if (IsBought())
        ShowVisitors();
    else if (IsFirst())
        _aniOp1->Play("Ani_Option2");
    else
    {
        _aniOp1->Play("Ani_Option");
        const double grows = _aniOp1->Length("Ani_Option");
        // Waits under a name so that AnimChange can cancel it; otherwise the loop would replace
        // the clip played there.
        Later(kWaitsForChoice, grows, [this] { _aniOp1->Play("LoopZoom"); });
        LoopAnim();
    }
}

void ItemDecorate::UpdateUI(int item)
{
    // Calls meant for another item are ignored, as is an id without a row.
    const ItemDecorCfg* const row = item == ID ? ConnectDB::dictDecorate.Find(item) : nullptr;
    if (!row)
        return;
    const auto [x, y, depth] = PlaceOf(*row);
    Object()->LocalPosition({x, y});
    Object()->Depth(depth);
}

void ItemDecorate::InitSmile(bool fly)
{
    const auto hospital = DecorateController::Instance;
    // One smile at a time: a second call leaves the present one as it is.
    if (objSmile)
        return;
    objSmile = Templates::Create(hospital->objSmile.name, UIController::Instance->Object());
    hospital->lstSmile.push_back(objSmile);
    // The smile hangs under the UI, so the item's place on the map has to be converted to the
    // canvas.
    objSmile->Position(View::WorldToCanvas(Object()->Position()));
    objSmile->Active(true);
    if (fly)
        objSmile->Get<SmileClick>()->MoveTopbar(0.5f);
}

void ItemDecorate::ShowVisitors()
{
    if (IsFirst() && IsBought() && animCus)
        animCus->Active(true);
}

void ItemDecorate::AnimChange()
{
    Cancel(kWaitsForChoice);
    ShowVisitors();
    _aniOp1->Play(IsFirst() ? "Ani_OpDoc1" : "Idle");
}

void ItemDecorate::EffectUpgrade()
{
    _aniOp1->Play("Ani_Option");
    if (efUpgrade)
        Later("EffectUpgrade", 0.8, [this] { efUpgrade->Active(true); });
}

void ItemDecorate::OnFinish()
{
    if (!IsBought())
        LoopAnim();
}

void ItemDecorate::LoopAnim()
{
    UIController::Instance->imgOverlay->Active(false); // since the way here began
    UIController::InitUISelectDecor([id = ID](Ref<SelectOptionController> choice) { choice->IDItem = id; });
}
