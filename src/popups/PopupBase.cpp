#include "popups/PopupBase.h"

#include "foundation/EventDispatcher.h"

namespace
{
// The callback may open the same popup again and give it a new one.
void RunOnce(std::function<void()>& callback)
{
    if (const auto call = std::exchange(callback, {}))
        call();
}
}

void PopupBase::Show()
{
    RunOnce(onShowCallBack);
    EventDispatcher::Instance.Dispatch(EventName::HideHandPlay);
}

void PopupBase::Hide()
{
    RunOnce(onHideCallBack);
    EventDispatcher::Instance.Dispatch(EventName::ShowHandPlay);
}
