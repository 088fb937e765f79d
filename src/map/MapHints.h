#pragma once

#include "core/GameObject.h"

// The hand that points at Play, or at the collection, when the player does nothing for a while.
class MapHints
{
public:
    static inline bool canShowHand = false;   // everything that shows itself on the map is done
    static inline bool isPlayEndLess = false; // an endless level was begun from the map

    Ref<GameObject> objArrow, objArrowDecor; // the hands at Play and at the collection
    float time = 0;                          // seconds since the last touch

    void ShowArrow();
    void HideArrow();
    void StopPlayHand() { waitsForPlay = false; }
    void CountHints(); // each frame

private:
    static bool IsPlayHinted();
    static bool IsDecorHinted();
    void Count(const Ref<GameObject>& hand);

    bool waitsForPlay = false, waitsForDecor = false;
};
