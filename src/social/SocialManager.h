#pragma once

#include "popups/PopWindowsBase.h"

// The way to everything about teams.
class SocialManager final : public PopWindowsBase
{
public:
    static inline Ref<SocialManager> instance;

    bool OnBackKey() override; // closes what lies above it
};
