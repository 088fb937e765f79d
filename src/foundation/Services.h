#pragma once

// The objects that live as long as the game, whatever scene is in front.
class Services
{
public:
    static void StartConnectivity(); // before all others, with the game
    static void Start();             // once it is known from where the tables come
};
