#pragma once

#include <string>

// A content pack that is to be fetched.
struct DownLoadItem
{
    int ID = 0;                 // under which its queue keeps it
    std::string Name;           // of its archive, without ".zip"
    std::string IDBundle;       // its version
    std::string PlayerPrefsKey; // under which the version is kept once the pack is there
    std::string Link1, Link2 = {}, Link3 = {};
    float timeOut = 60; // seconds of one attempt
    int flagUser = 0;   // kept under UserKeyDownHos, where that is given
    std::string UserKeyDownHos = {};
    std::string Holds = {}; // a file without which the pack is refused
};
