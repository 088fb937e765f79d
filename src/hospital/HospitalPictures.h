#pragma once

#include "core/Fields.h"

#include <string>

// Pictures that differ from hospital to hospital.
class HospitalPictures
{
public:
    // "Res2/Upgrade/beds" for "Upgrade/" and "beds", or the picture of that name in the hospital's pack. Empty where
    // there is none.
    static SpriteName Find(const std::string& folder, const std::string& name);
    static SpriteName Decoration(int item);
};
