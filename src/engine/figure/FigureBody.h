#pragma once

#include "draw/Picture.h"
#include "figure/FigureData.h"

class DrawList;

// The pictures that a figure wears, and where a pose puts them.
class FigureBody
{
public:
    // Later skins cover parts of earlier ones.
    void Wear(const FigureData& data, const std::vector<std::string>& skins);
    static bool Has(const FigureData& data, std::string_view skin);

    // Where each part stands, in pixels around the figure's feet.
    void Arrange(const Pose& pose);
    const Affine& Place(int part) const { return slots[static_cast<std::size_t>(part)].place; }
    Vec2 Joint(int part) const { return slots[static_cast<std::size_t>(part)].joint; }

    bool Shows(const Pose& pose, int view, int part) const;
    void Draw(const Pose& pose, int view, const Affine& at, Color tint, DrawList& list) const;

private:
    struct Slot
    {
        int parent = -1;
        bool still = false, upright = false;
        Vec2 joint;
        std::vector<std::pair<int, const Picture*>> looks;
        Affine place; // of its picture
        Affine frame; // how what hangs on it is turned
    };
    void Wear(const FigureData& data, const PicturePart& part, std::vector<bool>& covered);
    const Picture* Shown(const Slot& slot, int look, int view) const;

    std::vector<Slot> slots; // one for each part of the figure
    std::vector<int> order;  // parents before what hangs on them
};
