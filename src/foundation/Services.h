#pragma once

// The objects that live as long as the game, whatever scene is in front.
class Services
{
public:
    static void Start();
};
