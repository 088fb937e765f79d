#pragma once

#include "ui/Button.h"
#include "ui/Canvas.h"
#include "ui/CanvasGroup.h"

#include <any>

// What every popup has: its buttons, who opened it with what, and what runs once it is there or gone.
class PopupBase : public Component
{
public:
    Ref<Button> btnClose, btnOutside; // the second one covers the screen behind the window and darkens it
    Ref<GameObject> root;             // the window

    std::any args; // from whoever opened it
    std::function<void()> onShowCallBack, onHideCallBack;

    virtual Ref<Canvas> uiCanvas() const { return m_Canvas; }
    virtual void uiCanvas(Ref<Canvas> canvas) { m_Canvas = canvas; }
    virtual const std::string& popupName() const { return m_PopupName; } // under which UIController keeps it
    virtual void popupName(std::string name) { m_PopupName = std::move(name); }

    // Run the callback of that moment, which is then forgotten.
    virtual void Show();
    virtual void Hide();

protected:
    Ref<CanvasGroup> canvasGroup; // of the window

private:
    Ref<Canvas> m_Canvas;
    std::string m_PopupName;
};
FIELDS(PopupBase, btnClose, btnOutside, root)
