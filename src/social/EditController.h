#pragma once

#include "popups/PopWindowsBase.h"

// Changes a team.
class EditController final : public PopWindowsBase
{
public:
    static inline Ref<EditController> instance;

    void OnClose() { OnClickBtnClose(); }
};
