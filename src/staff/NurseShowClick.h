#pragma once

#include "ui/Label.h"

// The mark of a tap, with its place in the nurse's queue.
class NurseShowClick final : public Component
{
public:
    Ref<Label> txtNurseClick;

    void Leave(); // the nurse has been there, or was called off
};
FIELDS(NurseShowClick, txtNurseClick)
