#pragma once

#include "core/Callbacks.h"
#include "core/Tween.h"
#include "ui/Shine.h"

enum class TypeUI
{
    Image = 0,
    Button = 1,
    Custom = 2, // keeps the numbers of the template
    IconTopbar = 3
};
ENUM_NAMES(TypeUI, Image, Button, Custom, IconTopbar)

enum class TypeAnim
{
    None = 0, // the band stands still
    Move = 1
};
ENUM_NAMES(TypeAnim, None, Move)

// Lets a band of light sweep across its object's Shine again and again. Durations in pairs are windows: the part
// of a sweep in which a value changes. Other pairs are ranges of seconds to draw from.
class LightUI final : public Component
{
public:
    TypeUI type = TypeUI::Image;
    TypeAnim anim = TypeAnim::Move;
    bool isActive = false; // a sweep is planned or under way
    float duration = 6, delay = 2, first_delay = 0;
    bool randomDelay = true, randomStartTime = true;
    Vec2 start_delay{0, 5}, start_Time{0, 5};
    float width_start = 0.2f, width_end = 0.2f, softness_start = 1, softness_end = 1;
    float brightness_start = 1, brightness_end = 1, rotation_start = 125, rotation_end = 135;
    float highlight_start = 1, highlight_end = 1;
    Vec2 width_duration, softness_duration, brightness_duration, rotation_duration, highlight_duration;

    void OnFirstFrame() override;
    void OnDestroy() override;

    void ConfigTypeUI();
    void ConfigTypeAnim();
    void Set_TypeUI(TypeUI kind);
    void Set_TypeAnim(TypeAnim kind);

private:
    using Writer = void (LightUI::*)(float) const;

    void Reference() const;
    void Do_Animation();
    void Sweep();
    void Change(Tween& tween, float from, float to, Vec2 window, Writer write);

    void Location(float value) const { effect->location = std::clamp(value, 0.0f, 1.0f); }
    void Width(float value) const { effect->width = std::clamp(value, 0.0f, 1.0f); }
    void Softness(float value) const { effect->softness = std::clamp(value, Shine::kSoftestEdge, 1.0f); }
    void Brightness(float value) const { effect->brightness = std::clamp(value, 0.0f, 1.0f); }
    void Highlight(float value) const { effect->highlight = std::clamp(value, 0.0f, 1.0f); }
    void Rotation(float value) const { effect->rotation = value; }

    Ref<Shine> effect;
    Tween tween_location, tween_width, tween_softness, tween_brightness, tween_rotation, tween_highlight;
};
FIELDS(LightUI, type, anim, duration, delay, first_delay, randomDelay, randomStartTime, start_delay, start_Time,
       width_start, width_end, softness_start, softness_end, brightness_start, brightness_end, rotation_start,
       rotation_end, highlight_start, highlight_end, width_duration, softness_duration, brightness_duration,
       rotation_duration, highlight_duration)
