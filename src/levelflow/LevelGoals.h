#pragma once

#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// The part of the popup before a level that shows what it asks for. A tap on a picture explains it.
class LevelGoals : public PopWindowsBase
{
public:
    int Difficult = 0; // the chosen difficulty, 1 to 3; 0 where there is no choice

    Ref<Button> btnMode, btnType, btnCusLeave, btnNoTrash;
    Ref<Image> imgMode, imgType, imgCusLeave, imgNoTrash;
    Ref<Label> txtMode, txtType;
    Ref<GameObject> objLine;                  // before the two rules
    std::vector<SpriteName> lstMode, lstType; // patients, time, run, -, rush; coins, smiles, orders

    void InitButtonEvents() override;

    void LoadGoalLevel();

    void ShowInforGoal1(); // patients or time
    void ShowInforGoal2(); // what is counted
    void ShowInforGoal3();
    void ShowInforGoal4();

private:
    void ShowMode();
    void ShowType();
    static int TypePicture();
    std::string TypeText() const;
    void Explain(Ref<Button> icon, const std::string& text);
};
FIELDS(LevelGoals, btnMode, btnType, btnCusLeave, btnNoTrash, imgMode, imgType, imgCusLeave, imgNoTrash, txtMode,
       txtType, objLine, lstMode, lstType)
