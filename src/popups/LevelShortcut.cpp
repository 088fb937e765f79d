/*
 * Keeps at most one shortcut for each place in a fixed table: adding to a taken place replaces the
 * entry, and an empty place gives nullptr.
 */
#include "popups/LevelShortcut.h"

#include <array>
#include <optional>

namespace
{
std::array<std::optional<LevelShortcut>, static_cast<std::size_t>(LevelShortcut::Place::Count)> added;
}

void LevelShortcut::Add(const LevelShortcut& shortcut)
{
    added.at(static_cast<std::size_t>(shortcut.place)) = shortcut;
}

const LevelShortcut* LevelShortcut::Find(Place place)
{
    const auto& found = added.at(static_cast<std::size_t>(place));
    return found ? &*found : nullptr;
}
