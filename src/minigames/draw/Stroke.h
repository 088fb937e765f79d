#pragma once

#include <set>
#include <utility>

// One stroke through a figure: it goes from dot to dot along the figure's lines, and never along one twice.
class Stroke
{
public:
    using Line = std::pair<int, int>; // the smaller dot first

    static Line Between(int a, int b) { return a < b ? Line{a, b} : Line{b, a}; }

    void AddLine(int a, int b) { lines.insert(Between(a, b)); }

    void Begin(int dot);
    bool Enter(int dot); // whether that drew a line
    void End() { Begin(0); }

    int Start() const { return start; } // the dot that the next line begins at; 0 is none
    bool IsComplete() const { return !lines.empty() && drawn.size() == lines.size(); }
    std::size_t Drawn() const { return drawn.size(); }

private:
    std::set<Line> lines, drawn;
    int start = 0;
};
