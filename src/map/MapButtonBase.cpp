/*
 * Drives one button of the map, whose parts may be missing from its template: the setters pass
 * over labels and objects that aren't there. SetUI brings it to its starting look, the icon's clip
 * repeats while the button is enabled, and CountDown refreshes the time left each second.
 */
#include "map/MapButtonBase.h"

#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"

namespace
{
void Show(const Ref<GameObject>& object, bool shown)
{
    if (object)
        object->Active(shown);
}

void Write(const Ref<Label>& label, const std::string& text)
{
    if (label)
        label->Text(text);
}
}

void MapButtonBase::OnEnable()
{
    // The clip's length is added, so the pause is counted from its end: a pause of 5 seconds and a
    // clip of 1 give one start every 6.
    if (icon && !NameAnim.empty())
        Repeat("MoveIcon", 0, GameSetting::TimeLoop_AnimButton_Map + icon->Length(NameAnim),
               Bound(this, &MapButtonBase::MoveIcon));
}

void MapButtonBase::MoveIcon()
{
    if (Running())
        icon->Play(NameAnim);
}

void MapButtonBase::SetUI()
{
    SetActiveGoTimeCountdown(enableTimeCountdown);
    SetActiveGoNoti(false);
    SetActiveGoRank(enableRank);
}

void MapButtonBase::SetActiveGoNoti(bool active)
{
    Show(goNoti, active);
}

void MapButtonBase::SetActiveGoTimeCountdown(bool active)
{
    Show(goTimeCountdown, active);
}

void MapButtonBase::SetActiveGoRank(bool active)
{
    Show(goRank, active);
}

void MapButtonBase::SetTextTimeCountdown(const std::string& text)
{
    Write(txtTimeCountdown, text);
}

void MapButtonBase::SetTextRank(const std::string& text)
{
    Write(txtRank, text);
}

void MapButtonBase::SetTextSale(const std::string& text)
{
    Write(txtSale, text);
}

void MapButtonBase::SetPicture(const Ref<GameObject>& model)
{
    const auto place = icon->Object();
    // The children are compared too, so a model whose copy has gone is copied again although it is
    // the same one.
    if (model == pictured && (place->ChildCount() > 0) == static_cast<bool>(model))
        return;
    pictured = model;
    place->DestroyChildren();
    // The icon's own image gives way to the copy, which stands as its child.
    place->Get<Image>()->Enabled(!model);
    if (model)
        model->Copy(place);
}

void MapButtonBase::CountDown(std::function<int()> secondsLeft, std::function<void()> over)
{
    if (countdown.Running()) // also while it tells that the time is over: begun anew it would do so in every frame
        return;
    // The functions are moved into the tick because it outlives this call.
    const auto tick = [this, secondsLeft = std::move(secondsLeft), over = std::move(over)]
    {
        const int left = secondsLeft();
        if (left > 0)
            SetTextTimeCountdown(GameUtils::GetTimeStringUIMap(left));
        else
            over();
    };
    countdown = MonoExtensions::EverySecond(this, tick);
}
