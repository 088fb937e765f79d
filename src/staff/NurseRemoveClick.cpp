#include "staff/NurseRemoveClick.h"

void NurseRemoveClick::OnRelease(const PointerEvent&) {}
