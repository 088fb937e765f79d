#pragma once

#include <functional>
#include <string>
#include <vector>

// What the engine has to know of the game that it runs.
struct Game
{
    std::string name = {};
    std::string formerName = {};                                 // under which a player may still have files
    std::function<void()> registerComponents = {};               // names them for scenes and templates
    std::string firstScene = {};                                 // opened unless the player asks for another
    std::function<void()> setUp = {};                            // what all its scenes need
    std::function<bool(const std::string& name)> open = {};      // a popup, scene or level; false when it knows none
    std::function<std::vector<std::string>()> checkContent = {}; // what is wrong in tables and texts
    std::vector<std::string> packs = {}; // that the build makes of content which players download later
    // Reads tables, texts and styles anew, and opens again what had been opened by name.
    std::function<void(const std::string& opened)> reload = {};
};
