/*
 * Animates a popup from a snapshot of its state at rest. Showing it fills atRest, scales the popup
 * and starts one routine per active part; MoveBtn then chooses by MoveType between steps for Play,
 * a scroll and a fade. Tweens go through Keep, so that SetPosDefaul can kill them before it puts
 * the snapshot back. Routines are stopped before that, as one still waiting would start new tweens
 * on parts already at rest.
 */
#include "effects/EFPopupBtn.h"

namespace
{
constexpr double kBetweenLights = 4; // seconds

// The way that a part comes from: to the left, to the right, from above, from below.
Vec2 Side(MoveType type, MoveType first)
{
    // The index is the distance from the first type of a family, so each family must list its ways
    // in this order. PageScrollUptD gives 15 - 13 = 2, so {0, 1}: it starts above its place.
    constexpr std::array<Vec2, 4> kSides{{{-1, 0}, {1, 0}, {0, 1}, {0, -1}}};
    return kSides.at(static_cast<std::size_t>(type) - static_cast<std::size_t>(first));
}

bool Slides(MoveType type)
{
    // Compares enum numbers: 0 to 3, 7 to 10 and 13 to 16 slide. A new MoveType must not land
    // inside these ranges unless it slides too.
    return type <= MoveType::MoveDownToUp ||
           (type >= MoveType::MoveLeftToRNoScale && type <= MoveType::MoveDownToUNoscale) ||
           (type >= MoveType::PageScrollLeftR && type <= MoveType::PageScrollDowtU);
}
}

void EFPopupBtn::OnEnable()
{
    // Comes before ScalePopup and the parts' routines, which set scales to 0 that would otherwise
    // be recorded as the state at rest.
    GetPosDefaul();
    ShowPageFull = false;
    ScalePopup();
    MoveBtnAndAddEvent();
    if (RunLightBtn)
        Repeat("lights", 0, kBetweenLights, Bound(this, &EFPopupBtn::LightbtnEF));
}

void EFPopupBtn::OnDisable()
{
    StopAll();
    Cancel("lights");
    SetPosDefaul();
}

// Shows all parts again, with the times for that.
void EFPopupBtn::ReCallShowPopup()
{
    StopAll();
    SetPosDefaul();
    // Holds until the next OnEnable; meanwhile Show parts and the lights use durationShowFull.
    ShowPageFull = true;
    MoveBtnAndAddEvent();
    LightbtnEF();
}

EFPopupBtn::Rest EFPopupBtn::RestOf(const Ref<GameObject>& object, bool slides)
{
    const auto group = object->Get<CanvasGroup>();
    return {object, slides ? std::optional(object->LocalPosition()) : std::nullopt, object->Scale(),
            group ? group->Alpha() : 1};
}

// What doesn't slide stays where its layout or its screen puts it.
void EFPopupBtn::GetPosDefaul()
{
    // The popup itself must stay first, since ScalePopup and ScalePopupWhenRunbtnMove read its
    // scale through front().
    atRest = {RestOf(Object(), false)};
    for (const auto* parts : {&Page, &Btn})
        for (const ButtonEF& part : *parts)
            if (part.Btn)
                atRest.push_back(RestOf(part.Btn, Slides(part.moveType)));
    for (const Light& light : LightBtn)
        if (light.LightEfBtn)
            atRest.push_back(RestOf(light.LightEfBtn->Object(), true));
}

void EFPopupBtn::SetPosDefaul()
{
    for (Tween& tween : tweens)
        tween.Kill();
    tweens.clear();
    for (const Rest& rest : atRest)
    {
        if (!rest.object)
            continue;
        if (rest.position)
            rest.object->LocalPosition(*rest.position);
        rest.object->Scale(rest.scale);
        rest.object->Rotation(0);
        if (const auto group = rest.object->Get<CanvasGroup>())
            group->Alpha(rest.alpha);
    }
}

void EFPopupBtn::Keep(Tween tween)
{
    // Drops finished tweens, so that the list doesn't grow with each pass of the lights.
    std::erase_if(tweens, [](const Tween& old) { return !old.Running(); });
    tweens.push_back(std::move(tween));
}

