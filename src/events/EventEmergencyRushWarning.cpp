/*
 * Fills one notice popup that serves two cases. Open has UIController bring the popup up and
 * passes the wanted kind on to ShowKind once the popup exists. ShowKind writes the texts of both
 * cases and lets the kind decide which of the two objects is visible.
 */
#include "events/EventEmergencyRushWarning.h"

#include "events/EventEmergencyRushManager.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "foundation/I18nManager.h"
#include "foundation/TableGameConfig.h"
#include "popups/UIController.h"

void EventEmergencyRushWarning::Open(Kind kind)
{
    UIController::InitUIEventEmergencyRushWarning([kind](Ref<EventEmergencyRushWarning> popup)
                                                  { popup->ShowKind(kind); });
}

void EventEmergencyRushWarning::InitButtonEvents()
{
    PopWindowsBase::InitButtonEvents();
    On(btnOK,
       [this]
       {
           AudioManager::PlaySoundClickBtn();
           OnHide(true);
       });
}

void EventEmergencyRushWarning::ShowKind(Kind kind)
{
    const int level = GameConfigManager::Instance->tableGameConfig.LevelShowEventEmergencyRush;
    const int hospital = EventEmergencyRushManager::IDEvent();
    objType1->Active(kind == Kind::EventLocked);
    objType2->Active(kind == Kind::HospitalLocked);
    // The text names the level before the unlocking one: with LevelShowEventEmergencyRush at 12 it
    // says 11.
    txtEventEmergencyRush->Term(
        "EmergencyRush/Popupnotice_content",
        {{"0", std::to_string(level - 1)}, {"1", I18nManager::GetTextI18n("MapNavigation/Hospital_name1")}});
    txtHos->Term("MapNavigation/Hospital_name" + std::to_string(hospital));
    txtLock->Term("EmergencyRush/Hos_locked", {{"0", std::to_string(EventEmergencyRushManager::LevelOfHospital())}});
    // Hospitals count from 1 and sprites from 0, so hospital 3 takes sprite 2. Out of range, the
    // icon keeps its picture.
    if (hospital >= 1 && hospital <= static_cast<int>(SprEventEmergencyRush.size()))
        iconEmergencyRush->Sprite(SprEventEmergencyRush[static_cast<std::size_t>(hospital - 1)]);
}
