/*
 * Shows a badge and, on a tap, a bubble that says what was needed for it. The badge hands its
 * achievement and level to the shared bubble, which looks the target up in the game's table and
 * then appears above the badge.
 */
#include "social/ItemAchieSocial.h"

#include "draw/Picture.h"
#include "foundation/AudioManager.h"
#include "foundation/GameConfigManager.h"
#include "retention/TableAchievement.h"

namespace
{
// What had to be reached; 0 where the table has no such level.
int TargetOf(int achievement, int level)
{
    constexpr int kPlayedTime = 20, kHour = 3600;
    const auto& rows = GameConfigManager::Instance->tableAchievement.datas;
    // Achievements and levels count from 1 but are stored from 0: achievement 3 at level 2 reads
    // rows[2] and levels[1].
    if (achievement < 1 || achievement > static_cast<int>(rows.size()))
        return 0;
    const auto& levels = rows[static_cast<std::size_t>(achievement - 1)].ListLevel;
    if (level < 1 || level > static_cast<int>(levels.size()))
        return 0;
    const int target = levels[static_cast<std::size_t>(level - 1)];
    // Played time is stored in seconds and shown in whole hours: 7200 gives 2, and 5400 gives 1.
    return achievement == kPlayedTime ? target / kHour : target;
}
}

void BubbleInfoAchie::OnCreate()
{
    Get<Button>()->AddListener([this] { Object()->Active(false); });
}

void BubbleInfoAchie::SetUI(int achievement, int level)
{
    const std::string target = std::to_string(TargetOf(achievement, level));
    txtNameAchie->Term("Achievement/Content" + std::to_string(achievement), {{"0", target}});
    // The level has been reached, so both sides are the target: 50 reads "50/50".
    txtScore->Text(target + "/" + target);
}

void ItemAchieSocial::SetUIAchie(int achievement, int level, const Ref<BubbleInfoAchie>& shared)
{
    constexpr float kAbove = 1.3f; // world units
    const std::string icon = "AchievementIcon/Icon" + std::to_string(achievement);
    if (Pictures::Find(icon)) // a server may know more than there are
        imgAchie->Sprite(icon);
    // Runs long after this call, so it holds copies of the numbers and of the Ref.
    const auto explain = [this, achievement, level, shared]
    {
        AudioManager::PlaySoundClickBtn();
        shared->SetUI(achievement, level);
        shared->Object()->Position(Object()->Position() + Vec2{0, kAbove});
        shared->Object()->Active(true);
    };
    Get<Button>()->AddListener(explain);
}
