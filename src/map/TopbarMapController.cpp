/*
 * Feeds the top bar with the player's amounts, switches it between the map's full layout and the
 * reduced one above a popup, and answers taps on its groups. Amounts are read from the data at
 * each refresh; currency and heart events ask for one in between, and a tick each second renews
 * the heart time and the countdown to free gems. Icon animations go out through EventDispatcher
 * and come back to this class as a listener, so other code can set them off by the same event
 * names. isShowTopbarCustom tells which layout is on and holds back the info panel and the store's
 * badge while it is set.
 */
#include "map/TopbarMapController.h"

#include "data/DataManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nExtension.h"
#include "foundation/MonoExtensions.h"
#include "foundation/TableConfigBoxReward.h"
#include "foundation/TableGameConfig.h"
#include "foundation/UIUtils.h"
#include "gameplay/UIGameplay.h" // upwards: stands over the gems of a level
#include "map/InfoStar.h"
#include "popups/UIController.h"
#include "seasonal/DataHappinessTask.h" // upwards: to look into the store is a task
#include "services/ByteBrewTracking.h"
#include "store/StoreController.h"  // upwards: opens the store at its tab
#include "store/StoreFreeGemItem.h" // upwards: its badge says when gems are free
#include "text/Numbers.h"

namespace
{
// OnCreate and OnDestroy both walk this list, so an event added here is also removed again.
constexpr EventName kAnimations[] = {EventName::AnimCoinTopbar, EventName::AnimGemTopbar, EventName::AnimHeartTopbar,
                                     EventName::AnimSmileTopbar};
constexpr int kInfoCards = 1, kInfoKeys = 2;

const TableGameConfig& Config()
{
    return GameConfigManager::Instance->tableGameConfig;
}

// Cards and keys belong to the world map that GameSetting names at the moment of the call, while
// coins go by the bar's own currentWorldmapID.
DataWorldmap& Worldmap()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
}

// A type without an icon leaves the image with the picture it has.
void SetIcon(const Ref<Image>& image, REWARD_TYPE type)
{
    if (const SpriteName icon = GameUtils::GetRewardIcon(type, REWARD_SIZE::SMALL))
        image->Sprite(icon);
}

// Whether there was anything to count.
bool CountTo(const Ref<Label>& label, Tween& count, int target)
{
    constexpr float kSeconds = 0.5f;
    // The label itself remembers what was shown last. If a count from 100 to 200 is cut off at 130
    // because the target is now 250, the new one runs from 130 to 250. A text that is no number
    // counts as 0.
    const int shown = Numbers::ParseInt(label->Text()).value_or(0);
    // Has to come before the comparison: a count still under way would go on writing to the label
    // even if it reads the right number just now.
    count.Kill();
    if (shown == target)
        return false;
    count = UIUtils::OnPlayCountAnimation(label, shown, target, kSeconds, "", "");
    return true;
}

// openTab is the StoreController method that picks the tab. It is called inside the callback,
// because the store to call it on is only handed over there.
void OpenStore(const char* from, void (StoreController::*openTab)(int), bool scrolls)
{
    AudioManager::PlaySoundClickBtn();
    UIController::InitUIStore(
        [=](Ref<StoreController> store)
        {
            // The lambda copies the bare pointer and not the text, so callers have to pass
            // something that lives on, such as the literals used below.
            store->locationShow = from;
            store->typeShow = TYPE_POPUP::CLICK_OPEN;
            ((*store).*openTab)(0);
            store->scrolling = scrolls;
        });
    ByteBrewTracking::TrackIAPPopupShow("STORE_FULL", TYPE_POPUP::CLICK_OPEN, from);
    // Each tap that leads here adds one, whether or not something is bought.
    DataManager::GetDataModel().happiness.AddTaskScore(HappinessTask::StoreOpened, 1);
}
}

