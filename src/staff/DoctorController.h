#pragma once

#include "draw/Sprite.h"
#include "figure/Figure.h"
#include "staff/LayerHos.h"

#include <array>

class DoctorMovement;

// The hired doctors: who is in, who is out, and the way to each bed.
class DoctorController final : public Component
{
public:
    static inline Ref<DoctorController> Instance;
    static constexpr int kSpecialties = 5; // numbered from 1, like the sicknesses: bone, liver, heart, stomach, ear

    // Set by the floor. Places carry the drawing order of the way to them.
    std::vector<SpriteName> SpritesDoctor;     // busy, then the men by specialty
    std::vector<SpriteName> women;             // the same
    std::vector<Ref<Sprite>> B2, B3, B4, BOff; // the way to each bed, from bed 1
    Ref<Sprite> pON, psDoor, poDoor;           // where they start; the door from inside and outside
    std::vector<Ref<GameObject>> noticeDoctor; // on the panel, from specialty 1
    std::vector<Ref<Sprite>> lightXuong, lightGan, lightTim, lightDaDay, lightTai; // two lamps each
    Ref<Figure> AniDoor, AniDoor2;                                                 // the leaves: "open" and "close"
    Ref<LayerHos> LayerHos_;
    std::vector<std::string> ColorSick; // of each specialty's uniform, from specialty 1

    std::vector<TemplateName> doctors;   // by gender
    Ref<GameObject> doctor;              // who came last
    int ID_Bed = 0;                      // where the next one goes
    std::vector<Ref<GameObject>> Doctor; // all who are out

    int min_Xuong = 0, min_Gan = 0, min_Tim = 0, min_DaDay = 0, min_Tai = 0;               // out
    int max_Xuong = 0, max_Gan = 0, max_Tim = 0, max_DaDay = 0, max_Tai = 0;               // hired
    std::vector<int> Lst_Gender_1, Lst_Gender_2, Lst_Gender_3, Lst_Gender_4, Lst_Gender_5; // of those who are in

    // The same by specialty; another number throws std::out_of_range.
    int& Busy(int specialty);
    int& Hired(int specialty);
    std::vector<int>& Genders(int specialty);
    const std::vector<Ref<Sprite>>& Lights(int specialty) const;

    void OnEnable() override;
    void OnDisable() override;
    void OnFrame() override;

    SpriteName FaceOfNext(int specialty); // busy where nobody is free
    void LoadInfo();
    void InsDoctor(int specialty, int gender); // sends him to the bed ID_Bed
    void SetDoctorOnBed();
    void OpenDoor();
    void OnLight(int specialty, int light);
    void OffLight(int specialty, int light);
    void StopSteps() const; // unless somebody else still walks

    void DoctorPause();
    void LoadDoctorPause();
    void LoadDoctorEndGame();
    void AniGameWin();
    void AniGameLose();
    bool CheckHaveDoctorLeaving() const;

private:
    int FreeLight(int specialty) const;
    void ForEach(void (DoctorMovement::*call)()) const;
    void CloseDoor();

    float _timeCloseDoor = 0;
    bool _isOpen = false;
};
FIELDS(DoctorController, SpritesDoctor, women, B2, B3, B4, BOff, pON, psDoor, poDoor, noticeDoctor, lightXuong,
       lightGan, lightTim, lightDaDay, lightTai, AniDoor, AniDoor2, LayerHos_, ColorSick)
