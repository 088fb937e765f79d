#pragma once

#include "physics/Body.h"
#include "physics/Collider.h"
#include "physics/Contact.h"
#include "ui/Image.h"

// Soap on a board of pins: it bursts at everything but germs, which it washes away.
class PullPinTNT final : public Component
{
public:
    Ref<Body> r2;
    Ref<Collider> box2D;
    Ref<Image> spr;
    bool ischeckNova = false; // it has burst

    void OnContact(const Contact& contact) override;

private:
    void MeetItem(const Ref<GameObject>& other);
    void Nova(float radius, bool knocksBack);
};
FIELDS(PullPinTNT, r2, box2D, spr)
