#pragma once

#include "Contents.h"
#include "Image.h"

// Draws the image at a scale and makes it ready for the atlas. Safe to call from several threads.
Image Render(const ImageRequest& request, double scale);
