#pragma once

#include "data/BOOST_TYPE.h"
#include "foundation/NotBuilt.h"
#include "popups/PopWindowsBase.h"

// Sells one booster.
class BuyBoostController final : public PopWindowsBase
{
public:
    std::string location; // for the reports

    void SetUIAndData(BOOST_TYPE) { NotBuilt("boosters for gems"); }
};