// Whatever is subscribed here needs its counterpart in OnDestroy, or an event could reach a bar
// that is gone.
void TopbarMapController::OnCreate()
{
    DataManagerEvent::onCurrencyChange += {this, &TopbarMapController::UpdateCoinGem};
    DataManagerEvent::onHeartChange += {this, &TopbarMapController::OnHeartChange};
    DataManagerEvent::onInfinityHeartChange += {this, &TopbarMapController::OnHeartChange};
    for (const EventName event : kAnimations)
        EventDispatcher::Instance.AddListener(event, {this, &TopbarMapController::OnTopbarEvent});
    ListenToButtons();
    objFree->Active(Config().ShowFreeGem == 1);
    obj1StBonus->Active(HasFirstPurchaseBonus());
}

void TopbarMapController::OnDestroy()
{
    DataManagerEvent::onCurrencyChange -= {this, &TopbarMapController::UpdateCoinGem};
    DataManagerEvent::onHeartChange -= {this, &TopbarMapController::OnHeartChange};
    DataManagerEvent::onInfinityHeartChange -= {this, &TopbarMapController::OnHeartChange};
    for (const EventName event : kAnimations)
        EventDispatcher::Instance.RemoveListener(event, {this, &TopbarMapController::OnTopbarEvent});
}

void TopbarMapController::ListenToButtons()
{
    btnHeart->AddListener({this, &TopbarMapController::OnClickBtnHeart});
    btnCoin->AddListener({this, &TopbarMapController::OnClickBtnCoin});
    btnGem->AddListener({this, &TopbarMapController::OnClickBtnGem});
    btnUsd->AddListener({this, &TopbarMapController::OnClickBtnUsd});
    // A lambda, since the method is inherited from TopbarStars and a pointer to it would have that
    // class's type, unlike the others here.
    btnStars->AddListener([this] { OnClickBtnStars(); });
    btnCard->AddListener({this, &TopbarMapController::ShowInfoCard});
    btnKey->AddListener({this, &TopbarMapController::ShowInfoKey});
}

// Moves the coin, gem and heart icons whenever the bar is switched on, even if no amount has
// changed.
void TopbarMapController::OnEnable()
{
    PlayTopbarAnim(true, true, true);
    const auto everySecond = [this]
    {
        UpdateHeartTime();
        CheckOffers();
    };
    MonoExtensions::EverySecond(this, everySecond);
}

void TopbarMapController::OnSetDataUI()
{
    SetIcon(imgHeart, REWARD_TYPE::HEART);
    SetIcon(imgCoin, REWARD_TYPE::COIN);
    SetIcon(imgGem, REWARD_TYPE::GEM);
    SetIcon(imgUsd, REWARD_TYPE::DOLA);
    SetIcon(imgKey, REWARD_TYPE::KEY);
    UpdateFullTopbar();
}

void TopbarMapController::UpdateFullTopbar()
{
    UpdateCoinGem();
    UpdateUsd();
    // With false the stars are only drawn, so a plain refresh hands out no reward.
    UpdateStars(false);
    UpdateKey();
    UpdateCard();
    UpdateHeartTime();
    objbox->Active(false);
}

// --- layouts

void TopbarMapController::ShowTopbarDefault(bool flag)
{
    // The map's layout has all groups but cash. With flag false it looks alike, but its buttons do
    // not react and the key count is not renewed.
    isShowTopbarCustom = false;
    objFree->Active(Config().ShowFreeGem == 1);
    if ((HasFirstPurchaseBonus() && !showShop) || StoreFreeGemItem::GetTimeCountDown() < 1)
        obj1StBonus->Active(true);
    Object()->Scale(1);
    ControlWeatherDecor(true);

    // Has to be set before ShowGroups, which passes it on to the row through Space.
    wideSpacing = 80;
    groupKeyCard->Offset({-280, groupKeyCard->Offset().y});
    transformHeart->LocalPosition({39, 0});
    ShowGroups({.heart = true, .coin = true, .gem = true, .stars = true, .key = true, .card = true});
    ShowPlus(true);
    OnSetLayerTopbar(0);
    if (flag)
        UpdateKey();
    keepsButton = !flag;
    UpdateStateBtnAddHeart(CanShowAddHeartButton());
    for (const auto& button : {btnCoin, btnGem, btnUsd, btnCard, btnKey})
        button->Interactable(flag);
    // Without the bubble's template the stars must not be tapped, because OnClickBtnStars uses
    // what it creates without a check.
    btnStars->Interactable(flag && HasBubble());
    // The flag can only take the heart button away: if the button was off before this line, it
    // stays off.
    btnHeart->Interactable(flag && btnHeart->Interactable());
    SetPosTopBar();
}

