#pragma once

#include "foundation/SingletonPersistent.h"
#include "levelflow/LevelReplay.h" // upwards: it also begins levels anew
#include "popups/Bubbles.h"
#include "popups/LoadingScreens.h"
#include "popups/PopWindowsBase.h"
#include "popups/PopupOpeners.h"
#include "popups/ScreenOpeners.h"
#include "popups/Warnings.h"

#include <map>

class McFashions;

// Holds the interface: opens and closes popups, keeps those that are used again, and knows which is in front.
// Stands on the canvas that all popups are put into.
class UIController final : public SingletonPersistent<UIController>,
                           public PopupOpeners,
                           public ScreenOpeners,
                           public LoadingScreens,
                           public Warnings,
                           public Bubbles,
                           public LevelReplay
{
public:
    using Callback = std::function<void()>;

    // Rises with every popup, so that the latest is in front. Others place their canvases a few orders above it.
    static inline int m_OrderInLayer = 0;
    static int IncreasePopupOrder(int num) { return m_OrderInLayer += num; }

    Ref<GameObject> imgOverlay;  // takes all taps while something must not be disturbed
    Ref<McFashions> McFashions_; // the nurse that popups show; see PopWindowsBase::LoadMcFashions
    Ref<GameObject> homeMcFashions;

    Ref<Canvas> uiCanvas;
    Ref<GameObject> currentPopup;              // the one shown last
    std::vector<Ref<GameObject>> lstPopupShow; // in the order in which they were opened
    std::map<std::string, Ref<PopWindowsBase>> uiPopupPool;

    void OnCreate() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void OnDestroy() override;

    // Where nothing can be opened, the hide callback runs in the next frame, so that no chain of popups stands still.
    void OpenPopupWindows(const std::string& popupName, const PopupLoaded& onLoaded = {}, std::any args = {},
                          Callback onShowCallBack = {}, Callback onHideCallBack = {}, const std::string& suffix = {},
                          Ref<GameObject> objInit = {}, bool isSeasonPass = false);
    static bool IsPopup(const std::string& popupName);
    // For developers: "UIStore", wherever its template lies. False where there is no such popup.
    bool OpenByName(const std::string& name);

    Ref<GameObject> LoadInResources(const std::string& popupName, Ref<GameObject> obj, bool isSeasonPass);
    // A screen outside the pool, over the whole canvas. Empty where there is none.
    Ref<GameObject> AddScreen(const std::string& path);

    void ClosePopupWindows(const std::string& popupName, Ref<PopWindowsBase> component);
    void DestroyUIPopup(const std::string& popupName, Ref<PopWindowsBase> uiPopupWindows = {});
    void AddUIPopup(const std::string& popupName, Ref<PopWindowsBase> popWindowsBase);
    void AddToListPopup(Ref<GameObject> obj); // and makes it the current one
    void RemoveFormListPopup(Ref<GameObject> obj);

    bool IsNoActivePopup() const;
    bool IsActivePopup(const std::string& popupName) const;
    static bool IsOpen(const std::string& popupName); // it is there, seen or not
    Ref<PopWindowsBase> GetActiveUIPopup(const std::string& popupName) const;

    // Both before the save is replaced.
    void ClearAllPopWindows();
    void PopupInReloadCanvas(); // everything but what the canvas began with

private:
    void OnSceneLoaded(const std::string& scene);
    void CoverLower();
    void NothingOpened(const std::string& popupName, Callback onHideCallBack);

    int permanentChildren = 0;
};
FIELDS(UIController, imgOverlay, McFashions_, homeMcFashions)
