#include "draw/FrameBudget.h"

namespace
{
using Duration = std::chrono::steady_clock::duration;
constexpr Duration kUsual = std::chrono::microseconds(2000), kCovered = std::chrono::milliseconds(8);

Duration most = kUsual, spent{};
bool isOnTime = false, wasLate = false;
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
    return most == kCovered;
}

void FrameBudget::IsCovered(bool covered)
{
    most = covered ? kCovered : kUsual;
}

void FrameBudget::Begin()
{
    spent = {};
    wasLate = false;
}

bool FrameBudget::IsSpent(double times)
{
    const bool late = isOnTime && spent >= most * times;
    wasLate |= late;
    return late;
}

void FrameBudget::Spend()
{
    spent = most;
}

bool FrameBudget::WasLate()
{
    return wasLate;
}

FrameBudget::Preparation::~Preparation()
{
    spent += std::chrono::steady_clock::now() - begin;
}
