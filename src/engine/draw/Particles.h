#pragma once

#include "draw/Drawable.h"
#include "draw/Picture.h"

#include <deque>

// A source of many small pictures that fly, turn, change and fade. Lengths are in the object's own measure; where two
// numbers stand, each particle gets one between them.
class Particles final : public Drawable
{
public:
    std::vector<SpriteName> sprites; // each particle gets one of them
    bool playing = true;             // from the moment it is switched on
    bool loop = true;
    float duration = 1; // of one round
    float rate = 0;     // particles a second
    int burst = 0;      // particles at the start of each round
    float delay = 0;
    bool follows = false;    // they move along with the object
    bool endsObject = false; // which is destroyed after the last particle

    Vec2 area;          // they appear anywhere in it
    Vec2 life{0.6f, 1}; // seconds
    Vec2 speed{1, 2};
    float direction = 90, spread = 180; // degrees; the spread goes to both sides
    Vec2 gravity;                       // units a second, each second
    Vec2 size{1, 1};                    // scale of the picture
    float endSize = 0;                  // what becomes of it
    Vec2 angle, turn;                   // degrees at the start, and a second
    Color color, endColor{1, 1, 1, 0};

    void OnEnable() override;
    void OnAnimate() override;
    void Draw(DrawList& list) override;

    void Play(); // and all below this object
    void Stop(); // those in the air fly on
    bool Playing() const { return playing; }
    bool Done() const { return !playing && alive.empty(); }

private:
    struct Particle
    {
        unsigned number; // everything about it follows from this
        double born;
        float life;
        Affine source;
    };

    void Emit(double at);
    float Deal(unsigned number, unsigned what, Vec2 between) const;
    void DrawOne(const Particle& particle, float age, DrawList& list);

    std::deque<Particle> alive;
    std::vector<const Picture*> pictures;
    std::vector<SpriteName> found;
    double begun = 0;
    double emitted = 0; // until when
    unsigned count = 0;
};
FIELDS(Particles, sprites, playing, loop, duration, rate, burst, delay, follows, endsObject, area, life, speed,
       direction, spread, gravity, size, endSize, angle, turn, color, endColor)
OPERATIONS(Particles, Play, Stop)
