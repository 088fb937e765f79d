#pragma once

// Takes the player from the Happiness board to where a task can be done.
class HappinessRoutes
{
public:
    static void Go(int slot, int task);
};