void TopbarMapController::ShowTopbarCustom(bool showCoin, bool showGem, bool showHeart, bool showUsd, bool showCard,
                                           bool blockClick)
{
    isShowTopbarCustom = true;
    objFree->Active(false);
    obj1StBonus->Active(false);
    Object()->Scale(1);
    ControlWeatherDecor(true);

    // A blocked bar also loses its plus signs below, and its groups stand at half the distance.
    wideSpacing = blockClick ? 40 : 80;
    groupKeyCard->Offset({-60, groupKeyCard->Offset().y});
    transformHeart->LocalPosition({39, 0});
    // Stars and keys are not named here and so stay hidden, whatever the popup asks for.
    ShowGroups({.heart = showHeart, .coin = showCoin, .gem = showGem, .usd = showUsd, .card = showCard});
    ShowPlus(!blockClick);
    keepsButton = true;
    UpdateStateBtnAddHeart(false);
    for (const auto& button : {btnHeart, btnCoin, btnGem})
        button->Interactable(!blockClick);
    btnCard->Interactable(false); // it tells something on the map only
    Raise();
    SetPosTopBar();
}

// Shows the keys alone. Unlike ShowTopbarCustom it leaves isShowTopbarCustom, the badges and the
// buttons as the last layout set them.
void TopbarMapController::showTopbarKey()
{
    Object()->Scale(1);
    ControlWeatherDecor(true);
    groupKeyCard->Offset({-60, groupKeyCard->Offset().y});
    ShowGroups({.key = true});
    Raise();
}

// Sets all seven groups at each call, and one that the caller does not name is false: {.key =
// true} hides the other six.
void TopbarMapController::ShowGroups(Groups shown)
{
    groupHeart->Active(shown.heart);
    groupCoin->Active(shown.coin);
    groupGem->Active(shown.gem);
    groupUsd->Active(shown.usd);
    groupStars->Active(shown.stars);
    groupKey->Active(shown.key);
    groupCard->Active(shown.card);
    Space();
    // Space marks the row only if the distance has changed, but here the groups standing in it may
    // have.
    hlgLeft->MarkChanged();
}

// OnAnimate calls this too, so the row follows if the answer of IsScreenIpad or wideSpacing
// changes. The exchange stores the new distance and compares it with the old one, which spares the
// row a new layout when nothing differs.
void TopbarMapController::Space()
{
    const float wanted = GameUtils::IsScreenIpad() ? 50 : wideSpacing;
    if (std::exchange(hlgLeft->spacing, wanted) != wanted)
        hlgLeft->MarkChanged();
}

void TopbarMapController::ShowPlus(bool shown)
{
    imgPlusCoin->Object()->Active(shown);
    imgPlusGem->Object()->Active(shown);
}

void TopbarMapController::Raise()
{
    // ShowTopbarDefault brings the bar down again, to order 0.
    OnSetLayerTopbar(UIController::IncreasePopupOrder(5));
}

// Reads which groups are active, so it has to come after ShowGroups. Cash and cards do not count
// here: gems with cash during a level move in by 178, while gems with coins start at 0.
void TopbarMapController::SetPosTopBar()
{
    constexpr float kToLevelsGems = 178;
    const bool alone = groupGem->Active() && !groupCoin->Active() && !groupHeart->Active();
    hlgLeft->padding = {alone && UIGameplay::Instance ? kToLevelsGems : 0, 0};
    hlgLeft->MarkChanged();
}

