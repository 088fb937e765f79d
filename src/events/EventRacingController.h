/*
 * Declares the popup that shows the race before, during and after its run. UpdateUI enters one of
 * the private Show methods, and these drive the shared countdown and request the leaderboard that
 * OnBoard receives.
 */
#pragma once

#include "core/Single.h"
#include "events/EventRacingItemController.h"
#include "events/PinnedRow.h"
#include "offers/EventRacingIAPController.h"
#include "popups/PopWindowsBase.h"

enum class WARNING_TYPE;

// The race: how long until it begins, then who leads, and in the end who has won.
class EventRacingController final : public Single<EventRacingController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIEventRacing;

    std::vector<Ref<Label>> txtContent; // what counts
    // The first label counts for the running and ended race, the second until the start.
    Ref<Label> txtTimeCountdown, txtTimeCountdown2, txtScore, txtResult;
    // btnPlayCommingSoon only closes the popup.
    Ref<Button> btnPlay, btnPlayCommingSoon, btnInfo;
    std::vector<Ref<Image>> imgIconEvent;
    std::vector<SpriteName> sprIconEvent; // by what the race counts
    Ref<GameObject> imgBg1, objComingSoon, objEvent, loadSocial;
    Ref<ListView> ListViewLeaderBoard;
    Ref<PinnedRow> pinned;
    Ref<EventRacingIAPController> erIAPController;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    // Empty on purpose: a tap beside the popup does nothing.
    void OnClickBtnOutside() override {}

    void ShowLeaderBoard();
    // Checks for itself whether a claim is still allowed.
    void ClaimRank();

private:
    void ShowRace();
    void ShowRunning();
    void ShowEnded();
    void ShowAnnounced();
    void OnBoard(std::optional<WARNING_TYPE> problem);
    void ShowOffer(bool shown);
    void CountDown(const Ref<Label>& label, std::string (*until)(), const std::string& over,
                   std::function<void()> reached = {});
    void OnClickBtnPlay();

    // Holds the one countdown that may run at a time.
    RoutineHandle countdown;
};
FIELDS(EventRacingController, txtContent, txtTimeCountdown, txtTimeCountdown2, txtScore, txtResult, btnPlay,
       btnPlayCommingSoon, btnInfo, imgIconEvent, sprIconEvent, imgBg1, objComingSoon, objEvent, loadSocial,
       ListViewLeaderBoard, pinned, erIAPController)
