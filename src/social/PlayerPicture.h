#pragma once

#include "core/Component.h"
#include "ui/Image.h"

// A player's picture in its frame. A photo takes the place of the drawn picture as soon as it is there.
class PlayerPicture final : public Component
{
public:
    Ref<Image> imgAvatar, imgFrame;

    void Show(int avatar, int frame, const std::string& photo);

private:
    std::string wanted; // the photo's address: by the time it comes the row may show somebody else
};
FIELDS(PlayerPicture, imgAvatar, imgFrame)
