/*
 * Gives the tutorial its codes for the wardrobe: when it has opened or closed, what to press in it
 * and which objects to point at. The lambdas look for the wardrobe when they run, so registering
 * needs none, but actions and places need it open.
 */
#include "hospital/FashionController.h"
#include "hospital/RegisterHospital.h"
#include "tutorial/TutorialCodes.h"

namespace
{
FashionController& Open()
{
    return *FashionController::Instance;
}

// The first thing of each kind that is free and not worn yet.
Ref<ItemFashion> Free(TYPE_FASHION kind)
{
    return Open().Item(kind, 1);
}
}

void RegisterWardrobeCodes()
{
    TutorialCodes::AddAdvance(7, {.parts = {{.holds = [] { return static_cast<bool>(FashionController::Instance); }}}});
    TutorialCodes::AddAdvance(10, {.parts = {{.holds = [] { return !FashionController::Instance; }, .pause = true}}});
    TutorialCodes::AddAction(97, {[] { Open().OnClickBtnClose(); }});
    TutorialCodes::AddPosition(52, [] { return Open().tabs.front()->Object()->Parent(); });
    TutorialCodes::AddPosition(53, [] { return Open().scroll->Object(); });
    TutorialCodes::AddPosition(123, [] { return Open().btnClose->Object(); });

    struct Codes
    {
        TYPE_FASHION kind;
        // Head has 0 for its tab action and its tab place, which stands for none; the loop goes on
        // before either is registered.
        int openTab, wear, tab, button; // two actions and two places
    };
    for (const Codes codes : {Codes{TYPE_FASHION::HEAD, 0, 90, 0, 116},
                              {TYPE_FASHION::BODY, 91, 92, 117, 118},
                              {TYPE_FASHION::SHOES, 93, 94, 119, 120},
                              {TYPE_FASHION::ACCESSORY, 95, 96, 121, 122}})
    {
        // Copied into the lambdas, which outlive the loop.
        const TYPE_FASHION kind = codes.kind;
        TutorialCodes::AddAction(codes.wear, {[kind] { Free(kind)->btnPuton->Click(); }});
        TutorialCodes::AddPosition(codes.button, [kind] { return Free(kind)->btnPuton->Object(); });
        if (codes.openTab == 0) // the wardrobe begins there
            continue;
        TutorialCodes::AddAction(codes.openTab, {[kind] { Open().ClickTab(kind); }});
        // Tabs count from 0 and kinds from 1, so the kind numbered 2 has tabs.at(1).
        TutorialCodes::AddPosition(codes.tab,
                                   [kind] { return Open().tabs.at(static_cast<std::size_t>(kind) - 1)->Object(); });
    }
}
