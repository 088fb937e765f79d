#pragma once

#include "core/Component.h"

// A customer of the pharmacy counter.
class CusMedicineStore final : public Component
{
};
