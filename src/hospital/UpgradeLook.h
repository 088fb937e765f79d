#pragma once

#include "core/Component.h"

// Shows the figure or sprite of its object at the rank of an upgrade: "devices/chair", then "devices/chair-2". A rank
// that isn't drawn looks like the one before.
class UpgradeLook final : public Component
{
public:
    std::string upgrade; // the key of its group
    int id = 0;

    void OnCreate() override;
    void OnEnable() override { Show(); }

    void Show();

private:
    bool Show(const std::string& look);

    std::string plain;
};
FIELDS(UpgradeLook, upgrade, id)
