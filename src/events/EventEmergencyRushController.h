#pragma once

#include "core/Single.h"
#include "events/BoardPerson.h"
#include "events/PinnedRow.h"
#include "events/RushPlace.h"
#include "popups/PopWindowsBase.h"
#include "scene/ClipPlayer.h"

enum class WARNING_TYPE;

// One of the rush's two lists, with its tab.
struct RushList
{
    Ref<Button> tab;
    Ref<GameObject> root;
    Ref<ListView> list;
    Ref<PinnedRow> pinned;
};
FIELDS(RushList, tab, root, list, pinned)

// The Emergency Rush: the way into a run, where the player stands, both lists, and in the end the rewards.
class EventEmergencyRushController final : public Single<EventEmergencyRushController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIEmergencyRush;

    Ref<GameObject> _objHome, _objLeaderBoard, _objLock, loadHome, blu;
    Ref<Image> imgAvatar, imgFrame, imgHos;
    Ref<Label> txtName, txtHos, txtTimeCountdown, txtPlay;
    Ref<Button> btnPlay, btnPlayLocked, btnInfo, btnShowLeaderBoard, btnCloseLeaderBoard;
    Ref<RushPlace> best, total;
    std::vector<RushList> lists; // the best run, all runs
    SpriteName tabSelect, tabDeselect, sprPlay, sprPlayGrey;
    std::vector<SpriteName> _sprHos; // by hospital
    Ref<ClipPlayer> aniGiftBox;
    Ref<Image> boxClosed, boxOpen;
    std::vector<SpriteName> sprClosed, sprOpen; // boxes by group of positions

    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;
    void OnClickBtnOutside() override {}
    bool OnBackKey() override { return isClaiming; }

    void ShowHome();
    void ShowLeaderBoard(RushBoard board);

private:
    void ShowPlayer();
    void ShowPlay();
    void ShowTime();
    void FetchBoards();
    void OnFetched(std::optional<WARNING_TYPE> problem);
    void FillList(RushBoard board);

    Routine ClaimAll();
    void OpenBox(RushBoard board);
    void SetClosable(bool closable);
    void OnClickBtnPlay();
    static void OnClickLock();

    RoutineHandle countdown;
    bool isClaiming = false;
};
FIELDS(EventEmergencyRushController, _objHome, _objLeaderBoard, _objLock, loadHome, blu, imgAvatar, imgFrame, imgHos,
       txtName, txtHos, txtTimeCountdown, txtPlay, btnPlay, btnPlayLocked, btnInfo, btnShowLeaderBoard,
       btnCloseLeaderBoard, best, total, lists, tabSelect, tabDeselect, sprPlay, sprPlayGrey, _sprHos, aniGiftBox,
       boxClosed, boxOpen, sprClosed, sprOpen)
