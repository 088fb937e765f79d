#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Answers what players ask. The questions stand in its template, each with its texts and its picture.
class HelpController final : public Single<HelpController, PopWindowsBase>
{
public:
    Ref<GameObject> questions;
    Ref<Image> picture;
    Ref<Label> answer;
    SpriteName sprOpen, sprClosed, sprGreeting;

    void InitButtonEvents() override;
    void UpdateUI() override { Open(0); }

    void Greet(const char* term); // until a question is chosen

private:
    void Open(int question);
    void Mark(int question);
};
FIELDS(HelpController, questions, picture, answer, sprOpen, sprClosed, sprGreeting)
