#include "app/StartFailure.h"

#include <SDL.h>
#include <system_error>

void StartFailure::Show(const Game& game, const std::exception& error)
{
    SDL_ShowSimpleMessageBox(SDL_MESSAGEBOX_ERROR, game.name.c_str(), Explain(game, error).c_str(), nullptr);
}

std::string StartFailure::Explain(const Game& game, const std::exception& error)
{
    const auto* const known = dynamic_cast<const std::system_error*>(&error);
    const std::error_code code = known ? known->code() : std::error_code();
    if (code == std::errc::device_or_resource_busy)
        return game.name + " is already running.";
    if (code == std::errc::no_space_on_device)
        return "The disk is full, so " + game.name + " couldn't save what you do. Make some room and start it again.";
    if (code == std::errc::permission_denied || code == std::errc::read_only_file_system)
        return game.name + " may not write into the folder of its saved games.\n\n" + error.what();
    return game.name + " can't be opened.\n\n" + error.what();
}
