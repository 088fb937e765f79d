#pragma once

#include "core/GameObject.h"

// Something that knows how large it would like to be: a text, a picture, a row of things.
class Measured
{
public:
    virtual ~Measured() = default;

    // `width` is what there is for it; 0 when it may be as wide as it likes.
    virtual Vec2 PreferredSize(float width) = 0;
};

// Sizes or places objects by a rule. It runs after a change: when somebody reads a size or place, or as the frame ends.
class Layout : public Component
{
public:
    void OnEnable() override;
    void OnDisable() override;

    void MarkChanged(); // after setting one of its fields

    static void SettleAll();

protected:
    virtual void Arrange() = 0;
    // Layouts that size their own object run first, the innermost before all others.
    virtual bool SizesItself() const { return false; }
    // The size on which the result depends, besides what lies below the object.
    virtual Vec2 Basis() const { return Object()->Size(); }

private:
    void RunIfChanged();

    static inline std::vector<Layout*> all;
    static inline bool settling = false;

    int depth = 0;
    std::uint32_t seenShape = 0;
    Vec2 seenBasis;
    bool changed = true;
};

// What an object would like: as its LayoutItem says, else its texts, pictures and rows, else the size that it has.
Vec2 PreferredSize(const GameObject& object, float width = 0);
