#pragma once

#include "core/Ref.h"

#include <any>
#include <functional>
#include <string>

class GameObject;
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

// What an opener opens: the model, if there is one, else the template at the path.
struct PopupChoice
{
    std::string path; // the popup's key, in any case
    Ref<GameObject> model = {};
    bool isSeasonPass = false; // which may have its template with a 1 behind the name
};

// Opens a popup whose template depends on how the game stands.
struct PopupChooser
{
    PopupChoice (*choose)();

    void operator()(PopupLoaded onLoaded = {}, std::any args = {}, std::function<void()> onShowCallBack = {},
                    std::function<void()> onHideCallBack = {}) const;
};

// Puts a screen over the whole canvas, without UIController's care.
struct ScreenOpener
{
    const char* path;

    void operator()() const;
};

// The same as PopupOpener for those that are told only what to do afterwards.
struct PopupOpenerWithHide
{
    const char* path;

    void operator()(PopupLoaded onLoaded = {}, std::function<void()> onHideCallBack = {}) const;
};
