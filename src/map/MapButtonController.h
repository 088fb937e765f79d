#pragma once

#include "core/Single.h"
#include "core/Tween.h"
#include "foundation/EventDispatcher.h"
#include "map/LevelEntry.h"
#include "map/MapButtonColumn.h"
#include "map/MapFeatures.h"
#include "map/MapHints.h"
#include "scene/ClipPlayer.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// The map's buttons: the way into the next level and to every feature. They make room while a popup is open.
class MapButtonController final : public Single<MapButtonController>,
                                  public LevelEntry,
                                  public MapFeatures,
                                  public MapHints
{
public:
    static inline int mailCount = 0; // unread mails, as the server last said

    Ref<Button> btnPlay, btnMapNavigation, btnFashion, btnSetting, btnSocial, btnUpgrade, btnMiniGame;
    Ref<Button> btnDevice;                        // the collection: achievements, patients and decoration
    Ref<Button> btnMail;                          // there while letters wait
    Ref<MapButtonColumn> columnRight, columnLeft; // offers; events
    Ref<Label> txtLevel;                          // the number on Play
    Ref<Image> imgAvatar, imgFrame, imgIconPlay;
    SpriteName sprIconMini;
    Ref<GameObject> imgNoticeDevice, imgNoticeSocial, objMessage;

    // What slides out to each side.
    std::vector<Ref<GameObject>> groupLeftButtons, groupRightButtons;
    std::vector<Vec2> posGoupLeftButtons, posGroupRightButtons; // where they are at home

    bool isClickSmile = false; // a star flies: the back key waits
    bool isShowDecor = false;  // Play shows no number
    bool isShowing = false;    // the buttons are at home, or on their way there

    // Brings the buttons of that name in line with their feature, which calls it when something has changed.
    // Harmless where there is no map.
    static void CheckButton(const std::string& name);
    static Ref<MapButtonBase> FindButton(const std::string& name); // empty while it isn't shown

    void OnCreate() override;
    void OnEnable() override;
    void OnDisable() override;
    void OnDestroy() override;
    void OnFrame() override { CountHints(); }

    void OnShow() { Object()->Active(true); }
    void OnHide() { Object()->Active(false); }

    void SetTextLevel(const std::string& text); // without one, the triangle stands in the middle
    void SetUILevelDecor(bool isDecor);
    void SetDataMiniGame();
    void SetUISkipMiniGame();
    void SetPlayerAvatar();
    void CheckShowNoticeDevice();
    static void CheckMail(); // asks the server whether there are letters

private:
    void ListenToButtons();
    void LoadHospital();
    void CheckColumns();
    MapButtonColumn& Column(const MapButtonRule& rule);
    void AskForEvents();
    void CheckButtons();

    void OnNavigation(EventName event, const EventData& data);
    void OnHand(EventName event, const EventData& data);
    void CheckShowBtnFashion();
    void CheckMessages();
    void ShowButtons();
    void HideButtons();
    void StopSlides();
    void Slide(const std::vector<Ref<GameObject>>& group, const std::vector<Vec2>& home, float aside, Ease curve);

    std::vector<Tween> slides; // those on their way
};
FIELDS(MapButtonController, columnRight, columnLeft, btnPlay, btnMapNavigation, btnFashion, btnSetting, btnSocial,
       btnUpgrade, btnMiniGame, btnDevice, btnMail, txtLevel, imgAvatar, imgFrame, imgIconPlay, sprIconMini,
       imgNoticeDevice, imgNoticeSocial, objMessage, groupLeftButtons, groupRightButtons, objArrow, objArrowDecor)