void EFPopupBtn::ScalePopup()
{
    const auto popup = Object();
    const Vec2 rest = atRest.front().scale;
    if (ScaleWhenShowPopup || ScalePopupSlow || ScalePopupGradenScape)
        popup->Scale(0);
    // The flags rank in this order. With TimeBack 0.4 the first way takes 0.1 + 0.2 + 0.1 = 0.4
    // seconds, ScalePopupSlow 0.3 and ScaleWhenShowPopup alone 0.1. The popuptaty pulse plays only
    // when those three flags are off.
    if (ScalePopupGradenScape)
        Keep(Sequence()
                 .Then(ScaleTo(popup, rest, TimeBack / 4))
                 .Then(ScaleTo(popup, scaleSmall, TimeBack / 2))
                 .Then(ScaleTo(popup, rest, TimeBack / 4))
                 .Play(popup));
    else if (ScaleWhenShowPopup || ScalePopupSlow)
        Keep(ScaleTo(popup, rest, ScalePopupSlow ? 0.75f * TimeBack : TimeBack / 4).Curve(Ease::OutQuad).OnRealTime());
    else if (popuptaty)
        Keep(Sequence()
                 .Then(ScaleTo(popup, rest * 1.01f, 0.15f))
                 .Then(ScaleTo(popup, rest * 0.995f, 0.1f))
                 .Then(ScaleTo(popup, rest, 0.1f))
                 .Play(popup));
}

void EFPopupBtn::MoveBtnAndAddEvent()
{
    for (const auto* parts : {&Btn, &Page})
        for (const ButtonEF& part : *parts)
            if (part.Btn && part.Btn->ActiveInTree())
                StartRoutine(MoveBtn(part));
}

// Takes the part by value, so that the coroutine has its own copy across its waits.
Routine EFPopupBtn::MoveBtn(ButtonEF part)
{
    if (!popuptaty)
    {
        part.Btn->Scale(0);
        co_await Seconds{TimeWaitBeforeShowBtn};
    }
    const MoveType type = part.moveType;
    if (type <= MoveType::MoveDownToUp)
    {
        StartRoutine(ScalePopupWhenRunbtnMove());
        StartRoutine(Play(part.Btn, Bounce(Side(type, MoveType::MoveLeftToRight))));
    }
    else if (type >= MoveType::MoveLeftToRNoScale && type <= MoveType::MoveDownToUNoscale)
        StartRoutine(Play(part.Btn, BounceNoScale(Side(type, MoveType::MoveLeftToRNoScale))));
    else if (type >= MoveType::PageScrollLeftR && type <= MoveType::PageScrollDowtU)
        StartRoutine(Scroll(part, Side(type, MoveType::PageScrollLeftR)));
    else if (type == MoveType::Show || type == MoveType::Rotion || type == MoveType::FaceIn_Out)
        StartRoutine(FadeIn(part));
    else
    {
        // A Scale part keeps the 0 set above and grows out of nothing in its Pulse, while None,
        // whose Pulse is empty, simply appears at full size.
        if (type != MoveType::Scale)
            part.Btn->Scale(scaleDefaul);
        if (type == MoveType::ShowAndScale)
            co_await Seconds{part.duration};
        StartRoutine(Play(part.Btn, Pulse(type)));
    }
}

std::vector<EFPopupBtn::Step> EFPopupBtn::Bounce(Vec2 way) const
{
    // With the defaults and a part from the left, x goes from -50 at scale 0 to 10, -10, about
    // 6.7, -5 and 0. The times add up to 2.5 * TimeBack, 1 second. The last offset must be zero,
    // or the part would end beside its place.
    const Vec2 swing = way * Rangesmall;
    return {{way * Range, {0, 0}, TimeBack / 4},    {-swing, {1, 1}, TimeBack / 2},
            {swing, scaleSmall, TimeBack / 4},      {-swing / 1.5f, scaleDefaul, TimeBack / 3},
            {swing / 2, scaleSmall1, TimeBack / 2}, {{0, 0}, scaleDefaul, TimeBack / 1.5f}};
}

std::vector<EFPopupBtn::Step> EFPopupBtn::BounceNoScale(Vec2 way) const
{
    // Here the first swing stays on the side the part comes from: -50, -10, about 6.7, -5, 0 from
    // the left, in 2 * TimeBack.
    const Vec2 swing = way * Rangesmall;
    return {{way * Range, scaleDefaul, TimeBack / 4},
            {swing, scaleDefaul, TimeBack / 4},
            {-swing / 1.5f, scaleDefaul, TimeBack / 3},
            {swing / 2, scaleDefaul, TimeBack / 2},
            {{0, 0}, scaleDefaul, TimeBack / 1.5f}};
}

