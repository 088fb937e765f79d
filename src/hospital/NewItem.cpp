/*
 * Presents a new decoration beside the map's book button, then shrinks it into the button and goes
 * on to the next step. Taps are blocked from the start until just before that step.
 */
#include "hospital/NewItem.h"

#include "core/Tween.h"
#include "foundation/AudioManager.h"
#include "foundation/SharedRows.h"
#include "hospital/HospitalPictures.h"
#include "map/MapButtonController.h"
#include "popups/TapBlocker.h"

namespace
{
// The map's buttons may still slide in from the side.
Vec2 HomeOf(const GameObject& button)
{
    const MapButtonController& hub = *MapButtonController::Instance;
    for (std::size_t i = 0; i < hub.groupLeftButtons.size(); ++i)
    {
        const GameObject& group = *hub.groupLeftButtons[i];
        const GameObject& side = *group.Parent();
        if (button.IsUnder(group))
            return button.Position() + side.ToWorld(hub.posGoupLeftButtons.at(i)) - side.ToWorld(group.Offset());
    }
    return button.Position();
}
}

void NewItem::ShowInfo(const ItemDecorCfg& itemDecor, const std::function<void()>& nextStep)
{
    if (const SpriteName picture = HospitalPictures::Decoration(itemDecor.ID))
        imgIcon->Sprite(picture);
    StartRoutine(Present(nextStep));
}

// Takes nextStep by value, because the routine outlives the call that handed it over.
Routine NewItem::Present(std::function<void()> nextStep)
{
    constexpr float kComes = 0.5f, kGoes = 0.75f;
    std::optional<TapBlocker> blocker(std::in_place);
    const auto player = Get<ClipPlayer>();
    const auto hub = MapButtonController::Instance;
    const auto book = hub->btnDevice->Object();
    const Vec2 place = HomeOf(*book);
    hub->imgNoticeDevice->Active(false);
    Object()->Scale(0.85f);
    Object()->Position(place + Vec2{-1, 2.5f});
    SlideTo(Object(), place + Vec2{1.3f, 2.5f}, kComes);
    player->Play("ItemDeco2");
    AudioManager::Sound_New_item_shake();
    const double shakes = static_cast<double>(player->Length("ItemDeco2"));
    co_await Seconds{shakes};

    Punch(book, 0.2f, 0.4f);
    AudioManager::Sound_New_item_hide();
    player->Play("ItemDeco");
    ScaleTo(Object(), 0.1f, kGoes);
    SlideTo(Object(), place, kGoes);
    co_await Seconds{kGoes};

    // The map may have gone during the waits.
    if (hub)
        hub->CheckShowNoticeDevice();
    // Released by hand so that the next step can already take taps; otherwise the block would last
    // until the routine ends.
    blocker.reset();
    if (nextStep)
        nextStep();
    Object()->Destroy();
}
