#pragma once

#include "core/Single.h"
#include "foundation/GameRewardItem.h"
#include "popups/PopWindowsBase.h"
#include "retention/BookTab.h"

// The collection book: achievements, decoration and patients.
class AchievementController final : public Single<AchievementController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIAchievement;
    static constexpr int kAchievements = 0, kConstruction = 1, kPatients = 2;

    std::vector<Ref<Button>> btnTabs;
    std::vector<Ref<GameObject>> objTabs;      // the pages
    std::vector<Ref<GameObject>> iconNotiTabs; // the badges
    SpriteName sprTabSelect, sprTabDeselect;

    void OnEnable() override;
    void OnDisable() override;
    void OnFirstFrame() override;
    void OnDestroy() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    void OnClickBtnClose() override;
    void OnClickBtnOutside() override;

    void SelectTab(int tabID);
    void CheckShowNoti();
    // What was claimed flies to the top bar from these places, one for each. Until it has landed the book stays open.
    void FlyRewards(const std::vector<GameRewardItem>& rewards, const std::vector<Vec2>& places);

    // About decoration that the player's level allows and that isn't built.
    static bool CheckShowNotiDeco(); // there is some
    static bool CheckShowTabsDeco(); // he has the cards for it
    static bool CanAutoShowDeco();   // the same, once the hospital is played through

private:
    Ref<BookTab> Page(int tabID) const { return objTabs.at(static_cast<std::size_t>(tabID))->Get<BookTab>(); }
    int DefaultTab() const;
    void HasLanded();

    int openingTabID = -1, countClaim = 0;
};
FIELDS(AchievementController, btnTabs, objTabs, iconNotiTabs, sprTabSelect, sprTabDeselect)
