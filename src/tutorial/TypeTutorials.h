#pragma once

// The holes that a step cuts into the darkness.
enum class TypeTutorials
{
    None,
    Circle,
    Square,
    TwoCircle,
    TwoSquare
};
