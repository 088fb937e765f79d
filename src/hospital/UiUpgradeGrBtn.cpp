/*
 * Keeps a row of tabs and a scrolling list in step. A tap goes through Scroll, which marks the tab
 * and glides to its part; moving the list calls Follow, which marks the tab of the part in view.
 * The flag keeps stops Follow from overruling a tap. OnFrame shows a notice on the tab whose part
 * holds the recommended item while that is out of view. Tabs, parts and notices are matched by
 * index.
 */
#include "hospital/UiUpgradeGrBtn.h"

#include "foundation/AudioManager.h"
#include "popups/ScrollViewFocusFunctions.h"

void UiUpgradeGrBtn::OnEnable()
{
    for (int page = 0; page < static_cast<int>(_Btn.size()); ++page)
        _Btn[static_cast<std::size_t>(page)]->AddListener(Bound(this, [this, page] { Scroll(page); }));
    scrollRect->AddListener(Bound(this, &UiUpgradeGrBtn::Follow));
    ShowGrBtn(0);
}

// Without this, each time the page is enabled would add another set of listeners.
void UiUpgradeGrBtn::OnDisable()
{
    for (const auto& button : _Btn)
        button->RemoveListeners();
    scrollRect->RemoveListeners();
}

void UiUpgradeGrBtn::ShowGrBtn(int Page)
{
    for (int i = 0; i < static_cast<int>(_Btn.size()); ++i)
        _Btn[static_cast<std::size_t>(i)]->Get<Image>()->Sprite(i == Page ? selected : idle);
}

// Brings the beginning of the part to the left edge, or shows what is recommended there.
void UiUpgradeGrBtn::Scroll(int Page)
{
    constexpr float kSeconds = 0.5f, kRoom = 26; // pixels
    AudioManager::PlaySoundClickClose();
    ShowGrBtn(Page);
    const auto part = lstObj.at(static_cast<std::size_t>(Page));
    const auto content = scrollRect->Content();
    // A part that starts 626 pixels into the content gives 600; with 1200 pixels hidden the list
    // goes to 0.5. The clamp covers parts too near the end to reach the left edge.
    const float begin = content->ToLocal(part->ToWorld(part->LocalRect().min)).x - content->LocalRect().min.x - kRoom;
    const float hidden = scrollRect->Hidden().x;
    if (IsHidden(recommended) && recommended->IsUnder(*part))
        GlideTo(ScrollViewFocusFunctions::CalculateFocusedScrollPosition(scrollRect, recommended), kSeconds);
    else if (hidden > 0)
        GlideTo({std::clamp(begin / hidden, 0.0f, 1.0f), 0}, kSeconds);
    keeps = true;
    // A little longer than the glide, so that its last movement doesn't change the tab either.
    Later("Follow", kSeconds + 0.1, [this] { keeps = false; });
}

// Leaves keeps alone, so the tabs may follow this glide.
void UiUpgradeGrBtn::FocusOn(const Ref<GameObject>& item)
{
    constexpr float kSeconds = 1;
    GlideTo(ScrollViewFocusFunctions::CalculateFocusedScrollPosition(scrollRect, item), kSeconds);
}

void UiUpgradeGrBtn::GlideTo(Vec2 position, float seconds)
{
    // Two glides at once would pull the list to different places.
    glide.Stop();
    glide = StartRoutine(ScrollViewFocusFunctions::LerpToScrollPositionCoroutine(scrollRect, position, 1 / seconds));
}

bool UiUpgradeGrBtn::IsHidden(const Ref<GameObject>& item) const
{
    if (!item)
        return false;
    const auto& view = *scrollRect->Object();
    const float middle = view.ToLocal(item->ToWorld(item->LocalRect().min + item->LocalRect().size / 2)).x;
    // The item's middle decides: one that is cut off by less than half counts as seen.
    return middle < view.LocalRect().min.x || middle > view.LocalRect().min.x + view.LocalRect().size.x;
}

void UiUpgradeGrBtn::OnFrame()
{
    // IsHidden is false without an item, so recommended is only used below when there is one.
    const bool hidden = !glide.Running() && IsHidden(recommended);
    for (std::size_t i = 0; i < notices.size(); ++i)
        notices[i]->Active(hidden && recommended->IsUnder(*lstObj.at(i)));
}

// The part in the middle of the view; at its ends the first and the last one.
void UiUpgradeGrBtn::Follow()
{
    if (keeps)
        return;
    constexpr float kEnd = 0.995f;
    const auto& view = *scrollRect->Object();
    const float middle = view.ToWorld(view.LocalRect().min + view.LocalRect().size / 2).x;
    const float way = scrollRect->Position().x;
    int page = 0;
    for (int i = 1; i < static_cast<int>(lstObj.size()); ++i)
    {
        const auto& part = *lstObj[static_cast<std::size_t>(i)];
        // The last part that begins left of the middle wins, which needs the parts in order from
        // left to right.
        if (part.ToWorld(part.LocalRect().min).x <= middle)
            page = i;
    }
    ShowGrBtn(way <= 1 - kEnd ? 0 : way >= kEnd ? static_cast<int>(lstObj.size()) - 1 : page);
}
