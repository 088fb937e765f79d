#include "devices/HeartTime.h"

void HeartTime::OnFirstFrame() {}

void HeartTime::Show(float) {}

void HeartTime::Hide() {}
