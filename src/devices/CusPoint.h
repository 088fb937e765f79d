#pragma once

#include "core/GameObject.h"

class CusObject;

// A place in the queue of waiting patients.
class CusPoint final : public Component
{
public:
    int idPoint = 0;

    bool isReady = false; // taken
    Ref<CusObject> cus;
};
FIELDS(CusPoint, idPoint)
