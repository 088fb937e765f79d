#pragma once

#include "core/Geometry.h"

#include <cstdint>

// Where an object stands: its offset from an anchor in its parent's rectangle, its size, turn and scale.
// An object without a size is a point in the middle of its parent. y grows upwards.
class Place
{
public:
    Vec2 Offset() const { return offset; } // pivot from the anchor
    void Offset(Vec2 value);
    Vec2 LocalPosition() const; // pivot from the parent's pivot
    void LocalPosition(Vec2 value);
    Vec2 Position() const; // pivot in the world
    void Position(Vec2 value);

    float Rotation() const { return rotation; } // degrees, counter-clockwise
    void Rotation(float degrees);
    Vec2 Scale() const { return scale; }
    void Scale(Vec2 value);
    void Scale(float both) { Scale({both, both}); }
    Vec2 WorldScale() const;

    float Depth() const { return depth; } // among things of the same order, the smaller one is drawn later
    void Depth(float value) { depth = value; }
    float WorldDepth() const { return above ? depth + above->WorldDepth() : depth; }

    Vec2 AnchorMin() const { return anchorMin; } // 0 0 is the parent's lower left, 1 1 its upper right corner
    Vec2 AnchorMax() const { return anchorMax; }
    void Anchor(Vec2 both) { Anchor(both, both); }
    void Anchor(Vec2 min, Vec2 max);
    Vec2 Pivot() const { return pivot; }
    void Pivot(Vec2 value);

    Vec2 Size() const; // settles a pending layout first
    void Size(Vec2 value);
    Vec2 Growth() const { return growth; } // by how much the size exceeds the span between the anchors
    void Growth(Vec2 value);
    void Fill(float left, float top, float right, float bottom); // fills the parent but for these margins

    Rect LocalRect() const; // seen from the pivot
    const Affine& World() const;
    Vec2 ToWorld(Vec2 local) const { return World() * local; }
    Vec2 ToLocal(Vec2 world) const { return World().Inverse() * world; }

    // Another number after every change of a size, a switch or an order at or below this object.
    std::uint32_t Shape() const { return shape; }
    void Reshaped();

    // Whoever lays objects out sets the call. Reading a place or a size makes it while something is pending.
    static inline void (*settleLayout)() = nullptr;
    static inline bool layoutPending = false;

protected:
    void Above(const Place* parent);

private:
    static void Settle()
    {
        if (layoutPending && settleLayout)
            settleLayout();
    }
    void Update() const;
    void Changed() { stale = true; }
    Vec2 AnchorPoint() const; // from the parent's pivot
    Vec2 ParentSize() const;

    static inline std::uint32_t shapes = 0;

    const Place* above = nullptr;
    Vec2 offset, scale{1, 1}, growth;
    Vec2 anchorMin{0.5f, 0.5f}, anchorMax{0.5f, 0.5f}, pivot{0.5f, 0.5f};
    float rotation = 0, depth = 0;

    mutable std::uint32_t shape = 0;

    // Worked out when somebody asks, and again when the parent's count has moved on.
    mutable Affine world;
    mutable Vec2 size;
    mutable std::uint32_t count = 0, parentCount = 0;
    mutable bool stale = true;
};
