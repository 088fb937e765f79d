/*
 * Fills the mini-game popup with cards from three tables and decides which tab opens by itself.
 * LoadData creates a card for each row within reach whose tab is open, and a card can call Offer
 * to mark its page as new and name itself the next to play. UpdateUI then relies on those marks,
 * so the cards have to be listed before it runs. ShowTab switches panels and, on a page's first
 * showing, pops the cards in and scrolls to the offered one. The config's state for each game
 * governs listing, buttons and tab choice alike.
 */
#include "minigames/SelectMiniGameController.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/TableGameConfig.h"
#include "foundation/TableHospitals.h"
#include "map/TableGamePullPin.h"
#include "minigames/ItemPullPin.h"
#include "minigames/TableGameDraw.h"
#include "minigames/TableGameMinigameEndLess.h"
#include "minigames/draw/ItemDraw.h"
#include "minigames/endless/ItemEndLess.h"
#include "minigames/run/MiniGameRunController.h"
#include "scene/Templates.h"
#include "tutorial/TutorialManage.h"
#include "ui/CanvasGroup.h"
#include "ui/Image.h"
#include "ui/ScrollView.h"

namespace
{
constexpr int kDrawingLevel = 20; // from which a player is led to the drawings once

// Cards reach as far as the hospital before the last one.
int LastHospital()
{
    // With five hospitals this gives 4. An unknown world gives 0.
    const auto* const hospitals = GameConfigManager::Instance->tableHospitals.Find(GameSetting::IDWorldMap);
    return hospitals ? static_cast<int>(hospitals->size()) - 1 : 0;
}
}

// Turns the counter of won pin levels into one mark per level. A single existing mark stops it, so
// it does its work once and later calls change nothing.
void SelectMiniGameController::UpdateKeyMinigame()
{
    const auto& rows = GameConfigManager::Instance->tableGamePullPin.datas;
    const auto isMarked = [](const ItemGamePullPin& row)
    { return HasKey(DataKey::CommonKey::LevelMiniGame + std::to_string(row.Level)); };
    if (std::ranges::any_of(rows, isMarked)) // a newer save: it knows which ones, not only how many
        return;
    const int games = static_cast<int>(rows.size());
    // The counter holds the next level, hence the minus one: 4 marks levels 1 to 3, and 1 marks
    // none. The table's size caps it, so a counter of 15 with ten rows marks ten.
    const int won = std::min(DataManager::m_DataCurrency().TotalLevelMiniGamePullPin() - 1, games);
    for (int level = 1; level <= won; ++level)
        DataManager::SetTutorial(DataKey::CommonKey::LevelMiniGame + std::to_string(level), 1);
}

bool SelectMiniGameController::HasKey(const std::string& key)
{
    return DataManager::GetTutorial(key) != 0;
}

void SelectMiniGameController::OnCreate()
{
    PopWindowsBase::OnCreate();
    LoadData();
}

void SelectMiniGameController::OnFirstFrame()
{
    ShowTopbar({.showGem = true, .showCoin = true, .showHeart = true});
}

MiniGameTab SelectMiniGameController::TabOf(const ItemGamePullPin& row)
{
    // Pin rows serve two tabs: mode 0 goes to ASMR, every other mode to PullPin.
    return row.ModePin == 0 ? MiniGameTab::ASMR : MiniGameTab::PullPin;
}

TabState SelectMiniGameController::StateOf(MiniGameTab game)
{
    // The config's numbers are cast as they stand, so they must match the values of TabState.
    const TableGameConfig& config = GameConfigManager::Instance->tableGameConfig;
    switch (game)
    {
    case MiniGameTab::PullPin:
        return static_cast<TabState>(config.ShowPullpin);
    case MiniGameTab::ASMR:
        return static_cast<TabState>(config.ShowASMR);
    case MiniGameTab::Draw:
        return static_cast<TabState>(config.ShowDraw);
    case MiniGameTab::Endless:
        return static_cast<TabState>(config.ShowEndless);
    case MiniGameTab::Runner:
        return static_cast<TabState>(config.ShowRunner);
    }
    return TabState::Hidden;
}

