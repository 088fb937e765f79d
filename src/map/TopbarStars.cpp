/*
 * Draws the progress of a hospital's decoration as three star segments and a bar, and hands out
 * star and key rewards with their show. A reward is first taken and then shown by a routine that
 * runs on the map, waits a little and opens the box. The caller's next step goes along to that
 * box, or runs at once if there is no reward or no map. Where a star reward comes without a next
 * step, AfterStarBox takes its place and looks for more to build.
 */
#include "map/TopbarStars.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/SharedTables.h"
#include "hospital/SelectOptionController.h" // upwards: waits for who decorates
#include "map/BoxReward2020.h"
#include "map/InfoStar.h"
#include "map/KeyBox.h"
#include "map/MapController.h"
#include "map/ProgressDecoController.h"
#include "map/StarRewards.h"
#include "map/TopbarMapController.h"
#include "popups/TapBlocker.h"
#include "retention/AchievementController.h" // upwards: opens the book at what can be built
#include "scene/Templates.h"
#include "tutorial/TutorialManage.h"

namespace
{
// Even one star is seen.
float FillOf(int stars, int of)
{
    // One star of 10 would be a tenth but fills a quarter, 5 fill half, and more than 10 stay at
    // full. If the size is 0, any star fills it.
    constexpr float kLeast = 0.25f;
    if (stars <= 0 || of <= 0)
        return stars > 0 ? 1.f : 0.f;
    return std::clamp(static_cast<float>(stars) / static_cast<float>(of), kLeast, 1.f);
}

// The first star is a good step, and the last one fills the bar.
float BarOf(int stars, int of)
{
    // With 5 stars to reach, 1 gives 0.22, 3 give 0.22 + 0.78 * 2 / 4 = 0.61, and 5 give 1. A size
    // of 1 is caught before the division by of - 1.
    constexpr float kFirst = 0.22f;
    if (stars <= 0)
        return 0;
    return stars == 1 || of <= 1 ? kFirst
                                 : kFirst + (1 - kFirst) * static_cast<float>(stars - 1) / static_cast<float>(of - 1);
}

using Next = std::function<void()>;

// The box takes types and quantities as two lists with a common index. Rank 0 is the key box,
// higher ranks are stars.
void OpenBox(int rank, const std::vector<GameRewardItem>& gifts, const Next& next)
{
    std::vector<int> types, quantities;
    for (const GameRewardItem& gift : gifts)
    {
        types.push_back(static_cast<int>(gift.type));
        quantities.push_back(gift.quantity);
    }
    UIController::InitRewardBoxDecor(rank, types, quantities, rank > 0, next);
}

// The player has the gifts already.
Routine ShowStarReward(StarReward reward, Next next)
{
    const TapBlocker blocker; // until the box is there
    while (SelectOptionController::IsOpen())
        co_await NextFrame{};
    co_await Seconds{0.667};
    // Ranks count from 1 and images from 0, so rank 3 moves the image at 2.
    const auto star = TopbarMapController::Instance->imgStar.at(static_cast<std::size_t>(reward.rank - 1));
    star->Object()->GetAbove<ClipPlayer>()->Play("Img_Goal1");
    co_await Seconds{1};
    OpenBox(reward.rank, reward.gifts, next);
}

// Takes its arguments by value, because the routine goes on after the caller has returned and
// references could dangle.
Routine ShowKeyBox(std::vector<GameRewardItem> gifts, Next next)
{
    const TapBlocker blocker; // until the box is there
    co_await Seconds{0.667};
    OpenBox(0, gifts, next);
}

// After a star there may be more to build.
Routine OfferMore()
{
    co_await Seconds{0.25};
    while (ProgressDecoController::Instance)
        co_await NextFrame{};
    if (!MapController::IsFree() || !AchievementController::CanAutoShowDeco())
        co_return;
    UIController::InitUIAchievement(
        [](Ref<AchievementController> book) { book->SelectTab(1); }, {}, {},
        []
        {
            // The lesson about stars comes only while hospital 1 is the latest unlocked, its
            // levels are passed and its last reward is not yet taken.
            if (DataManager::GetDataWorldmap(GameSetting::IDWorldMap).HospitalUnlocked() == 1 &&
                GameData::OnGetLevel() > GameSetting::TotalLevelHos(1) && !StarRewards::IsTaken(1, StarRewards::kRanks))
                TutorialManage::InitStepTutorial(true, TutorialOccasion::Stars);
        });
}

void AfterStarBox()
{
    // Looked up anew, since the map may be gone by the time the box is done.
    const auto map = MapController::Instance;
    if (!map)
        return;
    map->CheckFinishDecorHos({}, false);
    map->StartRoutine(OfferMore());
}

// Calling an empty std::function would throw.
void Run(const Next& next)
{
    if (next)
        next();
}
}

