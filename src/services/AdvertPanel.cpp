#include "services/AdvertPanel.h"

void AdvertPanel::Begin(bool rewarded, std::function<void(bool watched)> whenClosed)
{
    closed = std::move(whenClosed);
    txtReward->Object()->Active(rewarded);
    btnClose->AddListener([this] { Close(false); });
    progressBar->Value(0);
    progressBar->ValueTo(1, seconds).Curve(Ease::Linear).OnRealTime().OnEnd([this] { Close(true); });
}

void AdvertPanel::Close(bool watchedAll)
{
    watched = watchedAll;
    Object()->Destroy();
}

void AdvertPanel::OnDestroy()
{
    if (closed)
        closed(watched);
}
