#pragma once

// Fetches the packs that the player will soon need.
class MapPacks
{
public:
    static void CanDownNextHos();
    static void CanDownLoadFashion();
    static void CanDownDecorUI();
};