// True is only a wish: outside the map the decoration is hidden all the same, so the layouts can
// pass it without asking where they are.
void TopbarMapController::ControlWeatherDecor(bool isCheck) const
{
    if (weatherDecor)
        weatherDecor->Active(isCheck && GameSetting::STATE_GAME == StateGame::MAP);
}

// --- values

void TopbarMapController::UpdateCoinGem()
{
    UpdateCoin();
    UpdateGem();
}

void TopbarMapController::UpdateCoin()
{
    // A currentWorldmapID of -1 shows the coins of map 1. The icon moves only if the number
    // differs, so repeated refreshes stay quiet.
    if (CountTo(txtCoin, countCoin, DataManager::GetWorldmapCoin(GetCurrentWorldmapId())))
        PlayTopbarAnim(true, false, false);
}

void TopbarMapController::UpdateGem()
{
    if (CountTo(txtGem, countGem, DataManager::m_DataCurrency().CurrentGem()))
        PlayTopbarAnim(false, true, false);
}

void TopbarMapController::UpdateUsd()
{
    txtUsd->Text(std::to_string(DataManager::m_DataCurrency().CurrentUSD()));
}

void TopbarMapController::UpdateCard()
{
    txtCard->Text(std::to_string(Worldmap().TotalCard()));
}

void TopbarMapController::UpdateKey()
{
    const std::vector<int>& goals = GameConfigManager::Instance->tableConfigBoxReward.KeyGameWin.Goal;
    // With an empty list, size() - 1 below would wrap around to a huge index.
    if (goals.empty())
        return;
    // A negative total becomes 0 before the cast, which would otherwise turn it into a huge number
    // and pick the last goal.
    const auto box = static_cast<std::size_t>(std::max(DataManager::m_DataCurrency().TotalBoxKey(), 0));
    // Past the end of the list the last goal stays in force. With goals 5, 10 and 15 and a total
    // of 4 the index is 2, so 8 keys read as 8/15.
    const int keys = Worldmap().TotalKeys(), goal = goals[std::min(box, goals.size() - 1)];
    txtKey->Text(std::to_string(keys) + "/" + std::to_string(goal));
    // A goal of 0 is taken as 1, so that nothing is divided by zero.
    progressBarKey->Value(static_cast<float>(keys) / static_cast<float>(std::max(goal, 1)));
}

// Plays the sounds itself but leaves the movement to whoever listens, here OnTopbarEvent. Hearts
// have no sound.
void TopbarMapController::PlayTopbarAnim(bool isCoin, bool isGem, bool isHeart) const
{
    if (isCoin)
    {
        AudioManager::PlaySoundCoinCounting();
        EventDispatcher::Instance.Dispatch(EventName::AnimCoinTopbar);
    }
    if (isGem)
    {
        AudioManager::PlaySoundGemCounting();
        EventDispatcher::Instance.Dispatch(EventName::AnimGemTopbar);
    }
    if (isHeart)
        EventDispatcher::Instance.Dispatch(EventName::AnimHeartTopbar);
}

void TopbarMapController::OnTopbarEvent(EventName event, const EventData&)
{
    // What is neither coin, gem nor heart moves the stars; in kAnimations that is AnimSmileTopbar.
    const auto& player = event == EventName::AnimCoinTopbar    ? animCoin
                         : event == EventName::AnimGemTopbar   ? animGem
                         : event == EventName::AnimHeartTopbar ? animHeart
                                                               : animStars;
    player->Play();
}

void TopbarMapController::OnHeartChange()
{
    UpdateHeartTime();
    PlayTopbarAnim(false, false, true);
}

// --- buttons

void TopbarMapController::OnClickBtnHeart()
{
    // Asked again at the tap, as the answer may have changed since the layout was set.
    if (!CanShowAddHeartButton())
        return;
    AudioManager::PlaySoundClickBtn();
    UIController::InitUILostHeart();
}

void TopbarMapController::OnClickBtnCoin()
{
    OpenStore("Click_ShopCoin", &StoreController::OpenStoreCoins, true);
}

