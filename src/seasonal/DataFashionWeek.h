#pragma once

#include "data/DataKey.h"
#include "data/DataManagerBase.h"
#include "data/FashionKeys.h"
#include "seasonal/EventPack.h"

struct FashionWeek;
struct FashionWeekConfig;
struct FashionWeekData;

// The current Fashion Week and the player's part in it: emeralds raise his rank, and each rank opens a present.
class DataFashionWeek final : public DataManagerBase
{
public:
    // A value of the running event; the next one begins at 0 again.
    class EventInt
    {
    public:
        EventInt(DataFashionWeek* week, const char* key) : week(week), key(key) {}
        int operator()() const { return week->GetInt(Name(), 0); }
        void operator()(int value) const { week->SetInt(Name(), value); }

    private:
        friend DataFashionWeek;
        std::string Name() const { return week->OfEvent(key); }

        DataFashionWeek* week;
        const char* key;
    };

    static inline bool ShowFashinWeek = false; // the server has told about it since the game was started
    static inline bool isPass1Level = false;   // the same for a level won during it

    std::string StorageKeyPrefix() const override { return DataKey::DataCategory::FashionWeek; }

    // From now on this is the event. What the player has in another one stays there.
    void Begin(const FashionWeekConfig& week);
    void GoOn();     // nobody told: the one that is known lasts until its end
    void CheckEnd(); // then what was reached or paid for there comes by itself

    // The event, as it was announced
    int ID() { return GetInt(DataKey::FashionKey::IDFSW); }
    int IDBundle() { return GetInt(DataKey::FashionKey::IDBundle); }
    int IDFashionWeek()
    {
        return GetInt(DataKey::FashionKey::IDFashionWeek);
    } // its number, which chooses track and packs
    std::string Time() { return GetString(DataKey::FashionKey::FSWTime); }
    std::string Timefrom() { return GetString(DataKey::FashionKey::Timefrom); }

    const EventInt AutoShowFashionweek{this, DataKey::FashionKey::AutoShowFashionweek};
    const EventInt AutoShowFashionweekIAP{
        this, DataKey::FashionKey::AutoShowFashionweekIAP}; // presents claimed since it was shown
    const EventInt AutoShowFashionweekIAPEmerald{this, DataKey::FashionKey::AutoShowFashionweekIAPEmerald}; // likewise
    const EventInt IntroFashionweek{this, DataKey::FashionKey::IntroFashionweek};
    const EventInt HowToPlayFashionweek{this, DataKey::FashionKey::HowToPlayFashionweek};
    const EventInt SetFashionweekIAP{
        this, DataKey::FashionKey::SetFashionweekIAP}; // the highest pack that he has; 3 is the free one

    static bool CanShowButton();
    static bool CanTakePurchase();     // it is on: what was paid for one is for this one
    static int GetTimeCountDown();     // seconds; -1 without an end
    static int IDFashion();            // of the month's outfit
    static const FashionWeek& Month(); // its rules

    int EmeraldRank();
    int GetcollectEmerald();
    void SetcollectEmerald(int value); // adds them
    static const std::vector<FashionWeekData>& Track();
    bool IsComplete();
    int Wanted(); // emeralds for the next rank; 0 at the last one

    bool CanClaim(int level);
    bool IsClaimed(int level);
    std::optional<int> FirstToClaim(); // the level of the first present that waits
    bool CanClaimReward() { return FirstToClaim().has_value(); }
    void SetDataClaim(int level);

    // Emeralds for using a booster
    void SetExcFreeze();
    void SetExcInstantCare();
    void SetExcAutoBed();
    void SetExcDoubleSpeed();
    void SetExcDoubleSkill();
    void SetExcDoubleEarning();
    void SetExcSuperMachine();
    void SetExcPass1level(); // for a won level

    bool DownDoneFashionWeek(); // the event's pack is there
    // A template of the event's pack; empty when it isn't there.
    Ref<GameObject> LoadObject(const std::string& name);

private:
    std::string OfEvent(std::string_view key) { return OfEvent(key, ID()); }
    static std::string OfEvent(std::string_view key, int event);
    void Forget(int event);
    void GiveWhatWaits();
    std::vector<int> Claimed();
    void Earn(int FashionWeek::*amount);
    void LoadRank();
    bool UseTrack(int number);
    void Fetch(const FashionWeekConfig& week) const;

    EventPack pack;
};

DataFashionWeek& Week(); // of the player's save
