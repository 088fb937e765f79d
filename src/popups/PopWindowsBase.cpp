/*
 * Takes a popup through its life. Init stores what it was opened with; OnShow puts it in its
 * layer, starts sound, darkness, blur and clip, and switches it on with locked buttons, which
 * SetEnableShow frees after a short time. OnHide reports to UIController and then lets the popup
 * go, while OnDisable takes back blur, listeners and the pending unlock. Popups share the blur
 * with its count and the one figure of the nurse, so each must give back exactly what it took.
 */
#include "popups/PopWindowsBase.h"

#include "core/Clocks.h"
#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameSetting.h"
#include "minigames/MiniGameLevel.h" // upwards: popups over the little scenes close without a sound
#include "popups/LoadingController.h"
#include "popups/McFashions.h"
#include "popups/MobileBlur.h"
#include "popups/TopbarManager.h"
#include "popups/UIController.h"
#include "scene/ClipPlayer.h"
#include "ui/Image.h"

namespace
{
constexpr const char* kShowClip = "aniShowPopup";
constexpr const char* kUnlock = "SetEnableShow";
constexpr float kNurseScale = 80;
}

void PopWindowsBase::OnCreate()
{
    uiCanvas(Get<Canvas>());
    if (root)
        canvasGroup = root->Get<CanvasGroup>();
}

void PopWindowsBase::OnEnable()
{
    isShowPopup = true;
    InitButtonEvents();
    UpdateUI();
}

void PopWindowsBase::OnDisable()
{
    // The popup may close before its buttons are freed, and the pending call must not run on a
    // hidden one.
    Cancel(kUnlock);
    isShowPopup = false;
    RemoveBlur();
    RemoveButtonEvents();
    // The controller may be gone before its popups are, and the rest needs it.
    if (!UIController::Instance)
        return;
    UIController::Instance->RemoveFormListPopup(Object());
    if (Darkness())
        HandDarknessOver();
}

Ref<GameObject> PopWindowsBase::Darkness() const
{
    // The button around the popup is the dark area as well. A popup without it may have a child
    // for that, or no darkness at all.
    return btnOutside ? btnOutside->Object() : Object()->Find("dim");
}

// The popup that takes this one's place is dark from its first frame on, or the screen would be bright for a moment. It
// is either there already or opened by what happens at the end of this one.
void PopWindowsBase::HandDarknessOver()
{
    // Covers a popup that is still to come: closed in frame 100, this one lets those shown up to
    // frame 102 start fully dark. For one that is there already, its running fade is finished
    // below.
    darkUntil = Clocks::Frame() + 2;
    const auto next = UIController::Instance->currentPopup;
    if (const auto popup = next ? next->Get<PopWindowsBase>() : Ref<PopWindowsBase>())
        popup->tween4.Finish();
}

void PopWindowsBase::OnDestroy()
{
    // The figure hangs below this popup while it is lent out. She has to go home first, or she
    // would be destroyed along with it.
    if (objMcFashions)
        LoadCLoseFashions();
    for (Tween* const tween : {&tween1, &tween2, &tween3, &tween4})
        tween->Kill();
}

void PopWindowsBase::Init(std::string name, std::any arguments, std::function<void()> onShow,
                          std::function<void()> onHide)
{
    popupName(std::move(name));
    args = std::move(arguments);
    onShowCallBack = std::move(onShow);
    onHideCallBack = std::move(onHide);
}

void PopWindowsBase::OnShow()
{
    if (const auto canvas = Get<Canvas>())
    {
        canvas->Order(UIController::m_OrderInLayer);
        canvas->Layer("Popup");
        // Kept for AddBlur, which puts the blur on the same order; hence the canvas comes before
        // the animation.
        orderInLayer = canvas->Order();
    }
    OnShowAnimation();
    Object()->Active(true);
}

void PopWindowsBase::OnShowAnimation()
{
    AudioManager::PlaySoundShowPopup();
    OnFadeBlurShow();
    AddBlur();
    if (const auto player = Get<ClipPlayer>(); player && player->Has(kShowClip))
        player->Play(kShowClip);
    SetEnableButton(false);
    // An unlock left from an earlier showing would free the buttons too soon.
    Cancel(kUnlock);
    Later(kUnlock, kLockSeconds, [this] { SetEnableShow(); });
    isShow = true;
}

void PopWindowsBase::OnFadeBlurShow()
{
    const auto darkness = Darkness();
    const auto dim = darkness ? darkness->Get<Image>() : Ref<Image>();
    if (!dim)
        return;
    // An older fade would go on changing the same alpha.
    tween4.Kill();
    dim->Alpha(0);
    tween4 = dim->FadeTo(fadeBlur(), kLockSeconds);
    if (Clocks::Frame() <= darkUntil)
        tween4.Finish();
}

void PopWindowsBase::OnHide(bool close)
{
    OnHideAnimation(close, true);
    UpdateTopbar();
}

void PopWindowsBase::HideOnceCovered(bool close)
{
    // Waits until the loading screen hides everything, so nobody sees the popup go.
    Later("OnHide", LoadingController::kCovered, [this, close] { OnHide(close); });
}

