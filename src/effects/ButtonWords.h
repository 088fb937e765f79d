#pragma once

#include "ui/Image.h"
#include "ui/Label.h"

// All words on a button are pale while its picture is grey, so that whoever changes that needn't think of them.
class ButtonWords final : public Component
{
public:
    void OnCreate() override;
    void OnEnable() override { Follow(); }
    void OnAnimate() override { Follow(); }

private:
    void Follow();

    Ref<Image> button;
    std::vector<Ref<Label>> words;
};
FIELDS(ButtonWords)
