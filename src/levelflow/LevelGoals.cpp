#include "levelflow/LevelGoals.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/I18nExtension.h"
#include "store/DontGiveUpManager.h"
#include "ui/UIController.h"

namespace
{
enum Mode
{
    kPatients = 0,
    kTime = 1,
    kGoalOnly = 5,
    kRun = 6,
    kRush = 7
};
enum Type
{
    kCoins = 1,
    kOrders = 2,
    kSmiles = 3
};

std::string Phrase(const char* term, int value)
{
    return I18nExtension::GetTextI18n(term, {{"0", std::to_string(value)}});
}

// By which the offer after lost levels picks its pack.
void SetTypeLose()
{
    if (GameSetting::Type == kSmiles || (GameSetting::Mode != kPatients && GameSetting::Mode != kTime))
        return;
    DontGiveUpManager::typeLose = GameSetting::Type + (GameSetting::Mode == kTime ? 2 : 0);
}
}

void LevelGoals::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    btnMode->AddListener({this, &LevelGoals::ShowInforGoal1});
    btnType->AddListener({this, &LevelGoals::ShowInforGoal2});
    btnCusLeave->AddListener({this, &LevelGoals::ShowInforGoal3});
    btnNoTrash->AddListener({this, &LevelGoals::ShowInforGoal4});
}

void LevelGoals::RemoveButtonEvents()
{
    PopWindowsBase::RemoveButtonEvents();
    for (const auto& button : {btnMode, btnType, btnCusLeave, btnNoTrash})
        button->RemoveListeners();
}

void LevelGoals::LoadGoalLevel()
{
    GameSetting::GoalLevel = Difficult == 3   ? GameSetting::Goal3
                             : Difficult == 2 ? GameSetting::Goal2
                                              : GameSetting::Goal1;
    ShowType();
    ShowMode();
    SetTypeLose();
    const bool cusLeave = GameSetting::Condition1 == 1, noTrash = GameSetting::Condition2 == 1;
    btnCusLeave->Object()->Active(cusLeave);
    btnNoTrash->Object()->Active(noTrash);
    objLine->Active(!GameSetting::IsEndLess() && (cusLeave || noTrash));
}

int LevelGoals::TypePicture()
{
    return GameSetting::Type == kSmiles ? 1 : GameSetting::Type == kOrders ? 2 : 0;
}

void LevelGoals::ShowType()
{
    const int mode = GameSetting::Mode;
    btnType->Object()->Active(mode == kPatients || mode == kTime);
    imgType->Sprite(lstType.at(TypePicture()));
    txtType->Text(std::to_string(GameSetting::GoalLevel));
}

void LevelGoals::ShowMode()
{
    switch (GameSetting::Mode)
    {
    case kTime:
        imgMode->Sprite(lstMode.at(1));
        return txtMode->Text(std::to_string(static_cast<int>(GameSetting::Time)) + "s");
    case kGoalOnly:
        imgMode->Sprite(lstType.at(TypePicture()));
        return txtMode->Text(std::to_string(GameSetting::GoalLevel));
    case kRun:
        imgMode->Sprite(lstMode.at(2));
        return txtMode->Text(std::to_string(GameSetting::Goal3) + "s");
    case kRush:
        imgMode->Sprite(lstMode.at(4));
        return txtMode->Text("");
    default:
        imgMode->Sprite(lstMode.at(0));
        txtMode->Text(std::to_string(GameSetting::Cus));
    }
}

std::string LevelGoals::TypeText() const
{
    const char* const term = GameSetting::Type == kSmiles   ? "SL_Smile"
                             : GameSetting::Type == kOrders ? "SL_Cus2"
                                                            : "SL_coin";
    return Phrase(term, GameSetting::GoalLevel);
}

void LevelGoals::ShowInforGoal1()
{
    const int mode = GameSetting::Mode;
    Explain(btnMode, mode == kPatients   ? Phrase("SL_Cus1", GameSetting::Cus)
                     : mode == kTime     ? Phrase("SL_time", static_cast<int>(GameSetting::Time))
                     : mode == kGoalOnly ? TypeText()
                     : mode == kRun      ? Phrase("Timeup", GameSetting::Goal3)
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
    UIController::ShowBubbleReward(
        {.parent = Object(), .posSpawn = icon->Object()->Position() + Vec2{0, kAbove}, .text = text, .opener = icon});
}
