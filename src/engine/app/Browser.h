#pragma once

#include <functional>
#include <string>

// Shows web pages outside the game.
class Browser
{
public:
    static void Open(const std::string& url); // https only

    // From now on this function stands for it.
    static void OpenWith(std::function<void(const std::string& url)> call);
};
