#pragma once

#include "core/GameObject.h"

class CusObject;

// A customer of the pharmacy counter: queues, orders, and goes home happy.
class CusMedicineStore final : public Component
{
public:
    void OnFrame() override;

    void Begin(Vec2 start, int order, int place); // 0 is the counter
    void MoveUp(int place);
    void AniFinish();
    void Leave();

private:
    Ref<CusObject> Figure_() const;
    void Stand();

    std::size_t next = 0, last = 0; // points of the way
    bool begun = false, stands = false;
};
