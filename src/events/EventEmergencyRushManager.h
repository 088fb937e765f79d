#pragma once

#include "events/APIEmergencyRush.h"
#include "events/DataEmergencyRush.h"
#include "events/EventValue.h"
#include "events/TableEventEmergencyRushReward.h"

enum class WARNING_TYPE;

// Its two boards.
enum class RushBoard
{
    Best, // single run
    Total // of all runs
};

// The rules of the Emergency Rush: runs in a hospital that the game server names, for two boards.
class EventEmergencyRushManager
{
public:
    using Value = EventValue<EventEmergencyRushManager, ModelEventEmergencyRush>;
    static constexpr Value TotalScore{&ModelEventEmergencyRush::ScoreTotal};
    static constexpr Value BestScore{&ModelEventEmergencyRush::BestScore};
    static constexpr Value ScoreNeedPush{&ModelEventEmergencyRush::ScoreNeedPush};
    static constexpr Value JoinEvent{&ModelEventEmergencyRush::JoinEvent};
    static constexpr Value JoinEventLeaderBoard{&ModelEventEmergencyRush::JoinEventLeaderBoard};
    static constexpr Value ClaimDone{&ModelEventEmergencyRush::FirstTimeShowIntro};
    static constexpr Value RankBestScore{&ModelEventEmergencyRush::RankBestScore};
    static constexpr Value RankTotalScore{&ModelEventEmergencyRush::RankScoreTotal};
    static constexpr Value ClaimRewardBest{&ModelEventEmergencyRush::ClaimRewardBest};
    static constexpr Value ClaimRewardTotal{&ModelEventEmergencyRush::ClaimRewardTotal};

    static const Value& Score(RushBoard board);
    static const Value& Rank(RushBoard board);
    static const Value& Claimed(RushBoard board);

    static ModelEventEmergencyRush Current(); // all 0 at first
    static void Save(const ModelEventEmergencyRush& record);

    static int ID();      // 0: there was none yet
    static int IDEvent(); // the hospital that it is played in
    static std::string TimeStart(), TimeEnd();

    static inline bool isLoadEventDone = false; // the server was asked and named an event
    static inline int score = 0;                // of the running level
    static EventBoard::Rows& Board(RushBoard board);

    static bool CanShowEvent(); // it runs
    static bool CanShowButton();
    static bool CanClaimGift(); // it is over, and the player's part in it isn't paid
    static bool CanShowNoti();
    static bool CanAutoShowPopupEmergencyRushManager();
    static bool IsUnlocked();
    static int LevelOfHospital(); // from which its hospital takes part; 0 without an event
    static bool IsHospitalUnlocked();
    static int SecondsToEnd();

    static void GetData(); // asks the server which event there is
    static bool NeedsData();

    // Tells what stood in the way; empty when all went well.
    using Done = std::function<void(std::optional<WARNING_TYPE> problem)>;
    static void JoinGroup(Done done = {});
    static void JoinAgain(); // as somebody else, with the same runs

    static void AddScore(int coins);
    static void PushScore(std::function<void()> done = {}); // which runs whatever comes of it
    static void SendWaiting();                              // runs that the server doesn't know yet
    static void GetLeaderBoard(RushBoard board, Done done);

    // What the position gets; nothing for none.
    static std::vector<GameRewardItem> Rewards(RushBoard board, int rank);
    static int Bracket(int rank); // 0 to 4 for the reward boxes; -1 for no position
    // Grants what the player's position on that board is worth, once.
    static std::vector<GameRewardItem> Claim(RushBoard board);
    static void CheckReward(); // tells the server that it is claimed

private:
    static void Accept(const EventEndlessLevelConfig& event, bool runs);
    static void SendScore(std::function<void()> done);
    static void TakeBoard(RushBoard board, EventBoard::Rows rows);

    static inline bool isPushing = false;
};
