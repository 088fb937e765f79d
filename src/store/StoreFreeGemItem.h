#pragma once

// The gems that the store gives away now and then.
class StoreFreeGemItem
{
public:
    static int GetTimeCountDown() { return 24 * 60 * 60; } // seconds; there is no store yet to fetch them in
};
