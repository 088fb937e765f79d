#pragma once

#include "core/Geometry.h"

#include <span>
#include <string_view>

class Texture;
struct ImagePixels;

// One drawing as it lies in a texture. Sizes are in canvas pixels (100 are one world unit), whatever the atlas's scale.
struct Picture
{
    Texture* texture = nullptr;
    Vec2 uvMin, uvMax;                              // lower left and upper right corner in the texture, 0 to 1
    Rect rect;                                      // the visible part, seen from the drawing's anchor
    Rect whole;                                     // the whole drawing, seen from its anchor
    float left = 0, top = 0, right = 0, bottom = 0; // borders that keep their size when it is stretched
    bool opaque = false;
    const Picture* next = nullptr; // drawn after it, where a drawing has several pieces
};

// One piece of a drawing that hangs together at joints, such as a forearm.
struct PicturePart
{
    std::string_view name;
    std::string_view parent;          // the part that it hangs on; it may come from another drawing
    Vec2 joint;                       // what it turns about, seen from the drawing's anchor
    const Picture* picture = nullptr; // nullptr where there is only a joint
};

// All pictures that the build packed, by name, such as "ui/panel" or "figures/nurse/head".
class Pictures
{
public:
    // nullptr when there is none. Loads the atlas at first use; the pointer holds until the game ends.
    static const Picture* Find(std::string_view name);

    // The pieces of a drawing from back to front; empty when there is no such drawing. Known without a window, too.
    static std::span<const PicturePart> Parts(std::string_view name);

    // Makes a picture findable that came while the game runs, such as a photo. It stays until the game ends.
    static void Add(const std::string& name, ImagePixels image);

    // Those whose names begin so show nothing from now on, until such a pack is opened again.
    static void Forget(const std::string& prefix);

    // How many pixels of the window a canvas pixel takes: picks the atlases that come nearest. May change at any time.
    static void Scale(float windowScale);

    // Shows the pictures of that atlas twice as fine as the window asks, for things that are seen from close by.
    static void CloseUp(const std::string& atlas, bool close);
};
