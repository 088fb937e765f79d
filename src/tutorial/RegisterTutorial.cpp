#include "tutorial/RegisterTutorial.h"

void RegisterTutorial()
{
    RegisterTutorialTables();
}
