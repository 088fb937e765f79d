/*
 * Fills one card of the patient album from its own copy of a group and handles the claim. Init
 * stores the group, then redraws texts, button, portraits and rewards, and a claim ends by calling
 * it again. Whether the group can be claimed comes from PatientManager each time, not from the
 * card.
 */
#include "retention/PatientItemController.h"

#include "foundation/AudioManager.h"
#include "popups/ItemReward.h"
#include "retention/AchievementController.h"
#include "retention/PatientData.h"
#include "retention/PatientManager.h"
#include "retention/TableIDPatient.h"
#include "scene/Resources.h"

namespace
{
SpriteName Portrait(int patient)
{
    const IDPatientData* const row = PatientData::GetPatientData(patient);
    const std::string name = "portraits/" + (row ? row->skinName : "");
    // Falls back to patient-1 when no sprite of that name exists.
    return {ResourceExists(ResourceKind::Sprite, name) ? name : "portraits/patient-1"};
}
}

void PatientItemController::OnEnable()
{
    btnClaim->AddListener(Bound(this, &PatientItemController::OnClickBtnClaim));
}

void PatientItemController::Init(const PatientItemData& group)
{
    data = group;
    txtContent->Term("Patient/Content" + std::to_string(group.ID));
    txtClaim->Term(PatientManager::IsClaimed(group) ? "Claimed" : "Claim");
    const bool claimable = PatientManager::CanClaim(group);
    btnClaim->Interactable(claimable);
    btnClaim->Get<Image>()->Sprite(claimable ? sprGreenBtn : sprGrayBtn);
    ShowPatients();
    ShowRewards();
}

void PatientItemController::ShowPatients()
{
    const std::vector<int> met = PatientData::GetListUnlockedPatient();
    // Walks the places, not the patients: with 5 places and 3 patients the last two have their
    // parent object hidden, and patients beyond the last place would not be shown.
    for (std::size_t place = 0; place < imgAvatars.size(); ++place)
    {
        const bool isThere = place < data.ListPatient.size();
        imgAvatars[place]->Object()->Parent()->Active(isThere);
        if (!isThere)
            continue;
        const int patient = data.ListPatient[place];
        // The mask gets the same picture and size as the avatar, so its outline matches. at()
        // throws if there are fewer masks than patients shown.
        for (const auto& image : {imgAvatars[place], imgMasks.at(place)})
        {
            image->Sprite(Portrait(patient));
            image->ToPictureSize();
        }
        imgMasks[place]->Object()->Active(std::ranges::count(met, patient) == 0);
    }
}

void PatientItemController::ShowRewards()
{
    groupReward->DestroyChildren();
    for (const GameRewardItem& reward : data.Rewards)
        ItemReward::Create(groupCoinGem, groupReward, reward);
}

void PatientItemController::OnClickBtnClaim()
{
    // The stored state decides, so a further press after the claim does nothing.
    if (!PatientManager::CanClaim(data))
        return;
    AudioManager::PlaySoundClickBtn();
    PatientManager::Claim(data);
    const auto book = AchievementController::Instance;
    std::vector<Vec2> places;
    // The positions are read before Init, because it destroys these reward objects and creates new
    // ones.
    for (const auto& reward : groupReward->Children())
        places.push_back(reward->Position());
    Init(data);
    book->FlyRewards(data.Rewards, places);
}
