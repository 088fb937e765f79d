/*
 * Builds a bubble from a template, shows it for a number of seconds and hides it again. Create
 * fills in the text and both callbacks, OnShow starts the timer, and OnHide ends it, whether
 * called by the timer or from outside. Hiding only switches the object off, so it can be shown
 * again until Dispose destroys it.
 */
#include "social/MsgIndicatorController.h"

#include "scene/Templates.h"

namespace
{
constexpr const char* kHide = "OnHide";
}

Ref<MsgIndicatorController> MsgIndicatorController::Create(const std::string& text, Call onClick, Call onHide,
                                                           const Ref<GameObject>& parent)
{
    const auto bubble = Templates::Create("UI/Common/msg_bubble_indicator", parent)->Get<MsgIndicatorController>();
    bubble->txtMsg->Text(text);
    bubble->clicked = std::move(onClick);
    bubble->hidden = std::move(onHide);
    return bubble;
}

Ref<MsgIndicatorController> MsgIndicatorController::CreateWithMulti(const std::string& term, const Values& values,
                                                                    Call onClick, Call onHide,
                                                                    const Ref<GameObject>& parent)
{
    const auto bubble = Create("", std::move(onClick), std::move(onHide), parent);
    bubble->txtMsg->Term(term, values);
    return bubble;
}

void MsgIndicatorController::OnCreate()
{
    btnClick->AddListener(
        [this]
        {
            if (clicked)
                clicked();
        });
}

void MsgIndicatorController::OnShow(float seconds)
{
    Object()->Active(true);
    // Restarts the time: shown for 5 seconds, and after 3 of them for 5 again, it goes at 8.
    Cancel(kHide);
    Later(kHide, seconds, [this] { OnHide(); });
}

void MsgIndicatorController::OnHide()
{
    // Otherwise a bubble hidden early would run the hidden callback a second time when its time is
    // up.
    Cancel(kHide);
    if (hidden)
        hidden();
    Object()->Active(false);
}
