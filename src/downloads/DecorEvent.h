#pragma once

#include "core/Component.h"

// A place that the season may dress: while its time runs, the object of this name comes out of the season's pack.
class DecorEvent final : public Component
{
public:
    std::string objectName; // without one it is the upper edge of a level, which depends on the kind of run

    void OnCreate() override;

    void SetDecorEvent();

private:
    bool IsOpen() const;

    bool isCheck = false; // it stands
};
FIELDS(DecorEvent, objectName)
