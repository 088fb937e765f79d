#pragma once

#include "core/Single.h"
#include "ui/PopWindowsBase.h"

// Offers to go on with a level that would be lost.
class NeedMoreController final : public Single<NeedMoreController, PopWindowsBase>
{
};
