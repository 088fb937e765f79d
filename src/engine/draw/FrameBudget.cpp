/*
 * Adds up the time that Preparation objects live in a frame and compares it with a limit that
 * depends on how much of the new picture is hidden. Begin must open each frame, or the time and
 * the lateness of the last one would still count.
 */
#include "draw/FrameBudget.h"

#include "draw/Afterimage.h"

namespace
{
using Duration = std::chrono::steady_clock::duration;
constexpr Duration kUsual = std::chrono::microseconds(2000), kCovered = std::chrono::milliseconds(8);
constexpr Duration kPartDrawn = std::chrono::milliseconds(3); // behind an earlier picture, after its first frame

Duration spent{};
bool isOnTime = false, wasLate = false, isCovered = false;

Duration Most()
{
    const KeptPicture& over = Afterimage::Now();
    if (isCovered || over.isNew)
        return kCovered;
    return over.HidesAll() ? kPartDrawn : kUsual;
}
}

void FrameBudget::StayOnTime()
{
    isOnTime = true;
}

bool FrameBudget::StaysOnTime()
{
    return isOnTime;
}

bool FrameBudget::IsCovered()
{
    return isCovered || Afterimage::Now().HidesAll();
}

void FrameBudget::IsCovered(bool covered)
{
    isCovered = covered;
}

void FrameBudget::Begin()
{
    spent = {};
    wasLate = false;
}

bool FrameBudget::IsSpent(double times)
{
    // Four times the usual 2 ms, for example, allows 8 ms. Without StayOnTime nothing is late.
    const bool late = isOnTime && spent >= Most() * times;
    wasLate |= late;
    return late;
}

void FrameBudget::Spend()
{
    spent = Most();
}

bool FrameBudget::WasLate()
{
    return wasLate;
}

FrameBudget::Preparation::~Preparation()
{
    // Two that live at once both add their time, so they shouldn't be nested.
    spent += std::chrono::steady_clock::now() - begin;
}
