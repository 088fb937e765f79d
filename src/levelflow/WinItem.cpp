/*
 * Animates one reward of the win popup. Show and CountTo both go through Appear and differ in how
 * the number gets there; Finish brings the kept tweens to their end.
 */
#include "levelflow/WinItem.h"

#include "core/Callbacks.h"
#include "foundation/AudioManager.h"
#include "foundation/UIUtils.h"

void WinItem::Appear()
{
    Object()->Active(true);
    group->Alpha(0);
    fade = group->FadeTo(1, 0.5f);
    Object()->Scale(0.6f);
    // It grows from 0.6 past its size to 1.1 in 0.4 s and settles at 1 after 0.6 s.
    swell = Sequence().Then(ScaleTo(Object(), 1.1f, 0.4f)).Then(ScaleTo(Object(), 1, 0.2f)).Play(Ref<Entity>(this));
    effect->Play();
    AudioManager::PlaySoundCoinAppear();
}

void WinItem::Show(int amount)
{
    Appear();
    txtNumber->Text("+" + std::to_string(amount));
}

void WinItem::CountTo(int amount)
{
    Appear();
    CountOn(0, amount, 1);
}

void WinItem::CountOn(int from, int amount, float seconds)
{
    AudioManager::PlaySoundSoundCounting();
    count = UIUtils::OnPlayCountAnimation(txtNumber, from, amount, seconds, "+", "");
}

void WinItem::Finish()
{
    for (Tween* const tween : {&fade, &swell, &count})
        tween->Finish();
}

void WinItem::Close()
{
    constexpr float kSeconds = 0.3f;
    txtNumber->Text("");
    // This tween isn't kept in a member, so Finish doesn't reach it.
    ScaleTo(Object(), 0, kSeconds).Curve(Ease::InBack).OnEnd(Bound(this, [this] { Object()->Active(false); }));
}
