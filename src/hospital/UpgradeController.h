#pragma once

#include "core/Single.h"
#include "foundation/EventDispatcher.h"
#include "hospital/UpgradeItemBase.h"
#include "popups/PopWindowsBase.h"
#include "ui/ScrollView.h"

class UiUpgradeGrBtn;
class UpgradeButtonAds;

// The screen before a level on which the hospital gets better. It recommends what helps most.
class UpgradeController final : public Single<UpgradeController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIUpgrade;

    // In the order of UpgradeGroup
    std::vector<TemplateName> cards;
    std::vector<Ref<GameObject>> groups; // each with a child for either size of cards, but for the first two

    Ref<ScrollView> scrollRect;
    Ref<UiUpgradeGrBtn> tabs;
    Ref<Label> txt_NumDifficulty, txtShowLevel;
    Ref<Image> bg_num, _WarningDifficulty;
    SpriteName Ui_upgrade_bg_number_difficulty1, Ui_upgrade_bg_number_difficulty2; // all is well; a warning
    Ref<Button> btnBackMap, btnPlay, btnInfoDifficulty;
    std::vector<Ref<UpgradeButtonAds>> upgradeButtonAds;
    Ref<GameObject> objHand; // the cards show copies of it

    bool showHand = false; // it points at Play

    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void OnFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    bool OnBackKey() override;

    void OnClickBtnPlay();
    void OnClickBtnBackMap();
    void OnClickBtnTab(int idButton);

    void CheckShowRecommend();
    void SetDifficulty(bool ischeck); // with an effect when all is well
    void SetUiButtonAds();

    // The cards of a group, in the order of the table.
    std::vector<Ref<UpgradeItemBase>> Items(UpgradeGroup group) const;

private:
    void InitUpgradeItems();
    Ref<GameObject> PlaceFor(const Upgrade& upgrade) const;
    Ref<UpgradeItemBase> CardOf(const Upgrade& upgrade) const;
    void OnFocus(EventName, const EventData& data);

    std::vector<Ref<UpgradeItemBase>> items;
    Ref<UpgradeItemBase> best, good; // as they are marked
    bool isScroll = false;           // the list has shown the best choice
    float time = 0, timmCountDownHand = 1;
    Tween nod;
};
FIELDS(UpgradeController, cards, groups, scrollRect, tabs, txt_NumDifficulty, txtShowLevel, bg_num, _WarningDifficulty,
       Ui_upgrade_bg_number_difficulty1, Ui_upgrade_bg_number_difficulty2, btnBackMap, btnPlay, btnInfoDifficulty,
       upgradeButtonAds, objHand)
