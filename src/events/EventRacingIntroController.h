/*
 * A popup with a text and a countdown. Its close button leads to Play, and OnJoined has the form
 * of EventRacingManager::Done, so it can take the outcome of joining.
 */
#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

enum class WARNING_TYPE;

// Invites to a race. Closing it takes part, too.
class EventRacingIntroController final : public Single<EventRacingIntroController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIEventRacingIntro;

    Ref<Image> icon;
    std::vector<SpriteName> lstIcon; // by what the race counts
    Ref<Label> txtContent, txtTimeCountdown;
    Ref<Button> btnPlay;

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    void OnClickBtnClose() override { Play(); }
    // Empty, so a tap beside the popup neither closes it nor joins.
    void OnClickBtnOutside() override {}

private:
    Routine Explain();
    void ShowTime();
    void Play();
    void OnJoined(std::optional<WARNING_TYPE> problem);

    // Belongs to the popup itself, so a new one begins with false.
    bool isLeaving = false;
};
FIELDS(EventRacingIntroController, icon, lstIcon, txtContent, txtTimeCountdown, btnPlay)
