#include "events/PinnedRow.h"

namespace
{
constexpr float kMostHidden = 0.5f; // of the row's height

// How far the row stands over the upper edge of the list and under the lower one, in pixels.
struct Outside
{
    float above, below;
};

Outside Where(const GameObject& view, const GameObject& row)
{
    const float middle = view.ToLocal(row.Position()).y;
    return {middle - view.LocalRect().Max().y, view.LocalRect().min.y - middle};
}
}

void PinnedRow::Pin(int index)
{
    own = index;
    OnFrame();
}

void PinnedRow::OnDisable()
{
    above->Active(false);
    below->Active(false);
}

void PinnedRow::OnFrame()
{
    bool isAbove = false, isBelow = false;
    if (own >= 0 && list && list->IsShown() && Object()->ActiveInTree())
    {
        if (const auto row = list->Row(own))
        {
            const Outside outside = Where(*list->Object(), *row);
            const float most = (0.5f - kMostHidden) * row->Size().y;
            isAbove = outside.above > most;
            isBelow = outside.below > most;
        }
        else
        {
            int first = 0;
            while (first < list->Count() && !list->Row(first))
                ++first;
            isAbove = own < first && first < list->Count();
            isBelow = !isAbove;
        }
    }
    above->Active(isAbove);
    below->Active(isBelow);
}
