/*
 * Shows a figure by turning its running animations into a pose and the pose into places for its
 * parts. OnAnimate only moves the clocks on; the costly work waits in Arrange until Draw or
 * PartPlace needs it, and is done once until `arranged` is cleared again. `before` and `blend`
 * soften a change of animation, `turned` a change of direction. Trail comes last, because hair
 * follows the places that the body has already worked out.
 */
#include "figure/Figure.h"

#include "core/Clocks.h"
#include "core/GameObject.h"
#include "core/Log.h"
#include "core/Random.h"
#include "draw/DrawList.h"

namespace
{
constexpr float kBlendTime = 0.16f;
constexpr float kTurnTime = 0.12f;
constexpr float kBlinkTime = 0.13f;
constexpr float kHairLength = 70; // pixels, from its joint to where it trails

// Two rhythms that never meet again look like chance.
bool IsBlinking(double time, float character)
{
    // Each figure starts elsewhere in both rhythms. At age 3.8 with a character of 0, the first is
    // 0.1 into its turn, so the eyes are shut.
    const double first = time + 10 * character, second = time + 23 * character;
    return std::fmod(first, 3.7) < kBlinkTime || std::fmod(second, 6.1) < kBlinkTime;
}

// Who turns gets narrower, but is nowhere as thin as paper.
Affine Turned(float turned)
{
    constexpr float kNarrowest = 0.5f;
    const float width = kNarrowest + (1 - kNarrowest) * std::abs(turned);
    // The sign flips at half the width, where the mirroring shows least.
    return {turned < 0 ? -width : width, 0, 0, 1, 0, 0};
}

float Towards(float value, float goal, float step)
{
    return value < goal ? std::min(value + step, goal) : std::max(value - step, goal);
}
}

void Figure::OnCreate()
{
    character = Random::Float();
    // An animation that was started before this call goes on.
    if (!animation.empty() && Current().empty())
        Play(animation, {.loop = loop});
    turned = left ? -1.0f : 1.0f; // the animation may face left: nobody turns round who has only just come
}

const FigureData* Figure::Data() const
{
    return FigureData::Find(figure.name);
}

bool Figure::Has(std::string_view name) const
{
    return Data() && Data()->Animation(name);
}

float Figure::Length(std::string_view name) const
{
    if (Has(name))
        return Data()->Animation(name)->length;
    Log::Once(LogLevel::Warning, "the figure " + figure.name + " has no animation \"" + std::string(name) + "\"");
    return 0;
}

void Figure::Play(const std::string& name, PlayOptions options)
{
    // A length of 0 stands for a missing animation, so one that really lasts no time isn't started
    // either.
    if (Length(name) == 0)
        return;
    const FigureAnimation& next = *Data()->Animation(name);
    if (options.track == 0)
    {
        animation = name;
        loop = options.loop;
    }
    if (next.facing != Facing::Unchanged)
        left = next.facing == Facing::Left;
    // `drawn` begins at -2, so a figure that was never drawn counts as unseen from frame 0 on.
    if (Clocks::Frame() > drawn + 1) // nobody sees it turn round
        turned = left ? -1.0f : 1.0f;
    player.Play(next, name, std::move(options));
    // The last pose shown fades out from here while the new animation already runs.
    before = pose;
    blend = 1;
    arranged = false;
}

void Figure::Stop(int track)
{
    player.Stop(track);
    before = pose;
    blend = 1;
    arranged = false;
}

bool Figure::Skin(const std::string& name)
{
    if (!Data() || !FigureBody::Has(*Data(), name))
        return false;
    skins = {name};
    worn.clear(); // the same one may come from another pack now
    return true;
}

bool Figure::AddSkin(const std::string& name)
{
    if (!Data() || !FigureBody::Has(*Data(), name))
        return false;
    // A skin that is worn already moves to the end, where it covers the others.
    RemoveSkin(name);
    skins.push_back(name);
    return true;
}

void Figure::RemoveSkin(const std::string& name)
{
    std::erase(skins, name);
}

void Figure::OnAnimate()
{
    const float seconds = Clocks::FrameTime() * speed;
    blend = std::max(blend - seconds / kBlendTime, 0.0f);
    // The way from -1 to 1 is 2 long, hence the factor: at speed 1, 0.03 seconds move it by 0.5.
    turned = Towards(turned, left ? -1.0f : 1.0f, 2 * seconds / kTurnTime);
    age += seconds;
    arranged = false;
    player.Advance(seconds, event);
}

int Figure::View() const
{
    return player.Lowest() ? player.Lowest()->view : FigureData::kPlain;
}

