#pragma once

#include "core/Ref.h"

#include <any>
#include <functional>

class PopWindowsBase;

// Gets a popup right after it was opened, to fill it: [](Ref<WarningController> popup) { … }
class PopupLoaded
{
public:
    PopupLoaded() = default;

    template <class Call>
    requires requires { &Call::operator(); }
    PopupLoaded(Call call) : call(Typed(std::move(call), &Call::operator())) {}

    void operator()(Ref<PopWindowsBase> popup) const
    {
        if (call)
            call(popup);
    }

private:
    template <class Call, class Popup>
    static std::function<void(Ref<PopWindowsBase>)> Typed(Call call, void (Call::*)(Ref<Popup>) const)
    {
        return [call = std::move(call)](Ref<PopWindowsBase> popup) { call(popup.As<Popup>()); };
    }

    std::function<void(Ref<PopWindowsBase>)> call;
};

// Opens the popup of one template. All arguments may be left out.
struct PopupOpener
{
    const char* path; // of the template, and the popup's key

    void operator()(PopupLoaded onLoaded = {}, std::any args = {}, std::function<void()> onShowCallBack = {},
                    std::function<void()> onHideCallBack = {}) const;
};

// The same for those that are told only what to do afterwards.
struct PopupOpenerWithHide
{
    const char* path;

    void operator()(PopupLoaded onLoaded = {}, std::function<void()> onHideCallBack = {}) const;
};
