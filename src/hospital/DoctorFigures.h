#pragma once

#include "figure/Figure.h"

// The hired doctors of a specialty, standing side by side. All of one specialty wear its colour, also at work.
class DoctorFigures final : public Component
{
public:
    std::vector<Ref<Figure>> Ani_Doctor; // the first as a man, the second as a man, both as women

    void Show(int specialty);

    static std::string ColourOf(int specialty);
};
FIELDS(DoctorFigures, Ani_Doctor)
