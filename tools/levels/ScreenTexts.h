#pragma once

#include "Film.h"

#include <string>
#include <vector>

// Opens screens in several languages and prints each text that fits worse than the English one. Returns how many.
struct ScreenTexts
{
    Window window;
    std::string pictures; // the folder for a picture of each screen in each language; empty for none
    std::vector<std::string> languages, screens; // all when there are none

    int Check() const;

private:
    int CheckAt(const std::string& place) const;
    std::vector<std::string> ScreensAt(const std::string& place) const;
};
