#include "map/TopbarStars.h"

#include "data/DataManager.h"
#include "foundation/GameSetting.h"
#include "foundation/NotBuilt.h"
#include "foundation/SharedTables.h"
#include "map/InfoStar.h"
#include "popups/UIController.h"
#include "scene/Templates.h"

namespace
{
// Even one star is seen.
float FillOf(int stars, int of)
{
    constexpr float kLeast = 0.25f;
    if (stars <= 0 || of <= 0)
        return stars > 0 ? 1.f : 0.f;
    return std::clamp(static_cast<float>(stars) / static_cast<float>(of), kLeast, 1.f);
}

// The first star is a good step, and the last one fills the bar.
float BarOf(int stars, int of)
{
    constexpr float kFirst = 0.22f;
    if (stars <= 0)
        return 0;
    return stars == 1 || of <= 1 ? kFirst
                                 : kFirst + (1 - kFirst) * static_cast<float>(stars - 1) / static_cast<float>(of - 1);
}

void RunNext(const char* what, const std::function<void()>& nextStep)
{
    NotBuilt(what);
    if (nextStep)
        nextStep();
}
}

void TopbarStars::UpdateStars(bool isCheckReward, int, std::function<void()> nextStep)
{
    curentHosp = GameSetting::IDHospital();
    if (const StarDecor* const rewards = SharedTables::dictStarDecor.Find(curentHosp))
        Show(Progress(*rewards, curentHosp));
    if (isCheckReward)
    {
        UIController::Instance->imgOverlay->Active(false); // since the purchase of what earned the star
        RunNext("rewards for decorating", nextStep);
    }
}

TopbarStars::Shown TopbarStars::Progress(const StarDecor& rewards, int hospital)
{
    const DataHospital& data = DataManager::GetDataHospital(hospital);
    const std::array size{rewards.Star1, rewards.Star2, rewards.Star3};
    const int total = data.TotalStars();
    if (data.CompleteStar3() == 1 || total >= size[0] + size[1] + size[2])
        return {{1, 1, 1}, 1};

    const std::size_t reached = data.CompleteStar2() == 1 ? 2 : data.CompleteStar1() == 1 ? 1 : 0;
    Shown shown;
    int before = 0;
    for (std::size_t i = 0; i < reached; ++i)
    {
        shown.segments[i] = 1;
        before += size[i];
    }
    shown.segments[reached] = FillOf(total - before, size[reached]);
    shown.bar = BarOf(total - before, size[reached]);
    return shown;
}

void TopbarStars::Show(const Shown& shown)
{
    for (std::size_t i = 0; i < shown.segments.size(); ++i)
        imgStar.at(i)->Fill(shown.segments[i]);
    progressBarStars->Value(shown.bar);
}

void TopbarStars::ResetTopbarStars()
{
    Show({});
}

void TopbarStars::CheckCompletedDecor(std::function<void()> nextStep)
{
    RunNext("the reward for a finished hospital", nextStep);
}

void TopbarStars::CheckShowRewardKey(std::function<void()> nextStep)
{
    RunNext("the box for keys", nextStep);
}

bool TopbarStars::HasBubble()
{
    const auto bubble = Templates::Find("book/info-star");
    return bubble && bubble->Get<InfoStar>();
}

void TopbarStars::OnClickBtnStars()
{
    NotBuilt("the star bubble");
}
