#pragma once

#include "physics/Body.h"
#include "physics/Collider.h"
#include "physics/Contact.h"
#include "ui/Image.h"

// Something that falls on a board of pins.
class PullPinItem final : public Component
{
public:
    enum Kind
    {
        kReal = 1, // the patient waits for it
        kFake,     // a germ
        kSpecial   // counts like a real one, and makes germs into its like
    };

    int id = kReal; // its Kind
    Ref<Body> r2;
    Ref<Collider> circle;
    bool ischeckwin = false; // counted as delivered or lost

    void OnCreate() override;
    void OnContact(const Contact& contact) override;
    void OnLeave(const Contact& contact) override;

    bool MayCount() const; // as one that is delivered
    void Show(const SpriteName& sprite) { Get<Image>()->Sprite(sprite); }
    void Nova(); // an explosion took it
    void KnockBack();

private:
    void ReachFloor();
    void ReachOtherFloor();
    void Meet(const Ref<GameObject>& germ);
    void PushFromWall();
    void Vanish();

    bool _isCheck = false; // a wall has pushed it
};
FIELDS(PullPinItem, id, r2, circle)
