/*
 * Makes the staff code known to the rest of the program. The tables come first, then the doctor
 * choice fills its three steps in the map's chain, and last the component classes are added under
 * their names.
 */
#include "staff/RegisterStaff.h"

#include "hospital/NurseFashions.h"
#include "map/MapChain.h"
#include "staff/DoctorChoice.h"
#include "staff/DoctorController.h"
#include "staff/DoctorMovement.h"
#include "staff/LayerHos.h"
#include "staff/NurseController.h"
#include "staff/NurseMovement.h"
#include "staff/NursePointHos.h"
#include "staff/NurseRemoveClick.h"
#include "staff/NurseSetLayer.h"
#include "staff/NurseShowClick.h"
#include "staff/NurseSuggest.h"
#include "staff/UIChooseDoctor.h"

void RegisterStaff()
{
    RegisterStaffTables();
    // These are passed without an object, so a step can't rely on a DoctorChoice that exists.
    MapChain::Fill(MapStep::CheckShowChooseDoctor, DoctorChoice::CheckShowChooseDoctor);
    MapChain::Fill(MapStep::CheckShowChooseDoctor1Hos4, DoctorChoice::CheckShowChooseDoctor1Hos4);
    MapChain::Fill(MapStep::CheckShowChooseDoctor2Hos4, DoctorChoice::CheckShowChooseDoctor2Hos4);
    // The compiler doesn't tie the text to the class, so whoever renames a class has to look at
    // its text as well.
    ComponentTypes::Add<DoctorController>("DoctorController");
    ComponentTypes::Add<DoctorMovement>("DoctorMovement");
    ComponentTypes::Add<LayerHos>("LayerHos");
    ComponentTypes::Add<NurseController>("NurseController");
    ComponentTypes::Add<NurseMovement>("NurseMovement");
    ComponentTypes::Add<NursePointHos>("NursePointHos");
    ComponentTypes::Add<NurseRemoveClick>("NurseRemoveClick");
    ComponentTypes::Add<NurseSetLayer>("NurseSetLayer");
    ComponentTypes::Add<NurseShowClick>("NurseShowClick");
    ComponentTypes::Add<NurseSuggest>("NurseSuggest");
    ComponentTypes::Add<UIChooseDoctor>("UIChooseDoctor");
}
