#pragma once

#include "core/Component.h"
#include "text/DateTime.h"
#include "ui/Button.h"
#include "ui/Label.h"

// A button that rests for a while after its use, and counts the time down.
class PausingButton final : public Component
{
public:
    Ref<Label> label;
    std::string ready, resting; // terms: what it does; how long it still rests, with {[TIME]}
    SpriteName sprActive, sprGrey;
    bool inSeconds = false; // a plain number, for pauses of a few seconds

    void OnEnable() override;
    void OnDisable() override { CancelAll(); }

    void RestUntil(DateTime time); // on the server's clock
    bool IsResting() const;

private:
    void Count();
    std::string TimeText(double left) const;

    DateTime until;
};
FIELDS(PausingButton, label, ready, resting, sprActive, sprGrey, inSeconds)
