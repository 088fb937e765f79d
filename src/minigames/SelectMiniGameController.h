#pragma once

#include "core/Single.h"
#include "minigames/MiniGameTab.h"
#include "popups/PopWindowsBase.h"

struct ItemGamePullPin;

// The popup from which all mini-games start.
class SelectMiniGameController final : public Single<SelectMiniGameController, PopWindowsBase>
{
public:
    std::vector<MiniGamePage> pages; // in the order in which they open by themselves
    Ref<GameObject> objCommingSoon;
    Ref<Button> btnRun; // begins the lane runner
    SpriteName tabOpen, tabClosed;

    static void UpdateKeyMinigame(); // marks those that were won in older versions
    static bool HasKey(const std::string& key);
    static MiniGameTab TabOf(const ItemGamePullPin& row);

    void OnCreate() override;
    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

    void ShowTab(MiniGameTab game);
    MiniGamePage& Page(MiniGameTab game);

    // From a card: its level can be played and isn't won yet.
    void Offer(MiniGameTab game, const Ref<GameObject>& card, int level);

private:
    void Run();
    static TabState StateOf(MiniGameTab game);
    void LoadData();
    template <class Card, class Row>
    void List(MiniGameTab game, const Row& row);
    MiniGamePage* FirstPage();
    void PopIn(MiniGamePage& page);
    static void PopIn(const Ref<GameObject>& card, float delay);
    void ScrollToNext(MiniGameTab game);
};
FIELDS(SelectMiniGameController, pages, objCommingSoon, btnRun, tabOpen, tabClosed)
