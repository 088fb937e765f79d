/*
 * Keeps row objects only for the part of a long list near the view. Update is the centre: it
 * measures the shown rows again, gives back those too far out, asks the maker for missing ones and
 * then places them all. Heights holds one entry for each place, guessed from the first model until
 * a row has been made, so the content's size and the places of later rows shift as guesses are
 * corrected. Top is the scroll distance that these corrections try to preserve.
 */
#include "ui/ListView.h"

#include "ui/ScrollView.h"

namespace
{
constexpr float kAhead = 60; // pixels out of view in which rows are kept ready
constexpr int kMostTries = 20;
}

Ref<GameObject> ListView::Content() const
{
    return Object()->Child(0);
}

float ListView::ViewHeight() const
{
    return Object()->Size().y;
}

float ListView::Top() const
{
    const auto content = Content();
    const float contentTop = content->LocalPosition().y + (1 - content->Pivot().y) * content->Size().y;
    return contentTop - Object()->LocalRect().Max().y;
}

void ListView::Top(float value)
{
    const float most = std::max(0.0f, Content()->Size().y - ViewHeight());
    // Moving the content up by one raises Top by one, so the difference is the way to go.
    Content()->Offset(Content()->Offset() + Vec2{0, std::clamp(value, 0.0f, most) - Top()});
}

float ListView::TopOf(int index) const
{
    // With margin 10, spacing 5 and heights 40 and 60, row 2 starts at 10 + 45 + 65 = 120. An
    // index equal to the count is allowed and gives the end of the list.
    float top = margin;
    for (int i = 0; i < index; ++i)
        top += heights[static_cast<std::size_t>(i)] + spacing;
    return top;
}

void ListView::Show(int count, RowMaker maker)
{
    make = std::move(maker);
    Count(count);
}

void ListView::Count(int value)
{
    const auto model = Content()->Child(0);
    // Only added places get the model's height; the others keep what was measured.
    heights.resize(static_cast<std::size_t>(std::max(0, value)), model ? model->Size().y : 0);
    Refresh();
}

void ListView::Refresh()
{
    // Rows go back first: their indices may lie past the end of heights once the list is shorter,
    // and Remeasure and RemoveOutside look up heights by them.
    for (const auto& [index, row] : std::exchange(shown, {}))
        GiveBack(row);
    Resize();
    // Not idle: the setter clamps, so a list that became shorter is pulled back to its end.
    Top(Top());
    Update();
}

void ListView::GiveBack(Ref<GameObject> row)
{
    if (!row)
        return;
    row->Active(false);
    spare.push_back(row);
}

Ref<GameObject> ListView::Take(std::string_view model)
{
    const auto found = model.empty() ? Content()->Child(0) : Content()->Find(model);
    if (!found)
        return {};
    // Spare rows are matched by name, so that rows of different models can share one store.
    const auto free =
        std::find_if(spare.begin(), spare.end(), [&](const auto& row) { return row && row->Name() == found->Name(); });
    if (free != spare.end())
    {
        const auto row = *free;
        spare.erase(free);
        return row;
    }
    return found->Copy(Content());
}

Ref<GameObject> ListView::Row(int index) const
{
    for (const auto& [place, row] : shown)
        if (place == index)
            return row;
    return {};
}

void ListView::Resize()
{
    const auto content = Content();
    // TopOf counts a spacing after the last row, which is taken off again: 120 - 5 + 10 = 125 for
    // the two rows above.
    const float height = heights.empty() ? 0 : TopOf(Count()) - spacing + margin;
    const float top = Top();
    content->Size({content->Size().x, height});
    // Growing about the pivot can move the upper edge, so the old Top is put back.
    content->Offset(content->Offset() + Vec2{0, top - Top()});
}

void ListView::RemoveOutside(float from, float to)
{
    for (auto& [index, row] : shown)
    {
        const float top = TopOf(index), bottom = top + heights[static_cast<std::size_t>(index)];
        // Leaves an empty entry for the sweep below, as erasing here would upset the loop.
        if (bottom < from || top > to)
            GiveBack(std::exchange(row, {}));
    }
    std::erase_if(shown, [](const Shown& place) { return !place.row; });
}

void ListView::Add(int index)
{
    const auto row = make(index);
    if (!row)
        return;
    row->Active(true);
    shown.push_back({index, row});
    float& height = heights[static_cast<std::size_t>(index)];
    const float before = std::exchange(height, row->Size().y);
    if (height == before)
        return;
    // A row above the view that is 70 high instead of 50 pushes later rows down by 20, so the
    // content moves up by 20.
    const float shift = TopOf(index) < Top() ? height - before : 0; // what is in view stays where it is
    Resize();
    Content()->Offset(Content()->Offset() + Vec2{0, shift});
}

// False once nothing was missing.
bool ListView::AddInside(float from, float to)
{
    float top = margin;
    for (int i = 0; i < Count() && top <= to; ++i)
    {
        const float bottom = top + heights[static_cast<std::size_t>(i)];
        if (bottom >= from && !Row(i))
        {
            // One row at a time: adding it may change heights and Top, so the caller works out the
            // range anew. If the maker gave nothing, the walk goes on, which lets the caller's
            // loop end.
            const std::size_t before = shown.size();
            Add(i);
            if (shown.size() > before)
                return true;
        }
        top = bottom + spacing;
    }
    return false;
}

void ListView::PlaceRows()
{
    const auto content = Content();
    const float contentTop = (1 - content->Pivot().y) * content->Size().y;
    for (const auto& [index, row] : shown)
    {
        const float height = row->Size().y, middle = contentTop - TopOf(index) - (1 - row->Pivot().y) * height;
        row->LocalPosition({row->LocalPosition().x, middle});
    }
}

void ListView::Update()
{
    if (!make || (seenTop == Top() && seenShape == Object()->Shape()))
        return;
    Remeasure();
    RemoveOutside(Top() - kAhead, Top() + ViewHeight() + kAhead);
    while (AddInside(Top() - kAhead, Top() + ViewHeight() + kAhead))
        continue;
    PlaceRows();
    // Read last, because the steps above may move the content themselves.
    seenTop = Top();
    seenShape = Object()->Shape();
}

// Rows may have grown since they were made.
void ListView::Remeasure()
{
    for (const auto& [index, row] : shown)
        if (row)
            heights[static_cast<std::size_t>(index)] = row->Size().y;
    Resize();
}

void ListView::GoTo(int index, float offset)
{
    if (heights.empty())
        return;
    if (const auto scroll = Get<ScrollView>())
        scroll->Stop();
    index = std::clamp(index, 0, Count() - 1);
    // Rows that come into view may turn out higher than was thought.
    for (int round = 0; round < kMostTries; ++round)
    {
        const float before = Top();
        // Each round aims with the heights known so far; Update may correct them, and the next
        // round aims again until Top stays put.
        Top(TopOf(index) - margin - offset);
        Update();
        if (Top() == before)
            return;
    }
}
