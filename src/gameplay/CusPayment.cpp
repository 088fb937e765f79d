#include "gameplay/CusPayment.h"

Routine CusPayment::IEDelayShowObjCoinBed()
{
    co_return;
}

void CusPayment::IEDelayShowObjCoinMedicalRobot() {}

Routine CusPayment::IEDelayShowObjCoinCheckup(bool)
{
    co_return;
}

void CusPayment::ShowObjCoinFinishOrder() {}

void CusPayment::ShowObjCoinMedicalRobot(bool) {}

void CusPayment::ShowUICoinFinish(int, int, int) {}

void CusPayment::ShowMoodIcon() {}

int CusPayment::Doubled(int)
{
    return {};
}
