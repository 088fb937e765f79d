#pragma once

#include "ui/Image.h"
#include "ui/ProgressBar.h"

#include <array>

struct StarDecor;

// The stars in the top bar: how far the hospital's decoration has come to each of its three rewards.
struct TopbarStars
{
    std::vector<Ref<Image>> imgStar;
    Ref<ProgressBar> progressBarStars;
    int curentHosp = 0;

    // With isCheckReward a reward that was reached is given; nextStep comes after it in any case.
    void UpdateStars(bool isCheckReward, int numStar = 0, std::function<void()> nextStep = {});
    void ResetTopbarStars();
    void CheckCompletedDecor(std::function<void()> nextStep);
    void CheckShowRewardKey(std::function<void()> nextStep);
    void OnClickBtnStars();
    static bool HasBubble(); // which a tap on them shows

private:
    struct Shown
    {
        std::array<float, 3> segments{};
        float bar = 0; // of the running segment
    };
    void Show(const Shown& shown);
    static Shown Progress(const StarDecor& rewards, int hospital);
};
