#pragma once

#include "core/Fields.h"

// What the nurse says in a step.
struct ItemConversation
{
    int Type = 1;                  // 2: the large bubble with the nurse beside it
    int direction = 1;             // -1: mirrored
    std::string I2KeyConversation; // the text's term
    std::vector<float> Vector2Pos; // x and y on the canvas, from its middle

    explicit operator bool() const { return !Vector2Pos.empty(); } // whether the step has one
};
FIELDS(ItemConversation, Type, direction, I2KeyConversation, Vector2Pos)

// What a step points at, and with what.
struct Target
{
    int idTarget = 0;         // 0, 1 a round light, 4, 6 a square one, 2 a hand, 3, 5 an arrow from below or the side
    int numPos = 0;           // not 0: a further pointer of the same kind
    std::vector<float> Scale; // x and y
    int Pos = 0;              // which object: a code of TutorialCodes::AddPosition
};
FIELDS(Target, idTarget, numPos, Scale, Pos)

// A step: what to wait for, what to show and what answers it. The codes are those of TutorialCodes.h.
struct ItemStepTutorial
{
    int ID = 0; // for reports

    // Before it shows
    int typeWaitShowStep = 0;   // what it waits for: a code of AddWait
    float timeWaitShowStep = 0; // and then so many seconds
    bool isBlock = false;       // nothing can be tapped meanwhile
    bool isHideNavi = true;     // false: the map's buttons go
    int TypeInitCus = 0;        // patients who come for it: 1 one in the queue, 2 one in bed, 3 two in bed, 4 as 2
                                // without a wish for a doctor
    int IdOrder = 0;            // their order, also that of the first patient once the step shows
    std::vector<int> LstOrder;  // what else they may want
    int IdTypeCus = 0;          // who comes next: 1 somebody to check up, 0 by the level's first sickness
    int InitCus = 0;            // 1: patients go on coming while it waits
    bool isMoveNurse = false;   // she stands still from the second such step in a row on

    // What it shows
    ItemConversation conversation;
    int numTypeTarget = 0; // the light in the dark: 0 none, 1 round, 2 square, 3 and 4 two of them
    std::vector<Target> LstTarget;
    bool isBlur = false;              // true: the screen stays bright
    int LayerCanvas = 0;              // 1: it lies in the ward, below its buttons
    bool timeCus = false;             // the first patient has waited for a while
    bool isFinish = false;            // the tutorial counts as known from here on
    bool isShowTapToContinue = false; // TypeClick 3 also says that a tap goes on

    // What answers it
    int TypeClick = 0;              // 0 no tap, 1 a tap anywhere, 2 only one on the target; 3 also one beside it, which
                                    // goes on without the action
    int idAction = 0;               // what the answer presses: a code of AddAction
    int typeDelayNextStep = 0;      // goes on by itself: a code of AddAdvance
    float timeWaitShowNextStep = 0; // seconds, for codes that pause

    int IdFoodTray = 0; // stands in old tables
};
FIELDS(ItemStepTutorial, ID, IdOrder, LayerCanvas, isBlock, LstOrder, TypeInitCus, IdFoodTray, IdTypeCus, isMoveNurse,
       typeWaitShowStep, InitCus, timeWaitShowStep, isHideNavi, TypeClick, timeCus, idAction, isBlur, typeDelayNextStep,
       timeWaitShowNextStep, conversation, numTypeTarget, LstTarget, isFinish, isShowTapToContinue)

// A tutorial of the map or of its popups.
struct DataTutorialMap
{
    int Level = 0;          // the player's level
    int TypeShow = 0;       // what starts it: a TutorialOccasion
    std::string KeySaveTut; // under which it is remembered as known
    std::vector<ItemStepTutorial> ListTutorial;
};
FIELDS(DataTutorialMap, Level, TypeShow, KeySaveTut, ListTutorial)

using DataTutorialGamePlay = DataTutorialMap; // the same for a level
