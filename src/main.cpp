#include "core/Log.h"

int main()
{
    Log::Info("Sunny Ward");
    return 0;
}