std::vector<EFPopupBtn::Step> EFPopupBtn::Pulse(MoveType type) const
{
    constexpr Vec2 kMore{0.02f, 0.02f};
    const float quarter = TimeBack / 4, half = TimeBack / 2;
    switch (type)
    {
    case MoveType::None:
        return {};
    case MoveType::ShowAndScale:
        return {{{}, ScaleBig1 + kMore, quarter}, {{}, scaleSmall - kMore, quarter}, {{}, scaleDefaul, quarter}};
    case MoveType::Show:
    case MoveType::Rotion:
        return {{{}, ScaleBig1, half}, {{}, scaleDefaul, half}};
    default:
        return {{{}, scaleBig, quarter}, {{}, scaleDefaul, quarter}, {{}, ScaleBig1, half}, {{}, scaleDefaul, half}};
    }
}

// The first step of a part that comes from elsewhere is its start: it takes that place at once.
Routine EFPopupBtn::Play(Ref<GameObject> object, std::vector<Step> steps)
{
    // The object must be one that GetPosDefaul recorded, as the entry found is used directly. Its
    // place is copied before the first wait. Without a place, the first step is animated like the
    // others.
    const auto own =
        std::find_if(atRest.begin(), atRest.end(), [&](const Rest& rest) { return rest.object == object; });
    const auto place = own->position;
    for (std::size_t i = 0; i < steps.size(); ++i)
    {
        const Step step = steps[i];
        if (i == 0 && place)
        {
            object->LocalPosition(*place + step.offset);
            object->Scale(step.scale);
        }
        else
        {
            if (place)
                Keep(SlideToLocal(object, *place + step.offset, step.time).Curve(Ease::OutQuad));
            Keep(ScaleTo(object, step.scale, step.time).Curve(Ease::OutQuad));
        }
        co_await Seconds{step.time};
    }
}

// The popup gives way as a part lands.
Routine EFPopupBtn::ScalePopupWhenRunbtnMove()
{
    if (!AcceptScalePopup)
        co_return;
    // With TimeBack 0.4 the popup shrinks from 0.2 to 0.3 seconds, just as the part in Bounce
    // reaches the far side, and grows back from 0.4 to 0.5.
    co_await Seconds{TimeBack / 2};
    Keep(ScaleTo(Object(), scalePopup, TimeBack / 4));
    co_await Seconds{TimeBack / 2};
    Keep(ScaleTo(Object(), atRest.front().scale, TimeBack / 4));
}

Routine EFPopupBtn::Scroll(ButtonEF part, Vec2 way)
{
    const Vec2 place = part.Btn->LocalPosition();
    // Five times Range, so 250 pixels away by default; the part waits there at full size for its
    // duration.
    part.Btn->LocalPosition(place + way * (5 * Range));
    part.Btn->Scale(scaleDefaul);
    co_await Seconds{part.duration};
    Keep(SlideToLocal(part.Btn, place, TimeBack).Curve(Ease::OutQuad));
}

Routine EFPopupBtn::FadeIn(ButtonEF part)
{
    const bool full = ShowPageFull && part.moveType == MoveType::Show;
    const float seconds = full ? part.durationShowFull : part.duration;
    const auto group = part.Btn->Get<CanvasGroup>();
    if (group)
        group->Alpha(0);
    part.Btn->Scale(scaleDefaul);
    // The same time serves as wait and as fade, so the pulse starts after twice that: with 0.3
    // seconds, at 0.6. Without a CanvasGroup the part shows at once, but the timing stays.
    co_await Seconds{seconds};
    if (group)
        Keep(group->FadeTo(1, seconds));
    if (part.moveType == MoveType::Rotion)
    {
        part.Btn->Rotation(180);
        Keep(TurnTo(part.Btn, 0, seconds));
    }
    co_await Seconds{seconds};
    StartRoutine(Play(part.Btn, Pulse(part.moveType)));
}

void EFPopupBtn::LightbtnEF()
{
    for (const Light& light : LightBtn)
    {
        if (!light.LightEfBtn)
            continue;
        const auto strip = light.LightEfBtn->Object();
        // Each pass starts from the strip's present place, and its end puts the strip back there,
        // so that passes don't add up.
        const Vec2 start = strip->LocalPosition();
        light.LightEfBtn->Alpha(0.3f);
        Keep(SlideToLocal(strip, start + Vec2{RangeRunLight, 0}, timerunLight)
                 .Delay(ShowPageFull ? light.durationShowFull : light.duration)
                 .OnRealTime()
                 .OnEnd([strip, start] { strip->LocalPosition(start); }));
    }
}
