#pragma once

#include "core/Routine.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// An offer's or event's button on the map, with its countdown, rank, sale and notice dot, as far as its template has
// them. Its icon moves from time to time.
class MapButtonBase final : public Component
{
public:
    Ref<Button> button;
    Ref<GameObject> goNoti, goTimeCountdown, goRank;
    Ref<Label> txtTimeCountdown, txtRank, txtSale;
    Ref<ClipPlayer> icon;
    std::string NameAnim; // of the icon
    bool enableTimeCountdown = false, enableRank = false;

    void OnEnable() override;

    void SetUI();
    void SetActiveGoNoti(bool active);
    void SetActiveGoTimeCountdown(bool active);
    void SetActiveGoRank(bool active);
    void SetTextTimeCountdown(const std::string& text);
    void SetTextRank(const std::string& text);
    void SetTextSale(const std::string& text);
    void SetPicture(const Ref<GameObject>& model); // an event's own, in place of the icon; there may be none

    // Shows the time left, every second from now on. `over` is called in each of them that finds none left.
    void CountDown(std::function<int()> secondsLeft, std::function<void()> over);

private:
    void MoveIcon();

    RoutineHandle countdown;
    Ref<GameObject> pictured; // the model
};
FIELDS(MapButtonBase, button, goNoti, goTimeCountdown, goRank, txtTimeCountdown, txtRank, txtSale, icon, NameAnim,
       enableTimeCountdown, enableRank)
