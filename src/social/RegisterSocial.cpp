#include "social/RegisterSocial.h"

#include "popups/BackKey.h"
#include "social/LoadSocial.h"
namespace
{
bool IsAsking()
{
    return static_cast<bool>(LoadSocial::Instance);
}
}

void RegisterSocial()
{
    RegisterSocialTables();
    BackKey::Add(IsAsking);
}
