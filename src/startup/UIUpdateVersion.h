#pragma once

#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Says in the menu scene that there is a newer version of the game.
class UIUpdateVersion final : public Component
{
public:
    Ref<Button> btnUpdate, btnUpdateLater;
    Ref<Label> txtContent;
    Ref<Image> imgContent;

    void OnFirstFrame() override;

    void ShowInfo(const std::string& forceUpdate); // "YES": there is no later
    void OnClickUpdate();
    void OnClickUpdateLater();
};
FIELDS(UIUpdateVersion, btnUpdate, btnUpdateLater, txtContent, imgContent)
