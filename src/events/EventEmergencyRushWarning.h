#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Tells that the Emergency Rush, or the hospital of this one, isn't open to the player yet.
class EventEmergencyRushWarning final : public Single<EventEmergencyRushWarning, PopWindowsBase>
{
public:
    enum class Kind
    {
        EventLocked,
        HospitalLocked
    };

    Ref<Button> btnOK;
    Ref<Image> iconEmergencyRush;
    std::vector<SpriteName> SprEventEmergencyRush; // by hospital
    Ref<Label> txtEventEmergencyRush, txtHos, txtLock;
    Ref<GameObject> objType1, objType2; // the two kinds

    static void Open(Kind kind);

    void InitButtonEvents() override;

private:
    void ShowKind(Kind kind);
};
FIELDS(EventEmergencyRushWarning, btnOK, iconEmergencyRush, SprEventEmergencyRush, txtEventEmergencyRush, txtHos,
       txtLock, objType1, objType2)

// Explains the Emergency Rush; its template says it all.
class EventEmergencyRushInfoController final : public Single<EventEmergencyRushInfoController, PopWindowsBase>
{
public:
    static constexpr NamePopups Namepopup = NamePopups::UIEventRacingInfo;
};
FIELDS(EventEmergencyRushInfoController)
