#pragma once

#include <string>

// What a window shows of the game.
struct Window
{
    int width = 1280, height = 720;

    void Open() const; // from now on it is the game's
    void Shoot(const std::string& file) const;
};

// Pictures of an attentive player's level: from a second on, so many, so many seconds apart, each also in small.
struct LevelFilm
{
    int level = 1;
    double second = 0;
    std::string name;
    int count = 1;
    double apart = 1;
    int upgrades = 0, order = 0; // what he has bought; what all patients want

    void Make() const;
};

// Somebody's first so many seconds with the game, or only what lies between his levels.
void FilmNewcomer(double seconds, const std::string& name, const Window& window, bool betweenLevels);

// Each step of a hospital's tutorials.
void FilmLessons(int hospital, const std::string& name, const Window& window);
