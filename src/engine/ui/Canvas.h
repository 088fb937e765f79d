#pragma once

#include "draw/DrawGroup.h"

// Holds a part of the interface. One without a parent covers the whole window; one in another canvas may be drawn
// before or after it; one on an object of the scene stands there, 100 of its pixels to a unit.
class Canvas final : public DrawGroup
{
public:
    std::string layer; // empty: that of the canvas around it, with its order
    int order = 0;
    float widest = 0; // in a wider window the sides stay free; 0 is no limit
    float zoom = 1;   // below 1 everything on it is smaller, and there is more room

    const std::string& Layer() const { return layer; }
    void Layer(std::string value) { layer = std::move(value); }
    int Order() const { return order; }
    void Order(int value) { order = value; }
    void Zoom(float value);

    void OnEnable() override;
    void OnDisable() override;
    void Change(DrawState& state, DrawList& list) override;

    bool InScene() const; // seen through the scene's camera

    static bool InScene(const GameObject& widget); // stands on such a canvas

    // Follows the window's shape.
    static void FitAll();

private:
    Ref<Canvas> Outer() const;
    void Fit();

    static inline std::vector<Canvas*> all;
    bool fitted = false;
};
FIELDS(Canvas, layer, order, widest, zoom)
