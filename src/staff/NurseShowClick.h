#pragma once

#include "ui/Label.h"

// The mark of a tap, with its place in the nurse's queue.
class NurseShowClick final : public Component
{
public:
    Ref<Label> txtNurseClick;
};
FIELDS(NurseShowClick, txtNurseClick)
