/*
 * Decides what becomes of a falling item by the tag of what it touches, and reports the outcome to
 * PullPinGameController. Solid contacts come in through OnContact, while OnLeave deals with
 * triggers. ischeckwin lets an item be counted once. Meet can turn a germ into another kind during
 * play, so id has to be read at each contact and not remembered.
 */
#include "minigames/pins/PullPinItem.h"

#include "core/Random.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "minigames/PullPinGameController.h"
#include "minigames/pins/PullPinBase.h"

using Effect = PullPinGameController::Effect;

namespace
{
constexpr float kEffectSize = 0.1f;

PullPinGameController& Game()
{
    return *PullPinGameController::Instance;
}

// Its real items heal germs.
bool IsHealingLevel()
{
    return GameSetting::PinMode == 1 && (GameSetting::PinLevel == 13 || GameSetting::PinLevel == 17);
}

// Its other floor keeps what falls on it, and every touch counts.
bool IsStrictLevel()
{
    return GameSetting::PinMode == 1 && GameSetting::PinLevel == 20;
}
}

void PullPinItem::OnCreate()
{
    // A germ keeps the radius its collider came with.
    if (id != kFake)
        circle->Radius(PullPinBase::Instance->_radiusItem);
}

void PullPinItem::OnContact(const Contact& contact)
{
    if (contact.trigger || !contact.other)
        return;
    const std::string& tag = contact.other->Tag();
    if (tag == "Floor")
        ReachFloor();
    else if (tag == "FloorFake")
        ReachOtherFloor();
    else if (tag == "Wall")
        PushFromWall();
    else if (tag == "ItemFake" && id == kSpecial && IsHealingLevel())
        Meet(contact.other);
}

// A ball that bounces touches the floor several times.
void PullPinItem::ReachFloor()
{
    constexpr double kStays = 0.5;
    if (id == kFake)
        return Vanish();
    // The exchange sets the flag and returns its old value, so a second bounce ends here. A
    // special item leaves before the exchange and stays uncounted, which OnLeave relies on.
    if (id != kReal || std::exchange(ischeckwin, true))
        return;
    AudioManager::PlaySoundPill();
    Game().PlayEffect(Effect::Delivered, kEffectSize, Object());
    Game().PointType = Object()->Position();
    Game().LoadGameWin();
    Object()->DestroyAfter(kStays);
}

void PullPinItem::ReachOtherFloor()
{
    constexpr double kStays = 1;
    if (id == kReal && IsStrictLevel())
        return Game().LoadGameLose();
    if (id == kReal)
    {
        if (std::exchange(ischeckwin, true))
            return;
        Game().PlayEffect(Effect::Delivered, kEffectSize, Object());
        Game().LoadGameLose();
        return Object()->DestroyAfter(kStays);
    }
    // Germs and special items get this far; the loss of a germ is not reported.
    Vanish();
    if (id == kSpecial)
        Game().LoadGameCondition();
}

// Germs that are there to be healed are counted with those who heal them.
bool PullPinItem::MayCount() const
{
    return !ischeckwin && (id != kFake || IsHealingLevel());
}

void PullPinItem::Meet(const Ref<GameObject>& germ)
{
    const auto other = germ->Get<PullPinItem>();
    // With the new id and tag it no longer answers to "ItemFake", so it isn't healed twice, and it
    // can heal the next germ it touches.
    other->id = kSpecial;
    other->Show(Random::Pick(PullPinBase::Instance->_sprItemReal));
    germ->Tag("Item");
}

void PullPinItem::OnLeave(const Contact& contact)
{
    if (!contact.trigger || !contact.other || contact.other->Tag() != "Floor")
        return;
    if (id == kFake)
    {
        Vanish();
        Game().LoadGameCondition();
    }
    else if (id == kSpecial && !std::exchange(ischeckwin, true))
    {
        Game().PointType = Object()->Position();
        Game().LoadGameWin();
    }
}

void PullPinItem::Vanish()
{
    Game().PlayEffect(Effect::Gone, kEffectSize, Object());
    Object()->Destroy();
}

void PullPinItem::PushFromWall()
{
    constexpr float kForce = 500;
    if (std::exchange(_isCheck, true))
        return;
    const auto board = PullPinBase::Instance;
    // The push grows with the distance from the origin and takes its sign from the position: x = 2
    // with speedItem 1 gives 2 * 1 * 500 = 1000. _isCheck limits it to the first wall.
    r2->AddForce(Object()->Position() * Vec2{board->speedItem, board->speedJumpItem} * kForce);
}

void PullPinItem::KnockBack()
{
    // Unlike PushFromWall this has no flag, so a further explosion pushes again.
    r2->AddForce(Object()->Position() * Vec2{100, 200});
}

void PullPinItem::Nova()
{
    Object()->Destroy();
}
