#pragma once

#include "foundation/TableFiles.h"

// What one tap on a point of a little scene does. Times are stages: the length of the clip of the point's tap of that
// number.
struct TapPointRow
{
    int Class = 0;                 // the kind of point that follows this row: ClickPointMiniGame is 1
    int Point = 0;                 // its number
    int Tap = 0;                   // 1 for its first tap
    std::string Clip;              // on the scene
    int Counter = 0;               // the step that counts it; 0 is none
    int Hint = 0;                  // the group in which the hand shows the next point; 0 is none
    int Time = 0;                  // after which all that follows comes; 0 is Tap
    int HintTime = 0, Refresh = 0; // where the hand or the bar come at another time
    bool NoRefresh = false;        // of the bar
    int Banner = 0;                // when the bar celebrates a finished step; 0 is never
    bool End = false;              // looks whether all is done
    std::vector<int> Now, Later;   // steps that are the current one from now on, or no longer
    std::vector<int> Done, NotDone;
    int Funnel = 0; // the step that is reported on the way to the first won level

    void Complete()
    {
        Time = Time == 0 ? Tap : Time;
        HintTime = HintTime == 0 ? Time : HintTime;
        Refresh = Refresh == 0 ? Time : Refresh;
    }
};
FIELDS(TapPointRow, Class, Point, Tap, Clip, Counter, Hint, Time, HintTime, Refresh, NoRefresh, Banner, End, Now, Later,
       Done, NotDone, Funnel)

// The taps of all little scenes.
class TableMiniGamePoints
{
public:
    static constexpr const char* TABLE_NAME = "MiniGamePoints";

    // Those of one point, from the first tap on. A point without any just sounds.
    static std::vector<TapPointRow> Of(int pointClass, int point);
};
