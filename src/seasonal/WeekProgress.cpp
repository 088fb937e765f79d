#include "seasonal/WeekProgress.h"

#include "foundation/GameRewards.h"
#include "foundation/GameUtils.h"
#include "popups/UIConstants.h"
#include "seasonal/DataFashionWeek.h"
#include "seasonal/TableFashionWeekReward.h"

std::string WeekProgress::Text()
{
    return Week().IsComplete() ? "Completed"
                               : std::to_string(Week().GetcollectEmerald()) + "/" + std::to_string(Week().Wanted());
}

float WeekProgress::Part()
{
    const int wanted = Week().Wanted();
    return wanted > 0 ? static_cast<float>(Week().GetcollectEmerald()) / static_cast<float>(wanted) : 1;
}

SpriteName WeekProgress::PictureOf(const std::vector<GameRewardItem>& rewards)
{
    const SpriteName gift("ui/gift");
    auto shown = std::ranges::find_if(rewards, GameRewards::HoldsAnId, &GameRewardItem::type);
    if (shown == rewards.end() && rewards.size() == 1)
        shown = rewards.begin();
    if (shown == rewards.end())
        return gift;
    const SpriteName icon = GameUtils::GetRewardIcon(shown->type, REWARD_SIZE::LARGE, shown->quantity);
    return icon ? icon : gift;
}

void WeekProgress::Show()
{
    constexpr float kBright = 0.45f; // from here on the text stands on the filling
    if (bar)
        bar->Value(Part());
    if (fill)
        fill->Fill(Part());
    if (txtProgress)
    {
        txtProgress->Style(Part() >= kBright ? UIConstants::ButtonYellow : UIConstants::TextBlue);
        txtProgress->Term(Text());
    }
    const auto& track = DataFashionWeek::Track();
    const std::size_t next = std::min(static_cast<std::size_t>(Week().EmeraldRank()), track.size() - 1);
    if (!track.empty())
        imgReward->Sprite(PictureOf(track[next].Rewards));
}
