#pragma once

#include "scene/ClipPlayer.h"
#include "ui/Image.h"

struct ItemDecorCfg;

// Something new can be built: its picture comes, shakes, and flies into the map's book.
class NewItem final : public Component
{
public:
    Ref<Image> imgIcon;

    void ShowInfo(const ItemDecorCfg& itemDecor, const std::function<void()>& nextStep);

private:
    Routine Present(std::function<void()> nextStep);
};
FIELDS(NewItem, imgIcon)
