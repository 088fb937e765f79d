#pragma once

#include "core/Tween.h"
#include "popups/NamePopups.h"
#include "popups/PopupBase.h"
#include "popups/TopbarState.h"

// The base of all popup windows. UIController opens them; they close themselves with OnHide.
//
//     class PiggyBankController final : public Single<PiggyBankController, PopWindowsBase>
//
// An override calls the base's version first. Its template is a <Use template="ui/popup"> with the component in it.
class PopWindowsBase : public PopupBase
{
public:
    static inline bool isShowPopup = false;     // what happened last: a popup came, or one went
    static inline std::string popupMCCurrent;   // the object that shows the nurse
    static constexpr float kLockSeconds = 0.5f; // in which a new popup ignores taps

    float m_FadeBlur = 200.f / 255; // opacity of the darkness behind the window
    // Is kept for the next time instead of destroyed. Not for popups that do something in their first frame, since that
    // comes only once; changing the top bar is such a thing.
    bool m_PoolUI = false;
    Ref<GameObject> objMcFashions; // holds the nurse while the popup shows her
    Ref<GameObject> pointMove;     // where she stands
    Ref<Canvas> _imageFashions;    // drawn over her

    int orderInLayer = 0;
    bool isShow = false;
    Tween tween1, tween2, tween3, tween4; // end with the popup; the last one is the darkness

    virtual bool poolUI() const { return m_PoolUI; }
    virtual void poolUI(bool value) { m_PoolUI = value; }
    virtual float fadeBlur() const { return m_FadeBlur; }
    virtual void fadeBlur(float value) { m_FadeBlur = value; }

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;

    // Called by UIController, each time the popup is opened.
    virtual void Init(std::string name, std::any arguments, std::function<void()> onShow, std::function<void()> onHide);
    virtual void OnShow();
    virtual bool IsPoolUI() const { return poolUI(); }
    virtual void Release();

    virtual void InitButtonEvents(); // each time it appears, with On(btnBuy, &Shop::Buy)
    virtual void UpdateUI() {}       // whenever it appears
    virtual void UpdateTopbar();     // after it has closed

    // The back key, while this popup is in front: true when it did what there was to do, else the popup is closed.
    virtual bool OnBackKey() { return false; }

    // With `close` its hide callback runs.
    virtual void OnHide(bool close);
    void HideOnceCovered(bool close = false); // by the loading scene that has just begun
    virtual void OnClickBtnClose();
    virtual void OnClickBtnOutside();

    virtual void OnShowAnimation();
    virtual void OnHideAnimation(bool close, bool showNavi);
    virtual void OnFadeBlurShow();

    // Shows these parts of the top bar for as long as the popup is open.
    void ShowTopbar(const TopbarState& shown, bool countUp = true);

    // Another window lies over this one, which would peek out beside it.
    void Cover(bool covered);

    void SetEnableButton(bool enable);
    void SetEnableShow();

    // Borrows the one nurse that all popups share, in the player's outfit or, with isCheckSet, in the set iDSet.
    void LoadMcFashions(bool isCheckSet, int iDSet, int layer, const std::string& nameAni);
    void LoadCLoseFashions(); // gives her back, if it has her

protected:
    // What a tap on the button does until the popup is hidden. A button that isn't in the template is skipped.
    void On(const Ref<Button>& button, std::function<void()> call);
    template <class T>
    void On(const Ref<Button>& button, void (T::*method)())
    {
        On(button, [self = static_cast<T*>(this), method] { (self->*method)(); });
    }

private:
    void RemoveButtonEvents();
    Ref<GameObject> Darkness() const; // behind the window; empty where the map stays bright
    void HandDarknessOver();
    void AddBlur();
    void RemoveBlur();

    static inline std::int64_t darkUntil = -1; // frame; a popup opened by then begins with its full darkness
    std::vector<Ref<Button>> heard;            // buttons that have calls from here
    bool blurs = false, isCovered = false;
};
FIELDS(PopWindowsBase, m_FadeBlur, m_PoolUI, objMcFashions, pointMove, _imageFashions)
