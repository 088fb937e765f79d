#pragma once

#include <functional>
#include <string>

class Newcomer;
class TestGame;

// Somebody's days with the game, each a new start of it: a picture of whatever comes up between the levels, and a line
// that says what led to it.
class Diary
{
public:
    std::string name; // begins the names of all files
    std::function<void(const std::string& file)> shoot;

    void Write(int day); // from the save of the day before

private:
    std::string SaveOf(int day) const { return name + "-save" + std::to_string(day); }
    void Watch(const TestGame& game, int day);
};
