#pragma once

#include "events/APIEventRacing.h"
#include "events/DataEventRacing.h"
#include "events/EventValue.h"
#include "events/RaceScore.h"
#include "events/TableEventRacingGoal.h"
#include "events/TableEventRacingReward.h"

enum class WARNING_TYPE;

// The rules of the race between players. The game server announces it and keeps its board; levels bring the points.
class EventRacingManager
{
public:
    using Value = EventValue<EventRacingManager, ModelEventRacingData>;
    static constexpr Value ScoreERCurrent{&ModelEventRacingData::Score};
    static constexpr Value ERScoreNeedPush{&ModelEventRacingData::ScoreNeedPush};
    static constexpr Value ClaimState{&ModelEventRacingData::ClaimState};
    static constexpr Value JoinEvent{&ModelEventRacingData::JoinEvent};
    static constexpr Value FirstTimeShowIntro{&ModelEventRacingData::FirstTimeShowIntro};
    static constexpr Value ClaimBoxRankTop{&ModelEventRacingData::ClaimBoxRankTop};
    static constexpr Value ScoreOld{&ModelEventRacingData::ScoreOld};
    static constexpr Value JoinEventLeaderBoard{&ModelEventRacingData::JoinEventLeaderBoard};

    static ModelEventRacingData Current(); // all 0 at first
    static void Save(const ModelEventRacingData& record);

    static int ID();      // 0: there was none yet
    static int IDEvent(); // what it counts
    static std::string TimeShowFrom(), TimeStart(), TimeEnd(), TimeShowTo();

    static inline bool isLoadEventDone = false; // the server was asked and named a race
    static inline int score = 0;                // points of the running level
    static inline EventBoard::Rows ListItemLeaderBoard;

    // The race is announced, then runs, then shows its results.
    static bool CheckNonePoint();
    static bool CanPlayEvent();
    static bool CanShowEventPopup(); // announced or running
    static bool CanShowButton();     // in any of the three
    static bool CanClaimGift();      // it is over, for however long
    static bool TakesPart() { return CanPlayEvent() && JoinEvent() == 1; }
    static int CountTime(std::string_view time);
    static int SecondsToEnd() { return CountTime(TimeEnd()); }

    static void GetData(); // asks the server which race there is
    static bool NeedsData();

    // Tells what stood in the way; empty when all went well.
    using Done = std::function<void(std::optional<WARNING_TYPE> problem)>;
    static void JoinGroup(Done done = {});
    static void JoinAgain(); // as somebody else, with the same points

    static void AddScore(RaceScore kind, int points);
    static void CountServed(int item); // of which only medicines count
    static void PushScore();           // of the level that was won
    static void SendScore();           // what the server doesn't know yet

    static void GetLeaderBoard(Done done);      // while it runs
    static void GetLeaderBoardFinal(Done done); // once it is over
    static int Rank() { return EventBoard::Rank(ListItemLeaderBoard); }

    // The chest for the final position. Without showing it is only found out whether there is one.
    static bool MayClaimRank();
    static bool HasRankChest() { return MayClaimRank() && !hasNoChest; }
    static void CheckReward(bool isShowReward, Done done = {});
    static const std::optional<ItemRanking>& itemRanking() { return _itemRanking; }
    static std::vector<GameRewardItem> RankRewards(int rank); // nothing for a position without a chest

    // The three chests on the way.
    static const EventRacingGoalData& GetGoalData();
    static int MilestoneTarget();                          // the score for the next one, or for the last
    static std::vector<GameRewardItem> MilestoneRewards(); // of the next one
    static bool CanClaimMilestone();
    static void ClaimMilestone();

private:
    static bool CheckTimeToTime(std::string_view start, std::string_view end);
    static void Accept(const EventRacingConfig& race);
    static void StartAnew();
    static void TakeBoard(const EventBoard::Rows& rows);
    static void ClaimReaward();

    static inline bool isPushing = false;
    static inline bool isClaiming = false, showsClaim = false;
    static inline bool GetRankFinal = false; // the final board is here
    static inline bool hasNoChest = false;   // the server has told the position, and it gets nothing
    static inline std::optional<ItemRanking> _itemRanking;
};
