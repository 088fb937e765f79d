#pragma once

// Settles a lost level: counts it for the offers that follow losses, and reports it. It pays nothing.
class LevelLoss
{
public:
    static void Settle();
    static void Report();

private:
    static void CountKind();
    static void CountStreaks();
    static void AllowGreatDeals();
};
