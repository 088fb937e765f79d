#pragma once

#include <cstdint>

// The bytes of an atlas file: header, strips, pages, pictures, parts, names, then the pixels. Those of a page and of
// its smaller copies are cut into strips of some rows, and each is packed by itself, so that the game reads only what
// it shows.
namespace AtlasFormat
{
constexpr uint32_t kMagic = 0x4c544153; // "SATL"
constexpr uint32_t kVersion = 4;
constexpr int kSmallerCopies = 2; // of each page, each half as large as the one before
constexpr int kStripRows = 32;

struct Header
{
    uint32_t magic = kMagic;
    uint32_t version = kVersion;
    uint32_t strips = 0;
    uint32_t pages = 0;
    uint32_t pictures = 0;
    uint32_t parts = 0;
    uint32_t nameBytes = 0;
    uint32_t unused = 0;
};

// A zstd frame.
struct Strip
{
    uint64_t offset = 0; // from the start of the file
    uint64_t size = 0;
};

struct Page
{
    uint32_t width = 0;
    uint32_t height = 0;
    uint32_t opaque = 0;
    uint32_t firstStrip = 0; // those of its smaller copies follow
};

// Sorted by name. Lengths are design pixels, places are measured from the drawing's anchor.
struct Picture
{
    uint32_t name = 0;
    uint32_t firstPart = 0;
    uint32_t partCount = 0;
    float left = 0, top = 0, width = 0, height = 0;
    float border[4] = {};
};

struct Part
{
    uint32_t name = 0;
    uint32_t parent = 0; // the name of the part that it hangs on
    int32_t page = -1;
    uint16_t x = 0, y = 0, w = 0, h = 0; // on the page, in its pixels
    float left = 0, top = 0, width = 0, height = 0;
    float pivotX = 0, pivotY = 0;
};
}
