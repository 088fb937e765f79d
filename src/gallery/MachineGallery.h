#pragma once

#include "core/Component.h"

class Figure;

// Sets out every machine at each rank that is drawn, all of them doing the same, one thing after the other.
class MachineGallery final : public Component
{
public:
    std::vector<std::string> machines, counters; // skins of these figures at the first rank
    std::vector<std::string> plays;              // what they do in turn; a machine that can't goes on as it was
    SpriteName sheet;                            // covers them all at the end of each turn
    Vec2 first, cell;
    int kindsInRow = 3;
    float seconds = 3; // for each play

    void OnCreate() override;
    void OnFrame() override;

private:
    void SetOut(const std::string& figure, const std::vector<std::string>& skins);
    bool SetOut(const std::string& figure, const std::string& skin, int rank);
    void Play(std::size_t turn);

    std::vector<Ref<Figure>> figures;
    std::vector<Ref<GameObject>> sheets;
    int kinds = 0;
    std::size_t shown = 0;
    float passed = 0;
};
FIELDS(MachineGallery, machines, counters, plays, sheet, first, cell, kindsInRow, seconds)
