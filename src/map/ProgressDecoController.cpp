/*
 * Counts the share of the star goal up in a label and a bar, then plays a closing clip and
 * destroys its own object, all in one routine of about 2.3 seconds.
 */
#include "map/ProgressDecoController.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/UIUtils.h"
#include "map/StarRewards.h"
#include "popups/UIConstants.h"

void ProgressDecoController::OnFirstFrame()
{
    imgicon->Sprite({"HospitalIcon/icon-hos" + std::to_string(GameSetting::IDHospital())});
    progressBar->Value(0);
    txtProgress->Text("0%");
    StartRoutine(ShowProgress());
}

Routine ProgressDecoController::ShowProgress()
{
    constexpr float kCount = 0.5f, kGreen = 0.45f;
    const int hospital = GameSetting::IDHospital();
    // At least 1, because Goal gives 0 for a hospital without a row and the sum is divided by it.
    const int all = std::max(StarRewards::Goal(hospital, StarRewards::kRanks), 1);
    const float part =
        static_cast<float>(DataManager::GetDataHospital(hospital).TotalStars()) / static_cast<float>(all);
    txtProgress->Style({part <= kGreen ? UIConstants::TextBlue : UIConstants::ButtonGreen});
    co_await Seconds{0.3};
    // The cast cuts off the fraction: 1 star of 3 counts up to 33%.
    UIUtils::OnPlayCountAnimation(txtProgress, 0, static_cast<int>(part * 100), kCount, "", "%");
    progressBar->ValueTo(part, kCount).OnRealTime();
    co_await Seconds{1.5};
    animation->Play("hideProgressDeco");
    co_await Seconds{0.5};
    Object()->Destroy();
}
