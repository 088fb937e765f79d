#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"

// Offers help after lost levels.
class DontGiveUpController final : public Single<DontGiveUpController, PopWindowsBase>
{
};