void PopWindowsBase::OnHideAnimation(bool close, bool showNavi)
{
    const auto controller = UIController::Instance;
    controller->ClosePopupWindows(popupName(), Ref<PopWindowsBase>(this));
    // Asked only after this popup has been reported closed, since the navigation returns when none
    // is left.
    if (showNavi && controller->IsNoActivePopup())
        EventDispatcher::Instance.Dispatch(EventName::ShowNavi);
    if (close)
        Hide();
}

void PopWindowsBase::Release()
{
    Object()->Destroy();
}

// Who leaves the map bright wants it to be seen.
void PopWindowsBase::AddBlur()
{
    const auto blur = MobileBlur::instance;
    // A popup that has its blur already must not count twice, as RemoveBlur takes it off only
    // once.
    if (blurs || !Darkness() || !blur || GameSetting::STATE_GAME != StateGame::MAP)
        return;
    blurs = true;
    // Only the first popup places the blur; further ones leave it behind that one.
    if (MobileBlur::Count++ == 0)
        blur->Get<Canvas>()->Order(orderInLayer);
    blur->BlurAmount = 1;
}

void PopWindowsBase::RemoveBlur()
{
    // Reads and clears the mark in one step, so a second call changes nothing.
    if (!std::exchange(blurs, false))
        return;
    // MobileBlur::Clear may have set the count to 0 while this popup still had its mark. Without
    // the limit it would fall to -1, and the next popup would not count as the first.
    MobileBlur::Count = std::max(0, MobileBlur::Count - 1);
    if (MobileBlur::Count == 0 && MobileBlur::instance)
        MobileBlur::instance->BlurAmount = 0;
}

void PopWindowsBase::OnClickBtnClose()
{
    if (!MiniGameLevel::Instance)
        AudioManager::PlaySoundClickClose();
    OnHide(true);
}

void PopWindowsBase::OnClickBtnOutside()
{
    AudioManager::PlaySoundClickBtn();
    OnHide(true);
}

void PopWindowsBase::InitButtonEvents()
{
    SetEnableButton(false);
    On(btnClose, &PopWindowsBase::OnClickBtnClose);
    On(btnOutside, &PopWindowsBase::OnClickBtnOutside);
}

void PopWindowsBase::On(const Ref<Button>& button, std::function<void()> call)
{
    if (!button)
        return;
    button->AddListener(Bound(this, std::move(call)));
    // Remembered so that OnDisable can take the listeners off again; otherwise each new OnEnable
    // would add another and a tap would count several times.
    heard.push_back(button);
}

void PopWindowsBase::RemoveButtonEvents()
{
    // The list is emptied before the loop, and buttons that are gone by now are passed over.
    for (const auto& button : std::exchange(heard, {}))
        if (button)
            button->RemoveListeners();
}

void PopWindowsBase::ShowTopbar(const TopbarState& shown, bool countUp)
{
    if (TopbarManager::Instance)
        TopbarManager::Instance->ShowTopbarCustom(Object(), shown, countUp);
}

void PopWindowsBase::UpdateTopbar()
{
    if (TopbarManager::Instance)
        TopbarManager::Instance->UpdateTopBarState(Object());
}

void PopWindowsBase::Cover(bool covered)
{
    // Stores the new state and compares the old one, so asking for the same state again starts no
    // new fade.
    if (!root || std::exchange(isCovered, covered) == covered)
        return;
    // The parts fade one by one because the darkness among them has to stay. A part without a
    // group gets one the first time, and !covered serves as the target alpha, 1 or 0.
    for (const auto& part : Object()->Children())
        if (part != Darkness())
            (part->Get<CanvasGroup>() ? part->Get<CanvasGroup>() : part->Add<CanvasGroup>())->FadeTo(!covered, 0.15f);
}

void PopWindowsBase::SetEnableButton(bool enable)
{
    for (const auto& button : {btnOutside, btnClose})
        if (button)
            button->Interactable(enable);
}

void PopWindowsBase::SetEnableShow()
{
    SetEnableButton(true);
    Show();
}

void PopWindowsBase::LoadMcFashions(bool isCheckSet, int iDSet, int layer, const std::string& nameAni)
{
    const auto nurse = UIController::Instance->McFashions_;
    if (!objMcFashions || !nurse)
        return;
    // The figure lies between the popup's layer and this image: with layer 10 she is on 11 and the
    // image on 12. Having the image also switches on the mask behind her.
    if (_imageFashions)
        _imageFashions->Order(layer + 2);
    nurse->LoadIndexSkin(isCheckSet, static_cast<bool>(_imageFashions), iDSet);
    const auto figure = nurse->Object();
    figure->Active(true);
    nurse->Order(layer + 1);
    figure->MoveTo(objMcFashions);
    figure->Scale(kNurseScale);
    figure->Position(pointMove->Position());
    nurse->PlayLooped(nameAni);
    // Notes who has borrowed the figure, for LoadCLoseFashions.
    popupMCCurrent = Object()->Name();
}

void PopWindowsBase::LoadCLoseFashions()
{
    const auto controller = UIController::Instance;
    // A popup that never took the figure, or has given her back already, must leave her where she
    // is.
    if (popupMCCurrent != Object()->Name() || !controller || !controller->McFashions_)
        return;
    const auto figure = controller->McFashions_->Object();
    figure->MoveTo(controller->homeMcFashions);
    figure->Active(false);
    popupMCCurrent.clear();
}
