#include "devices/DevicesTrashCan.h"

void DevicesTrashCan::StartAni() {}

void DevicesTrashCan::OffAni() {}
