#pragma once

#include "core/Fields.h"

// What the nurse says in a step.
struct ItemConversation
{
    int Type = 1; // 2: the large bubble with the nurse beside it
    int direction = 1;
    std::string I2KeyConversation;
    std::vector<float> Vector2Pos;

    explicit operator bool() const { return !Vector2Pos.empty(); } // whether the step has one
};
FIELDS(ItemConversation, Type, direction, I2KeyConversation, Vector2Pos)

// What a step points at.
struct Target
{
    int idTarget = 0, numPos = 0;
    std::vector<float> Scale;
    int Pos = 0;
};
FIELDS(Target, idTarget, numPos, Scale, Pos)

// A step: what to wait for, what to show and what answers it.
struct ItemStepTutorial
{
    int ID = 0, IdOrder = 0, LayerCanvas = 0;
    bool isBlock = false;
    std::vector<int> LstOrder;
    int TypeInitCus = 0, IdFoodTray = 0, IdTypeCus = 0;
    bool isMoveNurse = false;
    int typeWaitShowStep = 0, InitCus = 0;
    float timeWaitShowStep = 0;
    bool isHideNavi = true;
    int TypeClick = 0;
    bool timeCus = false;
    int idAction = 0;
    bool isBlur = false;
    int typeDelayNextStep = 0;
    float timeWaitShowNextStep = 0;
    ItemConversation conversation;
    int numTypeTarget = 0;
    std::vector<Target> LstTarget;
    bool isFinish = false, isShowTapToContinue = false;
};
FIELDS(ItemStepTutorial, ID, IdOrder, LayerCanvas, isBlock, LstOrder, TypeInitCus, IdFoodTray, IdTypeCus, isMoveNurse,
       typeWaitShowStep, InitCus, timeWaitShowStep, isHideNavi, TypeClick, timeCus, idAction, isBlur, typeDelayNextStep,
       timeWaitShowNextStep, conversation, numTypeTarget, LstTarget, isFinish, isShowTapToContinue)

// A tutorial of the map or of its popups.
struct DataTutorialMap
{
    int Level = 0;
    int TypeShow = 0; // the occasion that starts it
    std::string KeySaveTut;
    std::vector<ItemStepTutorial> ListTutorial;
};
FIELDS(DataTutorialMap, Level, TypeShow, KeySaveTut, ListTutorial)

using DataTutorialGamePlay = DataTutorialMap; // the same for a level
