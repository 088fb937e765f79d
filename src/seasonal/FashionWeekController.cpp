/*
 * Shows the event's first page or its track of presents, hands out a present when it is tapped,
 * and sometimes leads on to the packs for sale. What the player has seen and claimed is kept in
 * Week(), and the page is drawn from there. Once a second the shown track is compared with the
 * current one and rebuilt if they differ. For an offer this popup closes, and opens anew when the
 * offer is done, so nothing kept in its own fields lasts beyond that.
 */
#include "seasonal/FashionWeekController.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/EventManager.h"
#include "foundation/GameSetting.h"
#include "foundation/MonoExtensions.h"
#include "foundation/RewardGrants.h"
#include "map/MapButtonController.h"
#include "popups/ScrollViewFocusFunctions.h"
#include "popups/UIController.h"
#include "scene/Templates.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/TableFashionWeekReward.h"
#include "seasonal/WeekPacks.h"
#include "services/ByteBrewTracking.h"
#include "store/IAPRewardController.h"

namespace
{
std::pair<int, int> Track()
{
    return {Week().ID(), Week().IDFashionWeek()};
}
}

void FashionWeekController::OnFirstFrame()
{
    constexpr double kHelpAfter = 0.3;
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    ShowPage();
    BuildTrack();
    // Needs both marks at 0: once the first page has been left or the help has been opened, the
    // help no longer comes by itself.
    if (Week().IntroFashionweek() == 0 && Week().HowToPlayFashionweek() == 0)
        Later("HowToPlay", kHelpAfter, [this] { ShowHowToPlay(); });
    MonoExtensions::EverySecond(this, &FashionWeekController::CheckNewWeek);
}

// The server may name another one, or other presents, while this one is looked at.
void FashionWeekController::CheckNewWeek()
{
    // Both numbers count: the same event with other presents also needs a new track. BuildTrack
    // stores the new pair, so one change leads to one rebuild.
    if (track == Track())
        return;
    ShowPage();
    BuildTrack();
}

void FashionWeekController::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnPlay, &FashionWeekController::ClickBtnPlay);
    On(btnEmeralds, &FashionWeekController::OpenEmeralds);
    On(btnInfo,
       [this]
       {
           AudioManager::PlaySoundClickBtn();
           ShowHowToPlay();
       });
    On(btnGoOn, &FashionWeekController::GoOn);
}

void FashionWeekController::ShowPage()
{
    // The mark decides between the two pages, so whoever sets it must call ShowPage again for the
    // change to be seen.
    const bool isIntro = Week().IntroFashionweek() == 0;
    grintro->Active(isIntro);
    grplay->Active(!isIntro);
    grIAPEmerald->Active(!isIntro && !Week().IsComplete());
    txtPlay->Term(isIntro ? "Event Fashion week/btn_Start" : "Event Fashion week/btn_play");
}

// --- the track

void FashionWeekController::BuildTrack()
{
    track = Track();
    // The old items go from the screen and from the list together, because SetPos finds an item by
    // its position in the list.
    content->DestroyChildren();
    lstItem.clear();
    const auto& rows = DataFashionWeek::Track();
    for (const FashionWeekData& row : rows)
    {
        const auto item = Templates::Create(level.name, content)->Get<ItemFashionWeek>();
        // Compares addresses to tell the last row, which works because both `rows` and `row` are
        // references to the table's own rows and not copies.
        item->SetUI(row, &row == &rows.back());
        item->btnClaim->AddListener(Bound(this, [this, item] { TakePresent(item); }));
        lstItem.push_back(item);
    }
    ShowWaiting();
}

// The first present that waits, or else how far the player is.
void FashionWeekController::ShowWaiting()
{
    constexpr int kInView = 4;
    // With no present waiting, a rank below 4 leaves the view where it is.
    if (const auto waiting = Week().FirstToClaim())
        SetPos(*waiting);
    else if (const int rank = Week().EmeraldRank(); rank >= kInView)
        SetPos(rank);
}

void FashionWeekController::SetPos(int level)
{
    constexpr float kSpeed = 2;
    // Levels count from 1 and the list from 0, so level 5 is item 4. A level of 0 or beyond the
    // track would make `at` throw.
    StartRoutine(ScrollViewFocusFunctions::FocusOnItemCoroutine(
        scroll, lstItem.at(static_cast<std::size_t>(level - 1))->Object(), kSpeed));
}

