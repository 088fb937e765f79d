/*
 * Plays a text line by line against the game's clock. A level line opens the level and sets the
 * start from which the times of the lines after it count; before the first one they count from the
 * call.
 */
#include "TapFile.h"

#include "LevelPlayer.h"
#include "core/Clocks.h"

#include <sstream>

namespace
{
void PlayLine(TestGame& game, const std::string& line, double& start)
{
    std::istringstream words(line);
    std::string first, name;
    if (!(words >> first) || first.front() == '#')
        return;
    if (!(words >> name))
        throw std::invalid_argument("there is nothing to tap");
    if (first == "level")
    {
        LevelPlayer::Open(game, std::stoi(name));
        start = Clocks::Real();
        return;
    }
    const double time = start + std::stod(first);
    // Stops at the frame nearest to the time, at most half a frame early. If the time has passed
    // already, the tap comes at once.
    while (Clocks::Real() + TestGame::kFrameLength / 2 < time)
        game.Frames();
    if (name != "wait")
        game.Tap(name);
}
}

void TapFile::Play(TestGame& game, const std::string& text)
{
    std::istringstream lines(text);
    double start = Clocks::Real();
    int number = 0;
    for (std::string line; std::getline(lines, line);)
        try
        {
            // Empty lines and comments count too, so the number in the message is that of the line
            // in the text.
            ++number;
            PlayLine(game, line, start);
        }
        catch (const std::exception& failure)
        {
            throw std::runtime_error("line " + std::to_string(number) + ", \"" + line + "\": " + failure.what());
        }
}
