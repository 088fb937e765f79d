#pragma once

#include "core/Single.h"
#include "foundation/EventDispatcher.h"
#include "map/TopbarStars.h"
#include "popups/TopbarLives.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Canvas.h"
#include "ui/LineLayout.h"

// The bar at the top of the map with everything the player owns. Rewards fly to it. TopbarManager says what it shows.
class TopbarMapController final : public Single<TopbarMapController>, public TopbarLives, public TopbarStars
{
public:
    static inline bool showShop = false; // the store was seen: its bonus needs no badge any more

    Ref<GameObject> groupHeart, groupCoin, groupGem, groupUsd, groupStars, groupKey, groupCard, groupKeyCard;
    Ref<GameObject> transformHeart, transformCoin, transformGem, transformStars, transformCard,
        transformKey; // where rewards land
    int currentWorldmapID = -1;
    Ref<Image> imgCoin, imgGem, imgUsd, imgKey, imgPlusCoin, imgPlusGem;
    Ref<Button> btnCoin, btnGem, btnUsd, btnStars, btnCard, btnKey;
    Ref<ClipPlayer> animHeart, animCoin, animGem, animStars, animKey, animCard;
    Ref<Label> txtCoin, txtGem, txtUsd, txtKey, txtCard, txtInfoKeyCard, txtFree;
    Ref<ProgressBar> progressBarKey;
    Ref<RowLayout> hlgLeft;
    Ref<GameObject> objbox; // where all other rewards land
    Ref<ClipPlayer> animInfoKeyCard;
    Ref<GameObject> weatherDecor;         // a season's, if there is one
    Ref<GameObject> objFree, obj1StBonus; // free gems; something new in the store
    bool isShowInfoCard = false, isShowInfoKey = false, isShowInfo = false, isShowTopbarCustom = false;

    void OnCreate() override;
    void OnEnable() override;
    void OnAnimate() override { Space(); }
    void OnDestroy() override;

    void OnSetDataUI();
    void UpdateFullTopbar(); // after rewards have landed

    void ShowTopbarDefault(bool flag); // its buttons work
    void ShowTopbarCustom(bool showCoin, bool showGem, bool showHeart, bool showUsd, bool showCard, bool blockClick);
    void showTopbarStars() { ShowTopbarCustom(false, false, false, false, true, false); }
    void showTopbarKey();
    void OnSetLayerTopbar(int order) { Get<Canvas>()->Order(order); }
    void SetPosTopBar(); // gems alone stand over those that a level shows
    void ControlWeatherDecor(bool isCheck) const;

    void UpdateCoinGem();
    void UpdateCoin();
    void UpdateGem();
    void UpdateUsd();
    void UpdateCard();
    void UpdateKey();
    void PlayTopbarAnim(bool isCoin, bool isGem, bool isHeart) const;
    int GetCurrentWorldmapId() const { return currentWorldmapID == -1 ? 1 : currentWorldmapID; }

    void ShowInfoCard();
    void ShowInfoKey();
    void HideInfoKeyCard(); // at any touch

private:
    struct Groups
    {
        bool heart = false, coin = false, gem = false, usd = false, stars = false, key = false, card = false;
    };
    void ShowGroups(Groups shown);
    void ShowPlus(bool shown);
    void Space(); // as the screen's shape allows
    void ListenToButtons();
    void Raise(); // above the popup that opens

    void OnHeartChange();
    void OnTopbarEvent(EventName event, const EventData& data);

    void OnClickBtnHeart();
    void OnClickBtnCoin();
    void OnClickBtnGem();
    void OnClickBtnUsd();
    void ShowInfoKeyCard(int id, bool showInfo);

    void CheckOffers(); // each second
    static bool HasFirstPurchaseBonus();

    Tween countCoin, countGem;
    float wideSpacing = 80;
};
FIELDS(TopbarMapController, groupHeart, groupCoin, groupGem, groupUsd, groupStars, groupKey, groupCard, groupKeyCard,
       transformHeart, transformCoin, transformGem, transformStars, transformCard, transformKey, imgHeart, imgCoin,
       imgGem, imgUsd, imgKey, btnHeart, btnCoin, btnGem, btnUsd, btnStars, btnCard, btnKey, animHeart, animCoin,
       animGem, animStars, animKey, animCard, imgPlusCoin, imgPlusGem, imgPlusHeart, txtHeart, txtCoin, txtGem, txtUsd,
       txtKey, txtCard, txtInfoKeyCard, txtFree, progressBarStars, progressBarKey, imgStar, hlgLeft, objbox,
       animInfoKeyCard, weatherDecor, objFree, obj1StBonus)