void FashionWeekController::TakePresent(const Ref<ItemFashionWeek>& item)
{
    constexpr const char* kReason = "Reward_FashionWeek";
    AudioManager::PlaySoundClickBtn();
    const int shown = item->data.Level;
    // A present that can't be claimed shows what is in it instead, and changes nothing.
    if (!Week().CanClaim(shown))
        return item->ShowRewards();
    // The claim is on record before the rewards are given and before the reward popup opens. Both
    // offer counters go up with each present, and OfferPacks reads them once that popup is done.
    Week().SetDataClaim(shown);
    Week().AutoShowFashionweekIAP(Week().AutoShowFashionweekIAP() + 1);
    Week().AutoShowFashionweekIAPEmerald(Week().AutoShowFashionweekIAPEmerald() + 1);
    RewardGrants::SaveListGameRewardItem(item->data.Rewards, kReason, TYPE_ECONOMY::EARN, std::string(kReason) + "_",
                                         false);
    item->LoadClaim();
    EventManager::RaiseOnCheckShowNotiEvent();
    IAPRewardController::Open(item->data.Rewards, Bound(this, &FashionWeekController::OfferPacks));
}

// After some presents, what else there is.
void FashionWeekController::OfferPacks()
{
    // The outfits go first. If both offers are due, the emeralds keep their count and come after
    // the next present. Each counter is set back before leaving, or the offer would return with
    // every present.
    if (Week().AutoShowFashionweekIAP() >= WeekPacks::kOutfitsAfter && !WeekPacks::IsTaken())
    {
        Week().AutoShowFashionweekIAP(0);
        LeaveFor(UIController::InitUIFashionWeekIAP);
    }
    else if (Week().AutoShowFashionweekIAPEmerald() >= WeekPacks::kEmeraldsAfter && !Week().IsComplete())
    {
        Week().AutoShowFashionweekIAPEmerald(0);
        wasOfferedEmeralds = true;
        LeaveFor(UIController::InitUIFashionWeekIAPEmerald);
    }
    else
        ShowWaiting();
}

// This popup opens again afterwards, and whoever waits for it goes on waiting.
void FashionWeekController::LeaveFor(const PopupChooser& open)
{
    // Taken out before OnHide, so that closing for the offer doesn't count as the end for whoever
    // waits. The callback travels by value into the reopened popup and uses nothing of this one,
    // which is closed by then.
    const auto back = [waiting = std::exchange(onHideCallBack, {})]
    { UIController::InitUIFashionWeek({}, {}, {}, waiting); };
    OnHide(false);
    open({}, {}, {}, back);
}

// --- its buttons

void FashionWeekController::OnClickBtnClose()
{
    // Closing on the first page counts as having seen it, so the next visit begins with the track.
    Week().IntroFashionweek(1);
    EventManager::RaiseOnCheckShowNotiEvent();
    PopWindowsBase::OnClickBtnClose();
}

void FashionWeekController::OpenEmeralds()
{
    AudioManager::PlaySoundClickBtn();
    LeaveFor(UIController::InitUIFashionWeekIAPEmerald);
}

void FashionWeekController::ClickBtnPlay()
{
    ByteBrewTracking::TrackCustomEvent("StartFashionWeek", {});
    // In the middle of a level there is no map to start from, so the button just closes the popup.
    if (GameSetting::STATE_GAME == StateGame::GAMEPLAY)
        return OnClickBtnClose();
    AudioManager::PlaySoundClickBtn();
    if (Week().IntroFashionweek() == 0)
    {
        // The first press turns the page; a level is started by the next one.
        Week().IntroFashionweek(1);
        return ShowPage();
    }
    const auto map = MapButtonController::Instance;
    // The map's own play button takes over where there is a map, so OnHide gets true only without
    // one.
    OnHide(!map);
    if (map)
        map->ClickBtnPlay();
}

void FashionWeekController::ShowHowToPlay()
{
    // Marked when it opens, not when it ends, so help that was broken off doesn't come by itself
    // again.
    Week().HowToPlayFashionweek(1);
    howToPlay->Order(orderInLayer + 3);
    howToPlay->Object()->Active(true);
    ShowStep(0);
}

void FashionWeekController::GoOn()
{
    AudioManager::PlaySoundClickBtn();
    // Written as step + 1 because the size is unsigned: with no steps, size() - 1 would wrap round
    // to a huge number.
    if (step + 1 < steps.size())
        ShowStep(step + 1);
    else
        howToPlay->Object()->Active(false);
}

void FashionWeekController::ShowStep(std::size_t shown)
{
    step = shown;
    for (std::size_t i = 0; i < steps.size(); ++i)
    {
        steps[i]->Active(i == shown);
        // Needs a dot for every step; with fewer, `at` throws.
        dots.at(i)->Sprite(i == shown ? sprDotNow : sprDot);
    }
}

bool FashionWeekController::OnBackKey()
{
    const bool isHelping = howToPlay->Object()->Active();
    if (isHelping)
        GoOn();
    // True tells the caller that the key was used up. While the help is open the key goes one step
    // on, and on the last step it closes the help.
    return isHelping;
}
