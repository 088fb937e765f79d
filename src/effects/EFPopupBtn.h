#pragma once

#include "core/Callbacks.h"
#include "core/Tween.h"
#include "ui/CanvasGroup.h"
#include "ui/Image.h"

#include <optional>

enum class MoveType
{
    MoveLeftToRight = 0,
    MoveRightToLeft = 1,
    MoveUpToDown = 2,
    MoveDownToUp = 3,
    None = 4,
    Scale = 5,
    Show = 6,
    MoveLeftToRNoScale = 7,
    MoveRightToLNoScale = 8,
    MoveUptoDNocale = 9,
    MoveDownToUNoscale = 10,
    Rotion = 11,
    FaceIn_Out = 12,
    PageScrollLeftR = 13,
    PageScrollRighttL = 14,
    PageScrollUptD = 15,
    PageScrollDowtU = 16,
    ShowAndScale = 17
};
ENUM_NAMES(MoveType, MoveLeftToRight, MoveRightToLeft, MoveUpToDown, MoveDownToUp, None, Scale, Show,
           MoveLeftToRNoScale, MoveRightToLNoScale, MoveUptoDNocale, MoveDownToUNoscale, Rotion, FaceIn_Out,
           PageScrollLeftR, PageScrollRighttL, PageScrollUptD, PageScrollDowtU, ShowAndScale)

// One part of a popup and how it comes in.
struct ButtonEF
{
    Ref<GameObject> Btn;
    float duration = 0;         // seconds that some ways wait and fade
    float durationShowFull = 0; // in its place when the popup is shown anew in full
    MoveType moveType = MoveType::None;
};
FIELDS(ButtonEF, Btn, duration, durationShowFull, moveType)

// A strip of light that runs over a button every few seconds.
struct Light
{
    Ref<Image> LightEfBtn;
    float duration = 0, durationShowFull = 0; // seconds before it starts
};
FIELDS(Light, LightEfBtn, duration, durationShowFull)

// Lets the parts of a popup slide, bounce and fade in each time it is shown, and puts them back when it is hidden.
class EFPopupBtn final : public Component
{
public:
    std::vector<ButtonEF> Btn, Page;
    std::vector<Light> LightBtn;
    float TimeWaitBeforeShowBtn = 0.1f, TimeBack = 0.4f;
    float Range = 50, Rangesmall = 10; // pixels: from where parts slide in, and how far they swing
    Vec2 scalePopup{0.99f, 0.99f}, scaleSmall{0.9f, 0.9f}, scaleSmall1{0.95f, 0.95f};
    Vec2 scaleBig{1.1f, 1.1f}, ScaleBig1{1.05f, 1.05f}, scaleDefaul{1, 1};
    bool AcceptScalePopup = true, ScaleWhenShowPopup = true, ScalePopupSlow = false, ScalePopupGradenScape = false;
    bool popuptaty = false; // the popup pulses and its parts keep their size
    bool RunLightBtn = false;
    float RangeRunLight = 450, timerunLight = 1;

    void OnEnable() override;
    void OnDisable() override;

    void ReCallShowPopup();

private:
    struct Rest
    {
        Ref<GameObject> object;
        std::optional<Vec2> position; // of what slides
        Vec2 scale;
        float alpha;
    };
    struct Step
    {
        Vec2 offset; // from the place at rest
        Vec2 scale;
        float time;
    };

    void GetPosDefaul();
    void SetPosDefaul();
    static Rest RestOf(const Ref<GameObject>& object, bool slides);
    void ScalePopup();
    void MoveBtnAndAddEvent();
    Routine MoveBtn(ButtonEF part);
    std::vector<Step> Bounce(Vec2 way) const;
    std::vector<Step> BounceNoScale(Vec2 way) const;
    std::vector<Step> Pulse(MoveType type) const;
    Routine Play(Ref<GameObject> object, std::vector<Step> steps);
    Routine ScalePopupWhenRunbtnMove();
    Routine Scroll(ButtonEF part, Vec2 way);
    Routine FadeIn(ButtonEF part);
    void LightbtnEF();
    void Keep(Tween tween);

    std::vector<Rest> atRest;
    std::vector<Tween> tweens;
    bool ShowPageFull = false;
};
FIELDS(EFPopupBtn, Btn, Page, LightBtn, TimeWaitBeforeShowBtn, TimeBack, Range, Rangesmall, scalePopup, scaleSmall,
       scaleSmall1, scaleBig, ScaleBig1, scaleDefaul, AcceptScalePopup, ScaleWhenShowPopup, ScalePopupSlow,
       ScalePopupGradenScape, popuptaty, RunLightBtn, RangeRunLight, timerunLight)
OPERATIONS(EFPopupBtn, ReCallShowPopup)
