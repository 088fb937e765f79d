#pragma once

#include "ui/Button.h"
#include "ui/Label.h"

// A bubble with one line of text that can be tapped and goes by itself.
class MsgIndicatorController final : public Component
{
public:
    using Call = std::function<void()>;
    using Values = Label::Values;

    Ref<Label> txtMsg;
    Ref<Button> btnClick;

    // Put under the parent, to be shown with OnShow.
    static Ref<MsgIndicatorController> Create(const std::string& text, Call onClick, Call onHide,
                                              const Ref<GameObject>& parent);
    static Ref<MsgIndicatorController> CreateWithMulti(const std::string& term, const Values& values, Call onClick,
                                                       Call onHide, const Ref<GameObject>& parent);

    void OnCreate() override;
    void OnShow(float seconds);
    void OnHide();
    void Dispose() { Object()->Destroy(); }

private:
    Call clicked, hidden;
};
FIELDS(MsgIndicatorController, txtMsg, btnClick)
