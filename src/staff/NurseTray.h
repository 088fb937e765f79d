#pragma once

#include "draw/Sprite.h"
#include "figure/Figure.h"
#include "scene/ClipPlayer.h"

// The nurse's figure and what lies on the tray in her hands.
class NurseTray : public Component
{
public:
    Ref<Figure> anmin;
    std::vector<Ref<Sprite>> items; // the pictures of the things, by place
    TemplateName flying;            // a thing on its way to whoever gets it
    Ref<ClipPlayer> Eff_Buff;       // when the tray is larger than before

    std::vector<int> _lstIDMedicine_Tray; // what is in each place; 0 is nothing
    int LevelDevices = 1, LevelDevices_Old = 0;

    // Plays an animation; a missing figure is no error.
    void SetAnim(int track, const std::string& name, bool loop, float timeScale);

    void LoadTray();                   // empty, as large as her upgrade
    void ShowNewTray();                // once after each upgrade
    void InsMedicine(int ID_Medicine); // into the first free place
    void Empty(int place);
    void Throw(int place, Vec2 to);  // and empties it
    void NurseUseBootRobotService(); // results on it are served by the booster
    bool GetHaveOrder(int idOrder) const;
    bool CheckTrayFull() const { return FreePlace() < 0; }
    int FreePlace() const; // -1 when there is none
    bool MayThrow() const; // something on it into the bin, without losing the level

protected:
    static bool IsRaw(int item); // results and tubes aren't; they are never thrown away

    std::string _setnameAin; // the animation that runs

private:
    void SetTray(int index, const SpriteName& picture);
    Vec2 PlaceOf(int index) const; // seen from the joint of the tray
    void HopIn(int index);
};
FIELDS(NurseTray, anmin, items, flying, Eff_Buff)
