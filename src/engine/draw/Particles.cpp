/*
 * Emits particles over time and draws each from its number and age. OnAnimate drops those whose
 * life is over and emits those that have come due; Emit stores just the number, the birth, the
 * life and the object's transform. DrawOne works out the rest anew in each frame, so no position
 * is carried from one frame to the next.
 */
#include "draw/Particles.h"

#include "core/Clocks.h"
#include "core/GameObject.h"
#include "draw/DrawList.h"

namespace
{
// Keeps the values of one particle independent: if two shared an entry, the fastest, say, would
// also be the largest.
enum Dealt : unsigned
{
    kPicture,
    kPlaceX,
    kPlaceY,
    kLife,
    kSpeed,
    kDirection,
    kSize,
    kAngle,
    kTurn
};

// Particles leave the game's chance alone: the same play ends the same, whatever sparkles meanwhile.
float Scatter(unsigned number, unsigned what)
{
    std::uint32_t bits = number * 0x9e3779b9u + what * 0x85ebca6bu;
    bits = (bits ^ bits >> 16) * 0x7feb352du;
    bits = (bits ^ bits >> 15) * 0x846ca68bu;
    // The upper 24 bits fit a float exactly and the result stays below 1, which keeps DrawOne's
    // index within the pictures.
    return static_cast<float>((bits ^ bits >> 16) >> 8) / 16777216.0f;
}
}

void Particles::OnEnable()
{
    alive.clear();
    begun = emitted = Clocks::Game() + delay;
}

void Particles::Play()
{
    for (const auto& part : Object()->GetAllBelow<Particles>())
    {
        part->playing = true;
        part->begun = part->emitted = Clocks::Game() + part->delay;
    }
}

void Particles::Stop()
{
    for (const auto& part : Object()->GetAllBelow<Particles>())
        part->playing = false;
}

void Particles::OnAnimate()
{
    const double now = Clocks::Game();
    std::erase_if(alive, [now](const Particle& particle) { return now - particle.born >= particle.life; });
    if (playing && now >= begun)
    {
        if (emitted == begun)
            for (int i = 0; i < burst; ++i)
                Emit(now);
        const double end = std::min(now, begun + duration);
        // At a rate of 4 one is due every 0.25 seconds, and what is left of a step carries over to
        // the next frame. Without a rate, the step is longer than the round, so this emits
        // nothing.
        for (const double step = rate > 0 ? 1 / rate : duration + 1; emitted + step <= end; emitted += step)
            Emit(emitted + step);
        emitted = std::max(emitted, std::nextafter(begun, end)); // the burst is over
        if (now >= begun + duration)
        {
            playing = loop;
            begun = emitted = now;
        }
    }
    if (endsObject && Done())
        Object()->Destroy();
}

float Particles::Deal(unsigned number, unsigned what, Vec2 between) const
{
    return Mix(between.x, between.y, Scatter(number, what));
}

void Particles::Emit(double at)
{
    const float lasts = Deal(count, kLife, life);
    // After a long frame, a particle's life may already be over. It is left out but still counted,
    // so that later ones keep their numbers.
    if (Clocks::Game() - at < lasts)
        alive.push_back({count, at, lasts, Object()->World()});
    ++count;
}

void Particles::Draw(DrawList& list)
{
    // Names are looked up only when the list has changed; those without a picture are left out.
    if (found != sprites)
    {
        found = sprites;
        pictures.clear();
        for (const SpriteName& sprite : sprites)
            if (const Picture* const picture = Pictures::Find(sprite.name))
                pictures.push_back(picture);
    }
    if (pictures.empty())
        return;
    for (const Particle& particle : alive)
        DrawOne(particle, static_cast<float>(Clocks::Game() - particle.born), list);
}

void Particles::DrawOne(const Particle& particle, float age, DrawList& list)
{
    const unsigned number = particle.number;
    const float way = age / particle.life;
    const float course = (direction + Deal(number, kDirection, {-spread, spread})) * 0.017453292f;
    const Vec2 start{Deal(number, kPlaceX, {-area.x / 2, area.x / 2}),
                     Deal(number, kPlaceY, {-area.y / 2, area.y / 2})};
    const Vec2 flight = Vec2{std::cos(course), std::sin(course)} * (Deal(number, kSpeed, speed) * age);
    const float scale = Deal(number, kSize, size) * Mix(1.0f, endSize, way);
    const float degrees = Deal(number, kAngle, angle) + Deal(number, kTurn, turn) * age;
    // Gravity adds half its value times the age squared: -4 gives -0.5 after half a second.
    const Affine own = Affine::Of(start + flight + gravity * (age * age / 2), degrees, {scale, scale});
    const auto kinds = static_cast<float>(pictures.size());
    const Picture& picture = *pictures[static_cast<std::size_t>(Scatter(number, kPicture) * kinds)];
    list.Add(picture, (follows ? Object()->World() : particle.source) * own, Mix(color, endColor, way));
}
