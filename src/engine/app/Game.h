#pragma once

#include <functional>
#include <string>
#include <vector>

// What the engine has to know of the game that it runs.
struct Game
{
    std::string name;
    std::function<void()> registerComponents;               // names them for scenes and templates
    std::function<void()> setUp;                            // reads its tables and opens its first scene
    std::function<bool(const std::string& name)> open;      // a popup, scene or level; false when it knows none
    std::function<std::vector<std::string>()> checkContent; // what is wrong in its tables
    std::function<void()> reload;                           // reads the tables anew
};
