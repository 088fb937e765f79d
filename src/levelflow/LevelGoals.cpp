/*
 * Shows what a level demands and explains each picture in a bubble when it is tapped.
 * LoadGoalLevel copies the goal of the chosen difficulty into GameSetting::GoalLevel, and the
 * pictures, numbers and explanations are then drawn from there and from the other level settings.
 * It has to run again whenever Difficult changes, or the old goal stays on show and in force.
 */
#include "levelflow/LevelGoals.h"

#include "foundation/AudioManager.h"
#include "foundation/Durations.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nExtension.h"
#include "foundation/LevelKind.h"
#include "popups/UIController.h"

namespace
{
std::string Phrase(const char* term, int value)
{
    return I18nExtension::GetTextI18n(term, {{"0", std::to_string(value)}});
}
}

void LevelGoals::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnMode, &LevelGoals::ShowInforGoal1);
    On(btnType, &LevelGoals::ShowInforGoal2);
    On(btnCusLeave, &LevelGoals::ShowInforGoal3);
    On(btnNoTrash, &LevelGoals::ShowInforGoal4);
}

void LevelGoals::LoadGoalLevel()
{
    // Set before ShowType and ShowMode, which print it. A Difficult of 0, where there is no
    // choice, takes Goal1 like difficulty 1.
    GameSetting::GoalLevel = Difficult == 3   ? GameSetting::Goal3
                             : Difficult == 2 ? GameSetting::Goal2
                                              : GameSetting::Goal1;
    ShowType();
    ShowMode();
    const bool cusLeave = GameSetting::Condition1 == 1, noTrash = GameSetting::Condition2 == 1;
    btnCusLeave->Object()->Active(cusLeave);
    btnNoTrash->Object()->Active(noTrash);
    // The line sets off the two rules, so it goes when neither applies, and in endless levels in
    // any case.
    objLine->Active(!GameSetting::IsEndLess() && (cusLeave || noTrash));
}

int LevelGoals::TypePicture()
{
    // An index into lstType: 1 for smiles, 2 for orders, and 0 for coins and whatever else.
    return GameSetting::Type == GoalType::Smiles ? 1 : GameSetting::Type == GoalType::Orders ? 2 : 0;
}

void LevelGoals::ShowType()
{
    const int mode = GameSetting::Mode;
    // In the other modes the separate goal is hidden; a Target level shows it in the place of the
    // mode instead.
    btnType->Object()->Active(mode == LevelMode::Patients || mode == LevelMode::Time);
    imgType->Sprite(lstType.at(TypePicture()));
    txtType->Text(std::to_string(GameSetting::GoalLevel));
}

void LevelGoals::ShowMode()
{
    switch (GameSetting::Mode)
    {
    case LevelMode::Time:
        imgMode->Sprite(lstMode.at(1));
        return txtMode->Text(Durations::Seconds(static_cast<int>(GameSetting::Time)));
    case LevelMode::Target:
        imgMode->Sprite(lstType.at(TypePicture()));
        return txtMode->Text(std::to_string(GameSetting::GoalLevel));
    case LevelMode::Endless:
        imgMode->Sprite(lstMode.at(2));
        // An endless level reads its time in seconds from Goal3, whatever the difficulty.
        return txtMode->Text(Durations::Seconds(GameSetting::Goal3));
    case LevelMode::Rush:
        // Position 3 of lstMode is not used here, so the list needs five entries for this one.
        // Event_Goal must not be empty, since its first value is printed, 20 as "20+".
        imgMode->Sprite(lstMode.at(4));
        return txtMode->Text(std::to_string(GameSetting::Event_Goal.front()) + "+");
    default:
        imgMode->Sprite(lstMode.at(0));
        txtMode->Text(std::to_string(GameSetting::Cus));
    }
}

std::string LevelGoals::TypeText() const
{
    const char* const term = GameSetting::Type == GoalType::Smiles   ? "SL_Smile"
                             : GameSetting::Type == GoalType::Orders ? "SL_Cus2"
                                                                     : "SL_coin";
    return Phrase(term, GameSetting::GoalLevel);
}

void LevelGoals::ShowInforGoal1()
{
    const int mode = GameSetting::Mode;
    // Follows the cases of ShowMode, but here the last branch is the rush text, while there the
    // default is patients. A new mode needs a case in both.
    Explain(btnMode, mode == LevelMode::Patients  ? Phrase("SL_Cus1", GameSetting::Cus)
                     : mode == LevelMode::Time    ? Phrase("SL_time", static_cast<int>(GameSetting::Time))
                     : mode == LevelMode::Target  ? TypeText()
                     : mode == LevelMode::Endless ? Phrase("Timeup", GameSetting::Goal3)
                                                  : Phrase("EmergencyRush/Event_name1", 0));
}

void LevelGoals::ShowInforGoal2()
{
    Explain(btnType, TypeText());
}

void LevelGoals::ShowInforGoal3()
{
    Explain(btnCusLeave, Phrase("SL_Cus_leave", 0));
}

void LevelGoals::ShowInforGoal4()
{
    Explain(btnNoTrash, Phrase("SL_notrash", 0));
}

void LevelGoals::Explain(Ref<Button> icon, const std::string& text)
{
    constexpr float kAbove = 0.75f;
    AudioManager::PlaySoundClickBtn();
    // The bubble hangs on this popup and is placed a little above the tapped picture.
    UIController::ShowBubbleReward(
        {.parent = Object(), .posSpawn = icon->Object()->Position() + Vec2{0, kAbove}, .text = text, .opener = icon});
}
