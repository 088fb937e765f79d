#include "gameplay/CharacterPools.h"

void CharacterPools::SetDataNewPatient() {}

int CharacterPools::Draw(std::vector<int>&)
{
    return {};
}
