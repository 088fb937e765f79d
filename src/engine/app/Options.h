#pragma once

#include <span>
#include <string>

// What the command line asks for.
struct Options
{
    std::string open; // a popup, scene or level
    std::string shot; // a picture to write
    std::string data; // where the player's files are, in place of the usual folder
    double after = 2; // game seconds until the picture
    int width = 1280, height = 720;
    int bench = 0; // frames to measure
    bool check = false;
    bool help = false;

    static const char* Usage();
    // Throws std::invalid_argument with what is wrong.
    static Options Read(std::span<char* const> arguments);
};
