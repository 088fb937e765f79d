/*
 * Makes the testers' rules known as a table type and the panel and its two popups as components,
 * each under the name that content uses for it.
 */
#include "testers/RegisterTesters.h"

#include "foundation/CheatQA.h"
#include "foundation/TableTypes.h"
#include "testers/ComfirmCheat.h"
#include "testers/TesterRules.h"
#include "testers/UIUnlockLevel.h"

void RegisterTesters()
{
    TableTypes::Add<TesterRules>(TesterRules::TABLE_NAME);
    ComponentTypes::Add<CheatQA>("CheatQA");
    ComponentTypes::Add<ComfirmCheat>("ComfirmCheat");
    ComponentTypes::Add<UIUnlockLevel>("UIUnlockLevel");
}
