/*
 * Shows for a specialty those figures that match its hired doctors by place and gender, dressed in
 * the specialty's colour. Numbers outside 1 to 5 take the nearest colour.
 */
#include "hospital/DoctorFigures.h"

#include "core/GameObject.h"
#include "data/GameData.h"

std::string DoctorFigures::ColourOf(int specialty)
{
    static constexpr const char* kColours[] = {"purple", "blue", "red", "green", "yellow"};
    return kColours[std::clamp(specialty, 1, 5) - 1];
}

void DoctorFigures::Show(int specialty)
{
    constexpr std::size_t kPlaces = 2;
    const std::vector<int> hired = GameData::GetDataDoctor(specialty).IdGender;
    for (std::size_t i = 0; i < Ani_Doctor.size(); ++i)
    {
        // Figure 3 stands for place 1 and gender 0, and shows only if the second doctor hired is a
        // woman.
        const std::size_t place = i % kPlaces;
        const int gender = i < kPlaces ? 1 : 0;
        const auto& figure = Ani_Doctor[i];
        figure->Object()->Active(place < hired.size() && hired[place] == gender);
        figure->Skin((gender == 1 ? "boy-" : "girl-") + ColourOf(specialty));
    }
}
