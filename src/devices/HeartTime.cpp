/*
 * Fills a bar and shows or hides its object.
 */
#include "devices/HeartTime.h"

void HeartTime::OnFirstFrame()
{
    TimeBar->Fill(_fillAmount);
}

void HeartTime::Show(float part)
{
    // Work that runs over still shows as full: 1.2 becomes 1.
    _fillAmount = std::min(part, 1.0f);
    TimeBar->Fill(_fillAmount);
    Object()->Active(true);
}

void HeartTime::Hide()
{
    _fillAmount = 0;
    TimeBar->Fill(0);
    Object()->Active(false);
}
