#include "store/RegisterStore.h"

void RegisterStore()
{
    RegisterStoreTables();
}
