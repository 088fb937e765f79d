#pragma once

#include "core/GameObject.h"

class Pack;

// Keeps a pack open as long as something stands in the game that was made from it.
class HoldsPack final : public Component
{
public:
    std::string prefix;

    static void Add(GameObject& made, const std::string& prefix);

    void OnCreate() override;

private:
    std::shared_ptr<Pack> pack;
};
FIELDS(HoldsPack, prefix)
