#pragma once

#include "core/Single.h"
#include "popups/McFashions.h"
#include "popups/PopWindowsBase.h"
#include "ui/Image.h"
#include "ui/Label.h"

// Offers a mini-game in place of the next level: what it pays, to play it, or to skip it.
class UIInfoMinigame final : public Single<UIInfoMinigame, PopWindowsBase>
{
public:
    Ref<Label> txtRewardCoins, txtRewardGems;
    Ref<Button> btnPlay, btnSkip;
    Ref<Image> _imgMini;
    SpriteName sprMiniASMR;
    std::vector<SpriteName> sprMiniPullPin; // by variant
    Ref<GameObject> _bb, bbMinigame;        // what the nurse says; the second one for the first scene
    Ref<McFashions> nurse;

    void OnCreate() override;
    void OnFirstFrame() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

    void SetData();
    void ClickPlay();
    void ClickSkip();

    // For the reports: with the level that it comes before, and how many mini-games were won.
    static void Report(const std::string& event);

private:
    static void RememberSkip();
    static void CheckShowTutorial();
    static void CheckShowTutorialType1();
};
FIELDS(UIInfoMinigame, txtRewardCoins, txtRewardGems, btnPlay, btnSkip, _imgMini, sprMiniASMR, sprMiniPullPin, _bb,
       bbMinigame, nurse)
