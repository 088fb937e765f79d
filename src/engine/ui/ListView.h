#pragma once

#include "core/GameObject.h"

class ScrollView;

// A list of any length below a ScrollView on the same object: only the rows in view exist, and are used again.
// The content's inactive children are the models of its rows. Rows may differ in height.
class ListView final : public Component
{
public:
    // Fills a row that it gets from Take; an empty one leaves the place free.
    using RowMaker = std::function<Ref<GameObject>(int index)>;

    float spacing = 0;
    float margin = 0; // above the first and below the last row

    void Show(int count, RowMaker maker);
    bool IsShown() const { return static_cast<bool>(make); }
    int Count() const { return static_cast<int>(heights.size()); }
    void Count(int value); // keeps the place and asks anew for the rows in view
    void Refresh();

    // A row like the model of that name; without a name, like the first model.
    Ref<GameObject> Take(std::string_view model = {});
    Ref<GameObject> Row(int index) const; // empty while it isn't in view

    void GoTo(int index, float offset = 0); // brings its upper edge to that of the view, or as near as it gets

    void OnAnimate() override { Update(); }

private:
    struct Shown
    {
        int index;
        Ref<GameObject> row;
    };
    Ref<GameObject> Content() const;
    float ViewHeight() const;
    float Top() const; // how far the view's upper edge is below the content's
    void Top(float value);
    float TopOf(int index) const;
    void Update();
    void Remeasure();
    void RemoveOutside(float from, float to);
    bool AddInside(float from, float to);
    void Add(int index);
    void PlaceRows();
    void Resize();
    void GiveBack(Ref<GameObject> row);

    RowMaker make;
    std::vector<float> heights; // of rows never seen that of the first model
    std::vector<Shown> shown;
    std::vector<Ref<GameObject>> spare;
    float seenTop = 0;
    std::uint32_t seenShape = 0; // never 0 for an object in the world
};
FIELDS(ListView, spacing, margin)
