#include "hospital/NurseFashions.h"

void NurseFashions::LoadIndexSkin() {}
