/*
 * Sends a band of light across a Shine again and again. OnFirstFrame takes the numbers for the
 * chosen type, writes the start values and schedules Do_Animation, which starts a sweep along with
 * the changes of width, softness, brightness, rotation and highlight. The end of the sweep calls
 * Do_Animation again, and this loop runs until anim is None. isActive tells whether the loop is
 * going, so that a second one isn't started beside it.
 */
#include "effects/LightUI.h"

#include "core/Random.h"

void LightUI::OnFirstFrame()
{
    effect = Get<Shine>();
    ConfigTypeUI();
    Reference();
    ConfigTypeAnim();
}

void LightUI::OnDestroy()
{
    // The tweens call back into this component through a plain this, so none may outlive it.
    for (Tween* tween :
         {&tween_location, &tween_width, &tween_softness, &tween_brightness, &tween_rotation, &tween_highlight})
        tween->Kill();
}

void LightUI::ConfigTypeUI()
{
    if (type == TypeUI::Custom)
        return;
    // An empty window has no length, so Change skips that value unless a branch below gives it a
    // window.
    width_duration = softness_duration = brightness_duration = rotation_duration = highlight_duration = {};
    highlight_start = highlight_end = 1;
    first_delay = 0;
    randomDelay = randomStartTime = type != TypeUI::IconTopbar;
    if (type == TypeUI::Image)
    {
        duration = 6, delay = 2, start_delay = {0, 5}, start_Time = {0, 5};
        width_start = width_end = 0.2f, softness_start = softness_end = 1, brightness_start = brightness_end = 1;
        rotation_start = 125, rotation_end = 135, rotation_duration = {0.63f, 1};
    }
    else if (type == TypeUI::Button)
    {
        duration = 4, delay = 2, start_delay = {1, 3}, start_Time = {3.5f, 5};
        width_start = width_end = 0.3f, softness_start = softness_end = 0.9f;
        brightness_start = brightness_end = 0.1f, rotation_start = rotation_end = 135;
    }
    else
    {
        duration = 0.75f, delay = 4, start_delay = {0, 5}, start_Time = {0, 5};
        width_start = width_end = 0.8f, softness_start = softness_end = 1, rotation_start = rotation_end = 100;
        brightness_start = 0.5f, brightness_end = 0.6f, brightness_duration = {0.4f, 0.71f};
    }
}

void LightUI::Reference() const
{
    Location(0);
    Width(width_start);
    Softness(softness_start);
    Brightness(brightness_start);
    Rotation(rotation_start);
    Highlight(highlight_start);
}

void LightUI::ConfigTypeAnim()
{
    // Only Move starts the loop; once it runs, Do_Animation checks for None alone.
    isActive = anim == TypeAnim::Move;
    if (isActive)
        Later("sweep", randomStartTime ? Random::Float(start_Time.x, start_Time.y) : first_delay,
              Bound(this, &LightUI::Do_Animation));
}

void LightUI::Do_Animation()
{
    isActive = anim != TypeAnim::None;
    if (!isActive)
        return;
    Sweep();
    Change(tween_width, width_start, width_end, width_duration, &LightUI::Width);
    Change(tween_softness, softness_start, softness_end, softness_duration, &LightUI::Softness);
    Change(tween_brightness, brightness_start, brightness_end, brightness_duration, &LightUI::Brightness);
    Change(tween_rotation, rotation_start, rotation_end, rotation_duration, &LightUI::Rotation);
    Change(tween_highlight, highlight_start, highlight_end, highlight_duration, &LightUI::Highlight);
}

void LightUI::Sweep()
{
    // Puts the band back at 0 and the other values at their start, where those that Change skips
    // then stay.
    Reference();
    tween_location.Kill();
    tween_location = TweenNumber(Ref<Entity>(this), 0, 1, duration, [this](float value) { Location(value); })
                         .Curve(Ease::InOutQuad)
                         .Delay(randomDelay ? Random::Float(start_delay.x, start_delay.y) : delay)
                         .OnEnd(Bound(this, &LightUI::Do_Animation));
}

void LightUI::Change(Tween& tween, float from, float to, Vec2 window, Writer write)
{
    // The window holds shares of duration. For Image, rotation has 0.63 to 1 of 6 seconds: it
    // waits 3.78 and then turns for 2.22.
    const float seconds = duration * (window.y - window.x);
    if (seconds <= 0 || from == to)
        return;
    // Ends the previous tween first, so that it can't write over the start value set next.
    tween.Finish();
    (this->*write)(from);
    tween = TweenNumber(Ref<Entity>(this), from, to, seconds, [this, write](float value) { (this->*write)(value); })
                .Curve(Ease::InOutQuad)
                .Delay(duration * window.x);
}

void LightUI::Set_TypeUI(TypeUI kind)
{
    // The new numbers reach the effect with the next Sweep. Custom brings none of its own, so
    // those already set stay.
    type = kind;
    ConfigTypeUI();
}

void LightUI::Set_TypeAnim(TypeAnim kind)
{
    anim = kind;
    // A running loop picks up the new kind when its sweep ends; only a stopped one has to be
    // scheduled anew.
    if (!isActive)
        ConfigTypeAnim();
}
