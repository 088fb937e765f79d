/*
 * Works through the ids in AchievementManager::listIDRecomment, one notice at a time. UpdateUI
 * takes the first id off the list and shows it; if more wait, a timer calls UpdateUI again.
 * OnFrame takes the notice away when another popup covers it or a level begins, and a click leads
 * to the book's achievements.
 */
#include "retention/AchievementNotiController.h"

#include "data/DataAchievement.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "popups/UIController.h"
#include "retention/AchievementController.h"
#include "retention/AchievementManager.h"
#include "retention/TableAchievement.h"
#include "scene/ClipPlayer.h"

namespace
{
auto& Waiting()
{
    return AchievementManager::listIDRecomment;
}
}

// It lies over the map without covering it: whoever opens something else has seen it.
void AchievementNotiController::OnFrame()
{
    const auto front = UIController::Instance->currentPopup;
    // The notice itself may be the current popup, and an inactive one covers nothing.
    const bool isCovered = front && front != Object() && front->ActiveInTree();
    if (!isCovered && GameSetting::STATE_GAME != StateGame::GAMEPLAY)
        return;
    // Emptied before hiding, so that the callback can't run from there as well. It is called only
    // if the game is still on the map, not when a level has begun.
    const auto closed = std::exchange(onHideCallBack, {});
    OnHideAnimation(false, false);
    if (closed && GameSetting::STATE_GAME == StateGame::MAP)
        closed();
}

void AchievementNotiController::OnDestroy()
{
    PopWindowsBase::OnDestroy();
    Waiting().clear();
}

void AchievementNotiController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOpenAchievement, &AchievementNotiController::OnClickBtnOpenAchievement);
}

void AchievementNotiController::UpdateUI()
{
    // Takes its id off the list before ShowNoti looks at what is left. With two waiting, the first
    // leaves one and starts the timer; the second leaves none and stays.
    SetTextContent();
    ShowNoti();
}

void AchievementNotiController::SetTextContent()
{
    if (Waiting().empty())
        return;
    const int id = Waiting().front();
    Waiting().erase(Waiting().begin());
    const AchievementItemData* const row = AchievementManager::Find(id);
    // The id may have no row, or its levels may all be claimed by now; the text then gets an empty
    // number instead of 0.
    const auto goal = row ? AchievementManager::Goal(*row) : std::nullopt;
    const int shown = goal.value_or(0) / (id == DataAchievement::kTimePlayed ? DataAchievement::kSecondsPerHour : 1);
    txtContent->Term("Achievement/Content" + std::to_string(id) + "_Noti", {{"0", goal ? std::to_string(shown) : ""}});
}

void AchievementNotiController::ShowNoti()
{
    AudioManager::Achievement_Game_Cartoon();
    if (!Waiting().empty())
        Later("Next", static_cast<double>(GameConfigManager::Instance->tableGameConfig.TimeShowNotiAchivement),
              [this]
              {
                  // The list may have been emptied in the meantime, as AchievementTab does when it
                  // opens.
                  if (Waiting().empty())
                      return;
                  btnOpenAchievement->Get<ClipPlayer>()->Play();
                  UpdateUI();
              });
}

void AchievementNotiController::OnClickBtnOpenAchievement()
{
    AudioManager::PlaySoundClickBtn();
    const auto choose = [](Ref<AchievementController> book) { book->SelectTab(AchievementController::kAchievements); };
    // Taken out before OnHide and passed on with the book, so that hiding the notice doesn't
    // already set it off.
    auto closed = std::exchange(onHideCallBack, {});
    OnHide(false);
    UIController::InitUIAchievement(choose, {}, {}, std::move(closed));
}