void TopbarStars::UpdateStars(bool isCheckReward, int, std::function<void()> nextStep)
{
    curentHosp = GameSetting::IDHospital();
    // A hospital without an entry in the table leaves the stars as they were drawn last.
    if (const StarDecor* const rewards = SharedTables::dictStarDecor.Find(curentHosp))
        Show(Progress(*rewards, curentHosp));
    const auto map = MapController::Instance;
    if (!isCheckReward)
        return;
    UIController::Instance->imgOverlay->Active(false); // since the purchase of what earned the star
    if (!map)
        return Run(nextStep);
    if (auto reward = StarRewards::Take(curentHosp))
        map->StartRoutine(ShowStarReward(std::move(*reward), nextStep ? std::move(nextStep) : AfterStarBox));
    else if (nextStep)
        nextStep();
    else
        map->StartRoutine(OfferMore());
}

TopbarStars::Shown TopbarStars::Progress(const StarDecor& rewards, int hospital)
{
    const DataHospital& data = DataManager::GetDataHospital(hospital);
    const std::array size{rewards.Star1, rewards.Star2, rewards.Star3};
    const int total = data.TotalStars();
    // The star count alone is enough here, even if the last reward is not marked as complete.
    if (data.CompleteStar3() == 1 || total >= size[0] + size[1] + size[2])
        return {{1, 1, 1}, 1};

    // The marks decide which segment is running, not the star count. With sizes 3, 5 and 7, the
    // first marked and 4 stars in all, reached is 1 and before becomes 3. That leaves 1 star of 5:
    // the segment is raised from 0.2 to 0.25 and the bar stands at 0.22.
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
    const auto map = MapController::Instance;
    // Without a map nothing is taken, as no routine could show it.
    auto reward = map ? StarRewards::TakeAll(GameSetting::IDHospital()) : std::nullopt;
    if (!reward)
        return Run(nextStep);
    TopbarMapController::Instance->UpdateCard();
    map->StartRoutine(ShowStarReward(std::move(*reward), nextStep ? std::move(nextStep) : AfterStarBox));
}

void TopbarStars::CheckShowRewardKey(std::function<void()> nextStep)
{
    const auto map = MapController::Instance;
    // While another box is open the keys are not touched, so they are still there for a later
    // call.
    if (!map || BoxReward2020::Instance || !KeyBox::IsFull())
        return Run(nextStep);
    TopbarMapController::Instance->animKey->Play();
    map->StartRoutine(ShowKeyBox(KeyBox::Take(), std::move(nextStep)));
}

// Only looks at the template and creates nothing; one without an InfoStar counts as missing.
bool TopbarStars::HasBubble()
{
    const auto bubble = Templates::Find("book/info-star");
    return bubble && bubble->Get<InfoStar>();
}

void TopbarStars::OnClickBtnStars()
{
    AudioManager::PlaySoundClickBtn();
    if (InfoStar::Instance)
        return InfoStar::Instance->Close();
    // A rank of 0 or less opens no bubble.
    const int hospital = GameSetting::IDHospital(), rank = StarRewards::Next(hospital);
    if (rank > 0)
        Templates::Create("book/info-star", TopbarMapController::Instance->groupStars)
            ->Get<InfoStar>()
            ->SetData(hospital, rank);
}
