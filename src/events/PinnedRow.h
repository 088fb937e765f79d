#pragma once

#include "ui/ListView.h"

// Shows the player's row once more at the edge of a list behind which it has scrolled.
class PinnedRow final : public Component
{
public:
    Ref<ListView> list;
    Ref<GameObject> above, below; // copies of the row at either edge

    void Pin(int index); // -1: the player isn't in the list

    void OnFrame() override;
    void OnDisable() override; // the copies lie beside the list

private:
    int own = -1;
};
FIELDS(PinnedRow, list, above, below)
