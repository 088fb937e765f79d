#pragma once

class UIController;

// What the back key of the device does, and what keys developers have.
class BackKey
{
public:
    static void Read(UIController& controller); // each frame
};
