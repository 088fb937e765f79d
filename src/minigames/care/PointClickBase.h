#pragma once

#include "minigames/care/TableMiniGamePoints.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"

// A point to tap in a little scene. Each of its taps follows a row of the table.
class PointClickBase : public Component
{
public:
    int pointClick = 0; // its number
    int done = 0;       // taps that it has had; a template may begin later than the first

    std::vector<TapPointRow> taps;

    void OnCreate() override;

    bool isClear() const { return done + 1 >= static_cast<int>(taps.size()); } // one tap is left at most
    bool isComplete() const { return done >= static_cast<int>(taps.size()); }
    void Offer() { React(true); } // it is the next one
    void Action();                // a tap
    int CountedTaps() const;      // of those that are left

protected:
    virtual int Class() const = 0;

private:
    void React(bool reacts);
    float Length(const TapPointRow& row, int stage) const;
    void Follow(const TapPointRow& row);
    static void Report(const TapPointRow& row);

    Ref<ClipPlayer> animStep1; // of the scene, or of the part that it stands in
};
FIELDS(PointClickBase, pointClick, done)

template <int number>
class ClickPoint final : public PointClickBase
{
protected:
    int Class() const override { return number; }
};

using ClickPointMiniGame = ClickPoint<1>;
using ClickPointMiniGame2 = ClickPoint<2>;
using ClickPointMiniGame3 = ClickPoint<3>;
using ClickPointMiniGame4 = ClickPoint<4>;
using ClickPointMiniGame5 = ClickPoint<5>;
