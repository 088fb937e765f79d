#pragma once

#include "retention/TablePatient.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// A group of patients in the album, each as a photo or, before they have met, as a shadow.
class PatientItemController final : public Component
{
public:
    Ref<Button> btnClaim;
    Ref<Label> txtClaim, txtContent;
    std::vector<Ref<Image>> imgAvatars, imgMasks; // by place
    Ref<GameObject> groupReward;
    TemplateName groupCoinGem; // one reward
    SpriteName sprGreenBtn, sprGrayBtn;

    void OnEnable() override;
    void OnDisable() override { btnClaim->RemoveListeners(); }

    void Init(const PatientItemData& group);
    void OnClickBtnClaim();

private:
    void ShowPatients();
    void ShowRewards();

    PatientItemData data;
};
FIELDS(PatientItemController, btnClaim, txtClaim, txtContent, imgAvatars, imgMasks, groupReward, groupCoinGem,
       sprGreenBtn, sprGrayBtn)