void TopbarMapController::OnClickBtnGem()
{
    OpenStore("Click_ShopGem", &StoreController::OpenStoreGems, false);
}

// Cash leads to no store tab; a tap explains it in a bubble beside the button.
void TopbarMapController::OnClickBtnUsd()
{
    AudioManager::PlaySoundClickBtn();
    UIController::ShowBubbleReward({.direction = BR_DIRECTION_TYPE::TOP,
                                    .parent = groupUsd,
                                    .posSpawn = btnUsd->Object()->Position() - Vec2{0, 0.3f},
                                    .text = I18nExtension::GetTextI18n("Fashion/Topbar_CusCash"),
                                    .opener = btnUsd});
}

void TopbarMapController::ShowInfoCard()
{
    AudioManager::PlaySoundClickBtn();
    // Cards and keys share one panel, so at most one of the two flags may be set. A second call in
    // a row turns its own flag back and hides the panel.
    isShowInfoKey = false;
    isShowInfoCard = !isShowInfoCard;
    ShowInfoKeyCard(kInfoCards, isShowInfoCard);
}

void TopbarMapController::ShowInfoKey()
{
    AudioManager::PlaySoundClickBtn();
    isShowInfoCard = false;
    isShowInfoKey = !isShowInfoKey;
    ShowInfoKeyCard(kInfoKeys, isShowInfoKey);
}

void TopbarMapController::ShowInfoKeyCard(int id, bool showInfo)
{
    if (isShowTopbarCustom)
        return;
    const auto panel = animInfoKeyCard->Object();
    panel->Active(showInfo);
    if (!showInfo)
        return;
    txtInfoKeyCard->Term(id == kInfoKeys ? "Key_topbar" : "Card_topbar");
    // Only x follows the group that was tapped; the panel keeps its height.
    panel->Position({(id == kInfoKeys ? groupKey : groupCard)->Position().x, panel->Position().y});
    animInfoKeyCard->Play("InfoKeyCard");
    isShowInfo = true;
}

void TopbarMapController::HideInfoKeyCard()
{
    constexpr float kSameTouch = 0.2f; // seconds, or it would open again what it closes
    // The button's state is also the guard: while it is off, further touches pass by here and
    // start no second timer.
    if (InfoStar::Instance && btnStars->Interactable())
    {
        InfoStar::Instance->Close();
        btnStars->Interactable(false);
        MonoExtensions::InvokeSafe(
            Ref<Component>(this), [this] { btnStars->Interactable(true); }, kSameTouch);
    }
    // Clears the flag in the same step, so later touches end here without a click sound until a
    // panel is opened again.
    if (!std::exchange(isShowInfo, false))
        return;
    AudioManager::PlaySoundClickBtn();
    animInfoKeyCard->Object()->Active(false);
    // Without this the next tap would turn a flag off instead of opening the panel.
    isShowInfoCard = isShowInfoKey = false;
    btnKey->Interactable(false);
    btnCard->Interactable(false);
    const auto enable = [this]
    {
        btnKey->Interactable(true);
        btnCard->Interactable(true);
    };
    MonoExtensions::InvokeSafe(Ref<Component>(this), enable, kSameTouch);
}

// --- the store's badge

bool TopbarMapController::HasFirstPurchaseBonus()
{
    return DataManager::m_DataCurrency().TotalBuyIAP() == 0 && Config().ControlFirstPurchase == 1;
}

void TopbarMapController::CheckOffers()
{
    const int seconds = StoreFreeGemItem::GetTimeCountDown();
    // ShowTopbarCustom hides the badge, and without the check of isShowTopbarCustom the next
    // second would bring it back above the popup.
    if (!isShowTopbarCustom && ((HasFirstPurchaseBonus() && !showShop) || seconds < 1))
        obj1StBonus->Active(true);
    // One second left is still shown as a time; from 0 down it reads as free.
    if (seconds < 1)
        txtFree->Term("Free");
    else
        txtFree->Text(GameUtils::GetTimeStringUIMap(seconds));
}
