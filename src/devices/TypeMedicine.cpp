#include "devices/TypeMedicine.h"

void TypeMedicine::UsingBoostSuperMachine() {}

void TypeMedicine::LoadInfo() {}

void TypeMedicine::LoadLevelUp() {}

void TypeMedicine::AddGroup() {}

void TypeMedicine::OnFrame() {}

void TypeMedicine::StartMedicine() {}

void TypeMedicine::SetItem() {}

void TypeMedicine::SetAni() {}
