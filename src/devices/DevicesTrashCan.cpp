/*
 * Plays the can's clips: "open" once, or "close" once and then "idle".
 */
#include "devices/DevicesTrashCan.h"

void DevicesTrashCan::StartAni()
{
    animator->Play("open", {.loop = false});
}

void DevicesTrashCan::OffAni()
{
    const auto can = animator;
    can->Play("close", {.loop = false, .done = [can] { can->Play("idle"); }});
}
