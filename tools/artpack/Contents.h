#pragma once

#include "Drawing.h"

#include <map>
#include <memory>
#include <string>
#include <vector>

// What one image of the atlas is drawn from.
struct ImageRequest
{
    struct Layer
    {
        std::shared_ptr<const Drawing> drawing;
        std::string part; // empty: all of it
        ColourSwaps swaps = {};
    };

    std::vector<Layer> layers = {};
    Drawing::Box area = {}; // what is shown of the drawing, in its units
    bool whole = false;     // kept at its full size instead of trimmed
    bool opaque = false;
    double zoom = 1; // has more pixels than its size needs, to be shown larger
};

// One piece of a picture. Places are measured from the picture's anchor.
struct PicturePart
{
    std::string name;
    std::string parent;
    int image = 0;
    Point pivot;
    Point origin;     // of the drawing's units
    double scale = 1; // of the drawing
};

struct Picture
{
    std::string name;
    Drawing::Box bounds;
    std::array<double, 4> border = {};
    std::vector<PicturePart> parts = {};
    bool findParts = true; // each part can also be asked for by itself
};

// Everything that goes into one atlas. Images that would look the same are drawn once.
class Contents
{
public:
    int Add(ImageRequest request);
    void Add(Picture picture) { pictures.push_back(std::move(picture)); }

    // A drawing under a name of its own, with parts of another one that lie over it and without some of its own.
    void Add(const std::string& name, const std::shared_ptr<const Drawing>& drawing, const ColourSwaps& swaps,
             const std::vector<ImageRequest::Layer>& details = {}, const std::vector<std::string>& without = {});

    const std::vector<ImageRequest>& Images() const { return images; }
    const std::vector<Picture>& Pictures() const { return pictures; }

private:
    std::vector<ImageRequest> images;
    std::map<std::string, int> known;
    std::vector<Picture> pictures;
};
