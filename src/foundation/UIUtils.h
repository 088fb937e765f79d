#pragma once

#include "core/Tween.h"
#include "ui/Label.h"

// Small things that many screens do with their widgets.
class UIUtils
{
public:
    // "FF3D3C"; what follows the six digits doesn't count. White, and one line in the log, when it is no colour.
    static Color HexToColor(std::string_view hex);

    static void Reset(Ref<GameObject> object); // where a new row of a list begins

    // Counts a label up or down in real time.
    static Tween OnPlayCountAnimation(Ref<Label> txtCount, int countFrom, int countTo, float timeCount,
                                      std::string strBefore, std::string strAfter, std::function<void()> callBack = {});
};