MiniGamePage& SelectMiniGameController::Page(MiniGameTab game)
{
    // The game must have an entry in pages; callers get a reference, so changes reach the stored
    // page.
    return *std::ranges::find(pages, game, &MiniGamePage::game);
}

// --- the cards

void SelectMiniGameController::LoadData()
{
    // Pin and drawing rows are limited by the level that unlocks them, endless rows by their
    // hospital's number.
    const int last = GameSetting::TotalLevelHos(LastHospital());
    for (const ItemGamePullPin& row : GameConfigManager::Instance->tableGamePullPin.datas)
        if (row.LevelUnlock <= last)
            List<ItemPullPin>(TabOf(row), row);
    for (const ItemGameDraw& row : GameConfigManager::Instance->tableGameDraw.datas)
        if (row.LevelUnlock <= last)
            List<ItemDraw>(MiniGameTab::Draw, row);
    for (const ItemGameEndLess& row : GameConfigManager::Instance->tableGameMinigameEndLess.datas)
        if (row.Hos <= LastHospital())
            List<ItemEndLess>(MiniGameTab::Endless, row);
    for (MiniGamePage& page : pages)
        if (page.soon)
        {
            // Added after the real cards, so it also pops in after them.
            page.cards.push_back(page.soon);
            page.soon->ToLast();
        }
}

template <class Card, class Row>
void SelectMiniGameController::List(MiniGameTab game, const Row& row)
{
    // Hidden and coming-soon tabs get no cards, and so no offers from cards either.
    if (StateOf(game) != TabState::Open)
        return;
    MiniGamePage& page = Page(game);
    const auto card = Templates::Create(page.card.name, page.view);
    page.cards.push_back(card);
    card->Get<Card>()->SetData(row);
}

void SelectMiniGameController::Offer(MiniGameTab game, const Ref<GameObject>& card, int level)
{
    MiniGamePage& page = Page(game);
    page.isNew = true;
    // The first offer stays. If levels 5 and 6 both offer themselves in that order, the page keeps
    // 5 as the one to scroll to.
    if (page.next)
        return;
    page.next = card;
    page.nextLevel = level;
}

// --- the tabs

void SelectMiniGameController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    // The game is copied into the handler, which therefore doesn't depend on the loop's reference
    // to the page.
    for (const MiniGamePage& page : pages)
        On(page.button, [this, game = page.game] { ShowTab(game); });
    On(btnRun, &SelectMiniGameController::Run);
}

void SelectMiniGameController::Run()
{
    MiniGameRunController::Open();
    OnClickBtnClose();
}

void SelectMiniGameController::UpdateUI()
{
    for (const MiniGamePage& page : pages)
    {
        page.button->Object()->Active(StateOf(page.game) != TabState::Hidden);
        if (page.notice)
            page.notice->Active(page.isNew);
    }
    if (const MiniGamePage* const first = FirstPage())
        ShowTab(first->game);
}

// Tries the drawings for a player who hasn't had their tutorial, then a page with an offer, then
// an open one, then one that is coming soon. Within each step the order of pages decides. Null
// means that every tab is hidden.
MiniGamePage* SelectMiniGameController::FirstPage()
{
    const bool isLedToDrawings =
        GameData::OnGetLevel() >= kDrawingLevel && !TutorialManage::HasTutorial("TutorialDraw");
    if (isLedToDrawings && StateOf(MiniGameTab::Draw) == TabState::Open)
        return &Page(MiniGameTab::Draw);
    const auto find = [this](const auto& isWanted) -> MiniGamePage*
    {
        const auto found = std::ranges::find_if(pages, isWanted);
        return found == pages.end() ? nullptr : &*found;
    };
    if (const auto page = find([](const MiniGamePage& page) { return page.isNew; }))
        return page;
    if (const auto page = find([](const MiniGamePage& page) { return StateOf(page.game) == TabState::Open; }))
        return page;
    return find([](const MiniGamePage& page) { return StateOf(page.game) == TabState::Soon; });
}

