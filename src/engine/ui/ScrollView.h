#pragma once

#include "core/Callbacks.h"
#include "core/GameObject.h"

// Moves its object's first child, which holds the content, behind the object's rectangle like behind a window.
// The content's own first child is the model of its rows, where there are rows.
class ScrollView final : public Component
{
public:
    bool horizontal = false, vertical = true;
    bool elastic = true;   // can be pulled a little over its ends
    bool inertia = true;   // glides on after a push
    Vec2 align{0, 1};      // where content stands that is smaller than the view
    float wheelStep = 120; // pixels for one notch

    Ref<GameObject> Content() const;

    // 0 0 shows the content's lower left corner, 1 1 its upper right one.
    Vec2 Position() const;
    void Position(Vec2 value);
    Vec2 Hidden() const; // by how much the content is larger than the view

    void Stop();              // ends a glide
    void MoveBy(Vec2 pixels); // also over the ends, without ending a glide

    void AddListener(std::function<void()> moved);
    void RemoveListeners() { listeners.clear(); }

    // All that are on.
    static const std::vector<ScrollView*>& Shown() { return shown; }

    void OnEnable() override { shown.push_back(this); }
    void OnDisable() override { std::erase(shown, this); }
    void OnPress(const PointerEvent&) override;
    void OnDrag(const PointerEvent& event) override;
    void OnFirstFrame() override { Settle(1); }
    void OnAnimate() override;

    bool Scrolls(Vec2 way) const; // a finger's movement
    void Wheel(Vec2 steps);

private:
    static inline std::vector<ScrollView*> shown;

    Rect ContentRect() const; // seen from this object
    Vec2 Beyond() const;      // from where the content is to where it may stay
    void Settle(float part);
    void TellIfMoved();

    Vec2 speed, dragged; // pixels a second, pixels since the last frame
    Vec2 told;
    std::vector<std::function<void()>> listeners;
};
FIELDS(ScrollView, horizontal, vertical, elastic, inertia, align, wheelStep)
