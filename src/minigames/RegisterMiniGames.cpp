#include "minigames/RegisterMiniGames.h"

void RegisterMiniGames()
{
    RegisterMiniGamesTables();
}
