#include "staff/NurseMask.h"

void NurseMask::OnFirstFrame() {}