void Figure::Arrange()
{
    if (arranged || !Data())
        return;
    arranged = true;
    const FigureData& data = *Data();
    // An empty pose means the first time: without skins the lists are equal, yet the body still
    // needs its slots.
    if (worn != skins || pose.empty())
    {
        body.Wear(data, skins);
        worn = skins;
    }
    // The swap at the end leaves another pose's old values in here, so every part is reset before
    // use.
    static Pose next; // keeps its memory, for all figures
    next.assign(data.parts.size(), {});
    for (std::size_t i = 0; i < next.size(); ++i)
        next[i].look = data.parts[i].look;
    player.Apply(next);
    // Shifts the whole figure until that joint is at the wanted height: a joint at 120 and a level
    // of 100 lower it by 20, times its own height factor.
    if (const FigureAnimation* const lowest = player.Lowest(); lowest && lowest->level >= 0)
        next[0].up += (lowest->levelHeight - body.Joint(lowest->level).y) * next[0].height;
    Blink(next);
    Blend(next);
    body.Arrange(next);
    Trail(next);
    std::swap(pose, next);
}

void Figure::Blend(Pose& next) const
{
    // Poses of different sizes can't be matched part by part, as before the first picture or after
    // a change of figure.
    if (blend == 0 || before.size() != next.size())
        return;
    // Eases at both ends: a blend of 0.75 still shows 84 percent of the old pose. Looks aren't
    // mixed but change at once.
    const float old = blend * blend * (3 - 2 * blend);
    for (std::size_t i = 0; i < next.size(); ++i)
        for (const auto value : {&PartPose::turn, &PartPose::right, &PartPose::up, &PartPose::width, &PartPose::height})
            next[i].*value = Mix(next[i].*value, before[i].*value, old);
}

void Figure::Blink(Pose& next) const
{
    if (!IsBlinking(age, character))
        return;
    // Only a part that has the look `from` at this moment blinks, so eyes that an animation has
    // closed or changed are left alone.
    for (const auto& [part, from, to] : Data()->blinks)
        if (int& look = next[static_cast<std::size_t>(part)].look; look == from)
        {
            look = to;
            break;
        }
}

// Hair hangs from the head in the world, not in the drawing: it trails when the whole figure walks, too.
void Figure::Trail(Pose& next)
{
    const FigureData& data = *Data();
    swings.resize(data.parts.size());
    // Measured from the last call, not the last frame, as the figure isn't arranged while nobody
    // asks for it.
    const float seconds = static_cast<float>(age - trailed);
    trailed = age;
    const Affine world = Object()->World() * Turned(turned);
    // The square root of the area's scale. Dividing by it brings the points back to the figure's
    // pixels, so hair swings alike at each size; at 0 there is nothing to divide by.
    const float size = std::sqrt(std::abs(world.a * world.d - world.b * world.c)) * pixel;
    bool moved = false;
    for (std::size_t i = 0; i < next.size() && size > 0; ++i)
    {
        if (data.parts[i].swing == 0)
            continue;
        const Vec2 joint = body.Joint(static_cast<int>(i));
        const Affine& place = body.Place(static_cast<int>(i));
        const auto inWorld = [&](Vec2 point) { return world * (place * point * pixel) / size; };
        const float turn = swings[i].Follow(inWorld(joint), inWorld(joint - Vec2{0, kHairLength}), seconds);
        // Mirroring reverses the sense of a turn, so it is reversed here once more.
        next[i].turn += turn * data.parts[i].swing * (turned < 0 ? -1.0f : 1.0f);
        moved = true;
    }
    // The turns were added after the body was arranged, so the places are out of date.
    if (moved)
        body.Arrange(next);
}

std::optional<Affine> Figure::PartPlace(std::string_view part)
{
    Arrange();
    const int index = Data() ? Data()->PartIndex(part) : -1;
    if (index < 0 || !body.Shows(pose, View(), index))
        return std::nullopt;
    Affine place = Turned(turned) * body.Place(index);
    const Vec2 joint = place * body.Joint(index) * pixel;
    // The matrix maps the drawing's origin; callers want the joint there instead. `pixel` is the
    // one from the last drawing.
    place.tx = joint.x;
    place.ty = joint.y;
    return place;
}

void Figure::Draw(DrawList& list)
{
    drawn = Clocks::Frame();
    // Has to be set before Arrange, where Trail measures with it.
    pixel = list.Pixel();
    Arrange();
    if (!pose.empty())
        body.Draw(pose, View(), Object()->World() * Turned(turned), tint, list);
}
