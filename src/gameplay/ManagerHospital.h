#pragma once

#include "core/GameObject.h"

// The root of the level's scene: builds the floor of the current hospital, and holds what its people are made from.
class ManagerHospital final : public Component
{
public:
    static inline Ref<ManagerHospital> Instance;
    static inline int timePlayLevel = 0; // seconds since the count began

    std::vector<TemplateName> _cusInit; // patients
    std::vector<TemplateName> doctors;  // by gender
    TemplateName nurse;
    std::vector<SpriteName> SprBubble; // from 1: for one thing, for two, for three
    std::vector<SpriteName> SprSuggest;
    std::vector<SpriteName> SpritesIcon; // moods: angry, impatient, content, and content where smiles count

    Ref<GameObject> floor; // the one that is played on

    void OnEnable() override;
    void OnDestroy() override;

    void InsHos(); // in place of the floor that is there
    void CountTimePlayLevel();
    void StopCountTimePlay();

private:
    RoutineHandle counting;
};
FIELDS(ManagerHospital, _cusInit, doctors, nurse, SprBubble, SprSuggest, SpritesIcon)
