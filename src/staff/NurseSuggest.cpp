#include "staff/NurseSuggest.h"

void NurseSuggest::OnFirstFrame() {}

void NurseSuggest::StartSuggestTimeDevices() {}

void NurseSuggest::NotificationOrder(const std::vector<int>&, float) {}

Routine NurseSuggest::SuggestTimeDevices()
{
    co_return;
}

Routine NurseSuggest::LoadOrderSuggest(std::vector<int>, float)
{
    co_return;
}
