/*
 * Runs the choice in two stages within one popup: first the specialty, then a man or a woman.
 * LoadDoctor shows what is on offer, SetNumDoctor keeps the pick and turns to the second stage,
 * and SetGenderDoctor saves it and closes. Id_Sick has to be set before the first frame, because
 * the offer follows from it; the pick then overwrites it.
 */
#include "staff/UIChooseDoctor.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "hospital/DoctorFigures.h"
#include "hospital/HospitalPictures.h"

namespace
{
constexpr int kWoman = 0, kMan = 1;

std::string InHospital(const char* text)
{
    return text + std::to_string(GameSetting::IDHospital());
}
}

void UIChooseDoctor::OnFirstFrame()
{
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    LoadDoctor();
}

void UIChooseDoctor::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    // Places count from 0 and specialties from 1, so the first button chooses specialty 1.
    for (int i = 0; i < static_cast<int>(btnSetSick.size()); ++i)
        On(btnSetSick[static_cast<std::size_t>(i)], [this, specialty = i + 1] { SetNumDoctor(specialty); });
    On(btnBoy, [this] { SetGenderDoctor(kMan); });
    On(btnGirl, [this] { SetGenderDoctor(kWoman); });
}

bool UIChooseDoctor::IsOffered(int specialty) const
{
    const int hired = GameData::GetDataDoctor(specialty).numDoctor;
    // With Id_Sick 0 each specialty with exactly one doctor is offered; with 3 only specialty 3
    // is, and only while it has none.
    return Id_Sick == 0 ? hired == 1 : Id_Sick == specialty && hired == 0;
}

void UIChooseDoctor::LoadDoctor()
{
    txtNew->Term("Unlock_new_specialy");
    constexpr int kFew = 3;
    constexpr float kLarge = 1.4f;
    int count = 0;
    for (int i = 0; i < static_cast<int>(gr_DoctorSetSick.size()); ++i)
    {
        // One index serves all the lists, so the texts and pictures must be at least as many as
        // the groups.
        const auto place = static_cast<std::size_t>(i);
        const std::string specialty = std::to_string(i + 1);
        const bool offered = IsOffered(i + 1);
        gr_DoctorSetSick[place]->Active(offered);
        txt_SetSick[place]->Term(InHospital("Upgrade/hos") + "bs" + specialty);
        if (const SpriteName picture = HospitalPictures::Find("Item/", "ChooseDoctor_" + specialty))
            img_DoctorSetSick[place]->Sprite(picture);
        count += offered;
    }
    txtAsk->Term(count == 1 ? "Shop/NewDoctor" : "Shop/WhichDoctor");
    // Up to three specialties are drawn at 1.4 times their size; from four on they keep it.
    groupSick->Scale(count <= kFew ? kLarge : 1);
    ShowGrDoctor(false, count > 0);
}

// With nothing to choose it can be closed.
void UIChooseDoctor::ShowGrDoctor(bool gender, bool specialties)
{
    groupGender->Active(gender);
    groupSick->Active(specialties);
    btnClose->Object()->Active(!gender && !specialties);
}

void UIChooseDoctor::SetNumDoctor(int specialty)
{
    constexpr int kWomen = 5; // their texts follow those of the men
    AudioManager::Sound_Click_Confirm();
    Id_Sick = specialty;
    const std::string about = InHospital("Upgrade/info_choosedoctor_hos") + "_";
    txtInfoBoy->Term(about + std::to_string(specialty));
    // For specialty 2 the man's text ends in 2 and the woman's in 7.
    txtInfoGirl->Term(about + std::to_string(specialty + kWomen));
    _aniDoctorB->Skin("boy-" + DoctorFigures::ColourOf(specialty));
    _aniDoctorG->Skin("girl-" + DoctorFigures::ColourOf(specialty));
    ShowGrDoctor(true, false);
}

void UIChooseDoctor::SetGenderDoctor(int gender)
{
    AudioManager::Sound_Click_Confirm();
    // At 0 there is no level to remember.
    if (LvUnlock != 0)
        DataManager::GetDataHospital(GameSetting::IDHospital()).Lv_UpDoctor(LvUnlock);
    GameData::SetDataDoctor(Id_Sick, gender);
    OnHide(true);
}
