#pragma once

#include "draw/Sprite.h"
#include "figure/Figure.h"
#include "scene/ClipPlayer.h"

// The nurse's figure and the tray in her hands.
class NurseTray : public Component
{
public:
    static constexpr int kMostPlaces = 4;

    Ref<Figure> anmin;
    std::vector<std::string> trays; // skins, by number of places
    std::vector<Ref<Sprite>> items; // what lies on it, by place
    Ref<ClipPlayer> Eff_Buff;       // when it is larger than before

    std::vector<int> _lstIDMedicine_Tray; // what is in each place; 0 is nothing
    int LevelDevices = 1, LevelDevices_Old = 0;

    // Plays an animation at once; a missing figure is no error.
    void SetAnim(int track, const std::string& name, bool loop, float timeScale);
    const std::string& Animation() const { return _setnameAin; }

    void LoadTray();
    void LoadLevelUpTray();
    void SetShowTray(bool shown); // she puts it away while she works
    void InsMedicine(int ID_Medicine, const std::vector<SpriteName>& pictures);
    void SetMedicineTray(int IdMedicine);
    void SetTray(int index, const SpriteName& picture);
    void TakeTestTube(int ID_Medicine, int idSick);
    void NurseUseBootRobotService(); // results on it are served by the booster
    bool GetHaveOrder(int idOrder) const;
    bool CheckTrayFull() const;
    int FreePlace() const; // -1 when there is none
    void SetLayerItemTray();

protected:
    std::string _setnameAin;
};
FIELDS(NurseTray, anmin, trays, items, Eff_Buff)
