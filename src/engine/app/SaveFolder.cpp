#include "app/SaveFolder.h"

#include "storage/Files.h"

std::filesystem::path SaveFolder::Find(const Game& game)
{
    const auto folder = Files::UserFolder(game.name);
    if (game.formerName.empty() || std::filesystem::exists(folder / kStore))
        return folder;
    const auto former = Files::UserFolder(game.formerName);
    if (!std::filesystem::exists(former / kStore))
        return folder;
    std::error_code error;
    std::filesystem::rename(former, folder, error);
    return error ? former : folder;
}