void SelectMiniGameController::ShowTab(MiniGameTab game)
{
    // UpdateUI comes through here too, so the click is also heard when the popup picks its first
    // tab.
    AudioManager::PlaySoundClickBtn();
    const bool isSoon = StateOf(game) == TabState::Soon;
    objCommingSoon->Active(isSoon);
    for (const MiniGamePage& page : pages)
    {
        const bool isOpen = page.game == game;
        // A coming-soon tab shows no panel at all; objCommingSoon takes its place.
        page.panel->Active(isOpen && !isSoon);
        page.button->Get<Image>()->Sprite(isOpen ? tabOpen : tabClosed);
        // Only the badge is hidden. isNew stays set, so another UpdateUI would show the badge
        // again on pages that aren't opened.
        if (isOpen && page.notice)
            page.notice->Active(false);
    }
    // The test for coming soon must stay on the left: it keeps such a tab from using up the page's
    // single pop-in.
    if (MiniGamePage& page = Page(game); !isSoon && !std::exchange(page.hasPopped, true))
        PopIn(page);
}

void SelectMiniGameController::PopIn(MiniGamePage& page)
{
    constexpr float kEach = 0.05f;
    // Cards follow each other by 0.05 seconds: the first gets a delay of 0.05, the tenth 0.5.
    for (std::size_t i = 0; i < page.cards.size(); ++i)
        PopIn(page.cards[i], kEach * static_cast<float>(i + 1));
    constexpr int kSeen = 3; // cards that can be seen without scrolling
    constexpr double kStart = 0.4;
    // An offered level of 3 or less is taken to be in view already. Offer sets nextLevel together
    // with next, which ScrollToNext needs.
    if (page.nextLevel > kSeen)
        Later("ScrollToNext", kStart, [this, game = page.game] { ScrollToNext(game); });
}

void SelectMiniGameController::PopIn(const Ref<GameObject>& card, float delay)
{
    constexpr float kFirst = 0.1f, kGrow = 0.2f, kLarge = 1.025f;
    card->Scale(0);
    card->Active(true);
    if (const auto group = card->Get<CanvasGroup>())
    {
        group->Alpha(0);
        // The delay counts twice, as part of the wait and as the length of the fade. The first
        // card waits 0.15 and fades for 0.05 seconds; the tenth waits 0.6 and fades for 0.5.
        group->FadeTo(1, delay).Delay(kFirst + delay);
    }
    // Grows slightly past full size, then settles back to 1.
    ScaleTo(card, kLarge, kGrow).Delay(kFirst + delay).OnEnd([card] { ScaleTo(card, 1, kGrow).Curve(Ease::OutBack); });
}

void SelectMiniGameController::ScrollToNext(MiniGameTab game)
{
    constexpr float kEachLevel = 0.125f;
    const MiniGamePage& page = Page(game);
    const auto scroll = page.panel->Get<ScrollView>();
    const float hidden = scroll->Hidden().x;
    // Everything fits, so there is nothing to scroll, and the division below would have no valid
    // divisor.
    if (hidden <= 0)
        return;
    // Aims to put the card in the middle of the panel. With a panel 1000 wide, a card at 1500 and
    // 2000 hidden, the target is 1000 / 2000 = 0.5; the clamp holds cards near either end within 0
    // to 1.
    const float middle = page.next->LocalPosition().x - page.panel->Size().x / 2;
    TweenNumber(scroll, scroll->Position().x, std::clamp(middle / hidden, 0.0f, 1.0f),
                kEachLevel * static_cast<float>(page.nextLevel),
                [scroll](float x) {
                    scroll->Position({x, scroll->Position().y});
                });
}
