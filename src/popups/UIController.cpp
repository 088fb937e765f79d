/*
 * Opens, orders and closes popups. OpenPopupWindows takes the popup kept under its key or copies a
 * template, enters it in uiPopupPool by key and in lstPopupShow by order, and then initialises and
 * shows it. Closing either deactivates a popup that is to be used again, which stays in the pool,
 * or releases it and frees its key. The list decides which popup is the current one and, through
 * CoverLower, which ones lie covered.
 */
#include "popups/UIController.h"

#include "foundation/LogMissing.h"
#include "foundation/UIUtils.h"
#include "map/InfoStar.h" // upwards: a popup closes it
#include "popups/BackKey.h"
#include "popups/McFashions.h"
#include "scene/Scenes.h"
#include "scene/Templates.h"

namespace
{
template <class T>
bool IsShown(const Ref<T>& component)
{
    return component && component->Object()->Active();
}

void FillParent(GameObject& object)
{
    object.Pivot({0.5f, 0.5f});
    object.Fill(0, 0, 0, 0);
    object.Scale(1);
}

Ref<GameObject> Model(const std::string& path, bool isSeasonPass)
{
    const auto model = Templates::Find(path);
    // A season pass may have its template under the same path with a 1 at the end, which is tried
    // only when the plain path finds nothing.
    return model || !isSeasonPass ? model : Templates::Find(path + "1");
}

// A template may be drawn before its popup is written; opened like that, nothing would close it.
bool HasPopup(const Ref<GameObject>& model)
{
    return model && model->Get<PopWindowsBase>();
}
}

void UIController::OnCreate()
{
    SingletonPersistent::OnCreate();
    uiCanvas = Get<Canvas>();
    // Counted before this class has added any popup; PopupInReloadCanvas passes it on as the
    // number of children to spare.
    permanentChildren = Object()->ChildCount();
    Scenes::WhenLoaded({this, &UIController::OnSceneLoaded});
}

void UIController::OnDestroy()
{
    Scenes::StopTelling({this, &UIController::OnSceneLoaded});
}

void UIController::OnSceneLoaded(const std::string&)
{
    isLoadingScene = false;
}

void UIController::OnFirstFrame()
{
    if (McFashions_)
        McFashions_->LoadIndexSkin(false, false, 0);
}

void UIController::OnFrame()
{
    BackKey(*this).Read();
}

void UIController::OpenPopupWindows(const std::string& popupName, const PopupLoaded& onLoaded, std::any args,
                                    Callback onShowCallBack, Callback onHideCallBack, const std::string& suffix,
                                    Ref<GameObject> objInit, bool isSeasonPass)
{
    // The suffix gives a second popup of one template its own key: "UIGift" with "_2" is kept as
    // "UIGift_2", while its template is still looked up as "UIGift".
    const std::string key = popupName + suffix;
    if (InfoStar::Instance)
        InfoStar::Instance->Hide();

    auto popup = GetActiveUIPopup(key);
    // What the pool holds is reset and used again, whether it is hidden or still open.
    if (popup)
        UIUtils::Reset(popup->Object());
    const auto object = popup ? popup->Object() : LoadInResources(popupName, objInit, isSeasonPass);
    // Nothing is registered up to here, so a failed opening leaves pool, list and order as they
    // were.
    if (!object)
        return NothingOpened(popupName, std::move(onHideCallBack));

    // Raised before Init and OnShow, so that both already find the order meant for this popup.
    ++m_OrderInLayer;
    popup = object->Get<PopWindowsBase>();
    AddUIPopup(key, popup);
    AddToListPopup(object);
    popup->Init(key, std::move(args), std::move(onShowCallBack), std::move(onHideCallBack));
    popup->OnShow();
    onLoaded(popup);
}

void UIController::NothingOpened(const std::string& popupName, Callback onHideCallBack)
{
    if (!IsPopup(popupName)) // else one of its kind is open
        LogMissing(popupName);
    if (onHideCallBack)
        Later(popupName, 0, std::move(onHideCallBack));
}

bool UIController::IsPopup(const std::string& popupName)
{
    return HasPopup(Templates::Find(popupName));
}

bool UIController::OpenByName(const std::string& name)
{
    // The first folder with a popup of that name wins. The empty one lets a name that brings its
    // own folder work too.
    for (const char* const folder :
         {"", "UI/Map/", "UI/Gameplay/", "UI/Social/", "MiniGameRun/", "MiniGameDraw/", "WelcomeBack/"})
        if (IsPopup(folder + name))
        {
            OpenPopupWindows("Prefabs/" + (folder + name));
            return true;
        }
    return false;
}

