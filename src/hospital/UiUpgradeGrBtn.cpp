#include "hospital/UiUpgradeGrBtn.h"

#include "foundation/AudioManager.h"

void UiUpgradeGrBtn::OnEnable()
{
    for (int page = 0; page < static_cast<int>(_Btn.size()); ++page)
        _Btn[static_cast<std::size_t>(page)]->AddListener(Bound(this, [this, page] { Scroll(page); }));
    scrollRect->AddListener(Bound(this, &UiUpgradeGrBtn::Follow));
    ShowGrBtn(0);
}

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

// Brings the beginning of the part to the left edge.
void UiUpgradeGrBtn::Scroll(int Page)
{
    constexpr float kSeconds = 0.5f;
    AudioManager::PlaySoundClickClose();
    ShowGrBtn(Page);
    const auto content = scrollRect->Content();
    const auto& part = *lstObj.at(static_cast<std::size_t>(Page));
    const float begin = content->ToLocal(part.ToWorld(part.LocalRect().min)).x - content->LocalRect().min.x;
    const float hidden = scrollRect->Hidden().x, from = scrollRect->Position().x;
    const float to = hidden > 0 ? std::min(begin / hidden, 1.0f) : from;
    keeps = true;
    Cancel("Follow");
    glide.Kill();
    glide = TweenNumber(scrollRect, from, to, kSeconds,
                        [view = scrollRect](float x) {
                            view->Position({x, 0});
                        })
                .Curve(Ease::OutQuad)
                .OnRealTime()
                .OnEnd([this] { Later("Follow", 0.1, [this] { keeps = false; }); });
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
        if (part.ToWorld(part.LocalRect().min).x <= middle)
            page = i;
    }
    ShowGrBtn(way <= 1 - kEnd ? 0 : way >= kEnd ? static_cast<int>(lstObj.size()) - 1 : page);
}
