#pragma once

#include "core/Single.h"
#include "figure/Figure.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Lets the player choose which doctor comes: the specialty, where there are several, and then who it is.
class UIChooseDoctor final : public Single<UIChooseDoctor, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIChooseDoctor;

    int Id_Sick = 0;  // the new specialty; 0: one more doctor for one that has a single one
    int LvUnlock = 0; // the level that allows him, to be remembered as served

    Ref<Figure> _aniDoctorB, _aniDoctorG;
    Ref<Button> btnBoy, btnGirl;
    Ref<Label> txtInfoBoy, txtInfoGirl, txtNew, txtAsk;
    Ref<GameObject> groupGender, groupSick;
    // By specialty
    std::vector<Ref<GameObject>> gr_DoctorSetSick;
    std::vector<Ref<Image>> img_DoctorSetSick;
    std::vector<Ref<Label>> txt_SetSick;
    std::vector<Ref<Button>> btnSetSick;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnOutside() override {}
    // A choice that must be made can't be left.
    bool OnBackKey() override { return !btnClose || !btnClose->Object()->ActiveInTree(); }

    void SetNumDoctor(int specialty);
    void SetGenderDoctor(int gender);

private:
    bool IsOffered(int specialty) const;
    void LoadDoctor();
    void ShowGrDoctor(bool gender, bool specialties);
};
FIELDS(UIChooseDoctor, _aniDoctorB, _aniDoctorG, btnBoy, btnGirl, txtInfoBoy, txtInfoGirl, txtNew, txtAsk, groupGender,
       groupSick, gr_DoctorSetSick, img_DoctorSetSick, txt_SetSick, btnSetSick)