Ref<GameObject> UIController::LoadInResources(const std::string& popupName, Ref<GameObject> obj, bool isSeasonPass)
{
    // An object from the caller goes before the lookup by path. Either one is copied only if it
    // has a PopWindowsBase.
    const auto model = obj ? obj : Model(popupName, isSeasonPass);
    const auto object = HasPopup(model) ? model->Copy(Object()) : Ref<GameObject>();
    if (object) // not so for a second one of a kind that exists once
        FillParent(*object);
    return object;
}

Ref<GameObject> UIController::AddScreen(const std::string& path)
{
    const auto screen = Templates::Create(path, Object());
    if (screen)
        screen->Active(true);
    else if (!Templates::Find(path)) // else it is there already
        LogMissing(path);
    return screen;
}

void UIController::ClosePopupWindows(const std::string& popupName, Ref<PopWindowsBase> component)
{
    if (!component) // closed before: another popup may have its key by now
        return;
    // A deactivated popup keeps its key, so IsOpen still says true for it and IsActivePopup false.
    if (component->IsPoolUI())
        component->Object()->Active(false);
    else
        DestroyUIPopup(popupName, component);
}

void UIController::DestroyUIPopup(const std::string& popupName, Ref<PopWindowsBase> uiPopupWindows)
{
    const auto found = uiPopupPool.find(popupName);
    // The key is freed only if it belongs to the given popup, or if none was given. Where a newer
    // popup has taken the key, that one stays and just the given one is released.
    const bool owned = found != uiPopupPool.end() && (!uiPopupWindows || found->second == uiPopupWindows);
    const auto popup = owned ? found->second : uiPopupWindows;
    // Goes before Release, so that whatever runs in there no longer finds the popup under its key.
    if (owned)
        uiPopupPool.erase(found);
    if (popup)
        popup->Release();
}

void UIController::AddUIPopup(const std::string& popupName, Ref<PopWindowsBase> popWindowsBase)
{
    if (popWindowsBase)
        uiPopupPool[popupName] = popWindowsBase;
}

void UIController::AddToListPopup(Ref<GameObject> obj)
{
    currentPopup = obj;
    // A popup that is opened again while still listed keeps its old place, so the list doesn't
    // hold it twice.
    if (std::find(lstPopupShow.begin(), lstPopupShow.end(), obj) == lstPopupShow.end())
        lstPopupShow.push_back(obj);
    CoverLower();
}

void UIController::RemoveFormListPopup(Ref<GameObject> obj)
{
    std::erase(lstPopupShow, obj);
    // The latest of those still listed becomes the current one again.
    if (!lstPopupShow.empty())
        currentPopup = lstPopupShow.back();
    CoverLower();
}

// Only the highest window is seen, and notices without a darkness of their own over it.
void UIController::CoverLower()
{
    bool covered = false;
    // Goes from the top down, and tells each popup before its own "dim" counts, so none is covered
    // by itself. With A and B dark and C, the latest, not: C and B stay uncovered, and A is
    // covered.
    for (auto object = lstPopupShow.rbegin(); object != lstPopupShow.rend(); ++object)
    {
        const auto popup = *object ? (*object)->Get<PopWindowsBase>() : Ref<PopWindowsBase>();
        if (!popup)
            continue;
        popup->Cover(covered);
        covered = covered || popup->Object()->Find("dim");
    }
}

bool UIController::IsNoActivePopup() const
{
    // Popups that wait in the pool for their next use are inactive and don't count.
    return std::none_of(uiPopupPool.begin(), uiPopupPool.end(),
                        [](const auto& entry) { return IsShown(entry.second); });
}

bool UIController::IsActivePopup(const std::string& popupName) const
{
    return IsShown(GetActiveUIPopup(popupName));
}

bool UIController::IsOpen(const std::string& popupName)
{
    return Instance && Instance->GetActiveUIPopup(popupName);
}

Ref<PopWindowsBase> UIController::GetActiveUIPopup(const std::string& popupName) const
{
    const auto found = uiPopupPool.find(popupName);
    return found == uiPopupPool.end() ? Ref<PopWindowsBase>() : found->second;
}

void UIController::ClearAllPopWindows()
{
    // The pool is emptied before the loop begins, so a Release that changes it can't disturb the
    // map being walked.
    for (const auto& [name, popup] : std::exchange(uiPopupPool, {}))
        if (popup)
            popup->Release();
}

void UIController::PopupInReloadCanvas()
{
    Object()->DestroyChildren(permanentChildren);
}
