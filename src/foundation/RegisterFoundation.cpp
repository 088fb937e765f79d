/*
 * Registers the tables, then the component types under text names. The text doesn't follow when a
 * class is renamed, and templates that use the name need it to stay as it is.
 */
#include "foundation/RegisterFoundation.h"

#include "foundation/AudioManager.h"
#include "foundation/EventDataBinder.h"
#include "foundation/EventListener.h"
#include "foundation/GameConfigManager.h"
#include "foundation/StateGameControl.h"
#include "foundation/TextStyle.h"

void RegisterFoundation()
{
    RegisterFoundationTables();
    ComponentTypes::Add<AudioManager>("AudioManager");
    ComponentTypes::Add<EventDataBinder>("EventDataBinder");
    ComponentTypes::Add<EventListener>("EventListener");
    ComponentTypes::Add<GameConfigManager>("GameConfigManager");
    ComponentTypes::Add<StateGameControl>("StateGameControl");
    ComponentTypes::Add<TextStyle>("TextStyle");
}
