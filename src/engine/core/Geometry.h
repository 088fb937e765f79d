/*
 * Holds the value types of two-dimensional drawing: points, colours, rectangles and the transforms
 * between coordinate systems. Vectors and colours are plain numbers without range checks.
 * Affine::Of builds a transform, the product chains two of them, and Inverse leads back from the
 * outer system to the inner one.
 */
#pragma once

#include <cmath>
#include <cstdint>

// A point or a size.
struct Vec2
{
    float x = 0, y = 0;

    constexpr Vec2 operator+(Vec2 v) const { return {x + v.x, y + v.y}; }
    constexpr Vec2 operator-(Vec2 v) const { return {x - v.x, y - v.y}; }
    constexpr Vec2 operator-() const { return {-x, -y}; }
    constexpr Vec2 operator*(Vec2 v) const { return {x * v.x, y * v.y}; }
    constexpr Vec2 operator*(float f) const { return {x * f, y * f}; }
    constexpr Vec2 operator/(float f) const { return {x / f, y / f}; }
    constexpr Vec2& operator+=(Vec2 v) { return *this = *this + v; }
    constexpr Vec2& operator-=(Vec2 v) { return *this = *this - v; }
    constexpr bool operator==(const Vec2&) const = default;

    float Length() const { return std::hypot(x, y); }
};

// t isn't limited: 0 gives a, 1 gives b, and 1.5 goes half the way beyond b.
constexpr Vec2 Mix(Vec2 a, Vec2 b, float t)
{
    return a + (b - a) * t;
}

constexpr float Mix(float a, float b, float t)
{
    return a + (b - a) * t;
}

inline float Distance(Vec2 a, Vec2 b)
{
    return (a - b).Length();
}

// Red, green, blue and opacity, each 0 to 1.
struct Color
{
    float r = 1, g = 1, b = 1, a = 1;

    constexpr bool operator==(const Color&) const = default;
    constexpr Color operator*(Color c) const { return {r * c.r, g * c.g, b * c.b, a * c.a}; }
};

constexpr Color Mix(Color a, Color b, float t)
{
    return {Mix(a.r, b.r, t), Mix(a.g, b.g, t), Mix(a.b, b.b, t), Mix(a.a, b.a, t)};
}

// A rectangle by its lower left corner; y grows upwards.
struct Rect
{
    Vec2 min, size;

    constexpr Vec2 Max() const { return min + size; }
    constexpr Vec2 Middle() const { return min + size * 0.5f; }
    constexpr bool Contains(Vec2 p) const
    {
        // The lower and left edges belong to it, the upper and right ones don't: from 0 with size
        // 10, 0 is inside and 10 outside. A rectangle of size 0 holds no point.
        return p.x >= min.x && p.y >= min.y && p.x < min.x + size.x && p.y < min.y + size.y;
    }
};

// Turns, stretches and moves points: x' = a x + c y + tx, y' = b x + d y + ty.
struct Affine
{
    float a = 1, b = 0, c = 0, d = 1, tx = 0, ty = 0;

    // Scales first, then turns, then moves: with 90 degrees and scale 2 1, the point 1 0 becomes 2
    // 0, then 0 2, and then the position is added.
    static Affine Of(Vec2 position, float degrees, Vec2 scale)
    {
        if (degrees == 0)
            return {scale.x, 0, 0, scale.y, position.x, position.y};
        const float angle = degrees * 0.017453292519943295f;
        const float cosine = std::cos(angle), sine = std::sin(angle);
        return {cosine * scale.x, sine * scale.x, -sine * scale.y, cosine * scale.y, position.x, position.y};
    }

    constexpr Vec2 operator*(Vec2 p) const { return {a * p.x + c * p.y + tx, b * p.x + d * p.y + ty}; }

    // The right one works first, so a parent's transform stands on the left of its child's.
    constexpr Affine operator*(const Affine& o) const
    {
        const Vec2 t = *this * Vec2{o.tx, o.ty};
        return {a * o.a + c * o.b, b * o.a + d * o.b, a * o.c + c * o.d, b * o.c + d * o.d, t.x, t.y};
    }

    // A flattened object (scale 0) has no way back: every point leads to its origin.
    constexpr Affine Inverse() const
    {
        const float det = a * d - b * c;
        if (det == 0)
            return {0, 0, 0, 0, 0, 0};
        const float i = 1 / det;
        // The move is undone in the turned and scaled system: scale 2 with tx 10 gives scale 0.5
        // with tx -5, which leads 14 back to 2.
        return {d * i, -b * i, -c * i, a * i, (c * ty - d * tx) * i, (b * tx - a * ty) * i};
    }
};
