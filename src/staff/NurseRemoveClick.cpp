#include "staff/NurseRemoveClick.h"

#include "staff/NurseController.h"

void NurseRemoveClick::OnRelease(const PointerEvent&)
{
    NurseController::Instance->RemoveAllListPoint();
}
