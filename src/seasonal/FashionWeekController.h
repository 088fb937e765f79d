#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "popups/PopupOpener.h"
#include "seasonal/ItemFashionWeek.h"
#include "seasonal/WeekCountdown.h"
#include "ui/ScrollView.h"

// The Fashion Week: emeralds open one present after the other.
class FashionWeekController final : public Single<FashionWeekController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIFashionWeek;

    static inline bool wasOfferedEmeralds = false; // by itself, since the game was started

    Ref<WeekCountdown> time;
    Ref<GameObject> grintro, grplay, grIAPEmerald; // the first page and what takes its place
    Ref<Button> btnPlay, btnEmeralds, btnInfo;
    Ref<Label> txtPlay;

    Ref<ScrollView> scroll;
    Ref<GameObject> content;
    TemplateName level;
    Ref<WeekProgress> progress;

    Ref<Canvas> howToPlay;
    Ref<Button> btnGoOn;
    std::vector<Ref<GameObject>> steps;
    std::vector<Ref<Image>> dots;
    SpriteName sprDot, sprDotNow;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void OnClickBtnClose() override;
    bool OnBackKey() override;

private:
    void CheckNewWeek();
    void ShowPage();
    void BuildTrack();
    void ShowWaiting();
    void SetPos(int level);
    void ClickBtnPlay();
    void OpenEmeralds();
    void ShowHowToPlay();
    void GoOn();
    void ShowStep(std::size_t shown);

    void TakePresent(const Ref<ItemFashionWeek>& item);
    void OfferPacks();
    void LeaveFor(const PopupChooser& open);

    std::pair<int, int> track; // that is shown: the event, and whose presents it has
    std::vector<Ref<ItemFashionWeek>> lstItem;
    std::size_t step = 0;
};
FIELDS(FashionWeekController, time, grintro, grplay, grIAPEmerald, btnPlay, btnEmeralds, btnInfo, txtPlay, scroll,
       content, level, progress, howToPlay, btnGoOn, steps, dots, sprDot, sprDotNow)
