#pragma once

#include "core/GameObject.h"
#include "core/Single.h"

// The base of the services that live as long as the game: the first one stays, through all scenes.
template <class T>
class SingletonPersistent : public Single<T>
{
public:
    static bool IsInstanced() { return static_cast<bool>(SingletonPersistent::Instance); }

    void OnCreate() override
    {
        if (!this->Object()->Parent())
            this->Object()->Persistent(true);
    }
};
