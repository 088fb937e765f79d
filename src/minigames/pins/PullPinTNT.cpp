/*
 * Lets soap burst on contact: Nova resizes its collider, hides its picture, removes it 0.2 seconds
 * later and may push the board's items away. ischeckNova marks the burst, after which it reacts to
 * items at most.
 */
#include "minigames/pins/PullPinTNT.h"

#include "foundation/GameSetting.h"
#include "minigames/PullPinGameController.h"
#include "minigames/pins/PullPinBase.h"
#include "minigames/pins/PullPinItem.h"

namespace
{
// Soap leaves the helpers of this level alone.
bool IsMildLevel()
{
    return GameSetting::PinLevel == 17;
}
}

void PullPinTNT::OnContact(const Contact& contact)
{
    constexpr float kWithSoap = 0.5f, kWithSoapMild = 2, kOnFloor = 0.5f;
    if (contact.trigger || !contact.other)
        return;
    const std::string tag = contact.other->Tag();
    // Stands before the ischeckNova test, or the items reached by the resized collider after the
    // burst would be ignored.
    if (tag == "Item" && !IsMildLevel())
        return MeetItem(contact.other);
    if (ischeckNova)
        return;
    if (tag == "TNT")
        Nova(IsMildLevel() ? kWithSoapMild : kWithSoap, !IsMildLevel());
    else if (tag == "ItemFake")
        contact.other->Get<PullPinItem>()->Nova();
    else if (tag == "Floor")
    {
        contact.other->Destroy();
        Nova(kOnFloor, true);
        PullPinGameController::Instance->LoadGameLoseFloor();
    }
}

// The foam goes on spoiling what it reaches.
void PullPinTNT::MeetItem(const Ref<GameObject>& other)
{
    constexpr float kRadius = 1.5f;
    const auto item = other->Get<PullPinItem>();
    // Read before Nova, which destroys the item's object.
    const bool isReal = item->id == PullPinItem::kReal;
    item->Nova();
    if (isReal)
        PullPinGameController::Instance->LoadGameLose();
    if (!ischeckNova)
        Nova(kRadius, true);
}

void PullPinTNT::Nova(float radius, bool knocksBack)
{
    constexpr double kFoams = 0.2;
    ischeckNova = true;
    // Dividing by the scale keeps the radius in world units: 1.5 on an object scaled to 0.5 sets
    // 3, which the scale brings back to 1.5.
    box2D->Radius(radius / Object()->WorldScale().x);
    spr->Enabled(false);
    PullPinGameController::Instance->PlayEffect(PullPinGameController::Effect::Explosion, 1, Object());
    Object()->DestroyAfter(kFoams);
    if (!knocksBack)
        return;
    for (const auto& item : PullPinBase::Instance->lstAllItem)
        if (item)
            item->KnockBack();
}
