#include "social/RegisterSocial.h"

void RegisterSocial()
{
    RegisterSocialTables();
}
