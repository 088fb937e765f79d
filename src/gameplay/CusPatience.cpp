#include "gameplay/CusPatience.h"

void CusPatience::StartTimeWait() {}

void CusPatience::SetSick() {}

void CusPatience::ResetTimeUsingFreeze() {}

void CusPatience::ResetMood() {}

void CusPatience::UseBoostFreeze() {}

void CusPatience::TimeOut() {}

void CusPatience::ShowMood() {}
