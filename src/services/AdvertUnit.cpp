#include "services/AdvertUnit.h"

#include "core/Callbacks.h"

void AdvertUnit::Load()
{
    StandInAdverts::Load(Bound(&owner, [this](bool loaded) { OnLoaded(loaded); }));
}

void AdvertUnit::OnLoaded(bool loaded)
{
    ready = loaded;
    if (loaded)
    {
        retryAttempt = 0;
        return;
    }
    constexpr int kMostDoublings = 6;
    ++retryAttempt;
    const std::string name = kind == StandInAdverts::Kind::Rewarded ? "LoadRewarded" : "LoadInterstitial";
    owner.Later(name, 1 << std::min(retryAttempt, kMostDoublings), [this] { Load(); });
}

bool AdvertUnit::Show(std::function<void(bool watched)> closed)
{
    if (!std::exchange(ready, false))
        return false;
    const bool shown = StandInAdverts::Show(kind,
                                            [this, closed = std::move(closed)](bool watched)
                                            {
                                                Load();
                                                closed(watched);
                                            });
    if (!shown)
        Load();
    return shown;
}
