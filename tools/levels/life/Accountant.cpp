/*
 * Keeps books from the analytics events and holds them against the game's own state. Note sorts an
 * event into money, presents and wins as it comes; Look then compares purse, keys, level and
 * popup, and clears what was counted for the frame. CheckPresents compares the sums booked for
 * presents with what the tables say they hold. The books lie in the witness's record and outlast
 * this object, so a difference that arises between two starts is seen too.
 */
#include "life/Accountant.h"

#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameRewards.h"
#include "foundation/GameSetting.h"
#include "foundation/TableHospitals.h"
#include "levelflow/GameWinController.h"
#include "map/StarRewards.h"

namespace
{
constexpr const char *kForStars = "Reward_Rank", *kForHospital = "Reward_Hos";

// "Reward_Rank2" after "Reward_Rank" gives 2. Another start gives -1, and a right start without a
// number behind it gives 0, which NotePresent takes for a key box.
int NumberAfter(const std::string& text, std::string_view start)
{
    return text.starts_with(start) ? std::atoi(text.c_str() + start.size()) : -1;
}

// Coins, gems and boosters are; clothes, lives and keys aren't.
bool IsReported(REWARD_TYPE type)
{
    return type == REWARD_TYPE::COIN || type == REWARD_TYPE::GEM || GameRewards::BoosterOf(type);
}

// Leaves out gifts that no booked event tells of, or Compare would miss them in what was given.
int SumOf(const std::vector<GameRewardItem>& gifts)
{
    int sum = 0;
    for (const GameRewardItem& gift : gifts)
        sum += IsReported(gift.type) ? gift.quantity : 0;
    return sum;
}

const DataWorldmap& Map()
{
    return DataManager::GetDataWorldmap(GameSetting::IDWorldMap);
}
}

Accountant::Accountant(Witness& witness) : witness(witness), books(witness.Record().books)
{
    Analytics::SendTo([this](const std::string& event, const Parameters& parameters) { Note(event, parameters); });
}

Accountant::~Accountant()
{
    // The listener holds this object's address, so it has to go with it.
    Analytics::SendTo({});
}

void Accountant::Note(const std::string& event, const Parameters& parameters)
{
    const auto text = [&](const char* key)
    {
        // A missing key reads as an empty text, and as a number that is 0.
        const auto found = parameters.find(key);
        return found == parameters.end() ? std::string() : found->second;
    };
    const int change = std::atoi(text("ValueChange").c_str());
    const std::string type = text("Type");
    if (event == "CoinChange" || event == "GemChange")
    {
        NoteMoney(event, change, type == "FORCESET");
        // Money names its reason under Definition, boosters under Detail.
        NotePresent(text("Definition"), change);
        if (event == "CoinChange")
            NoteWin(text("Definition"), change);
    }
    else if (event == "BoostChange" && type == "EARN")
        NotePresent(text("Detail"), change);
    else if (event == "BoostChange" && type == "SPENT")
        ++witness.Row().boostersUsed;
}

void Accountant::NoteMoney(const std::string& event, int change, bool isSet)
{
    const bool coins = event == "CoinChange";
    TenLevels& row = witness.Row();
    int& balance = coins ? books.coins : books.gems;
    // A set replaces the balance. Otherwise it stops at zero: 50 and a change of -80 give 0, while
    // the row still counts 80 as spent.
    balance = isSet ? change : std::max(balance + change, 0);
    if (change > 0)
        (coins ? row.coinsEarned : row.gemsEarned) += change;
    else
        (coins ? row.coinsSpent : row.gemsSpent) -= change;
}

void Accountant::NotePresent(const std::string& reason, int amount)
{
    const auto hospital = static_cast<std::size_t>(GameSetting::IDHospital());
    // Ranks go up to Books::kRanks; at() throws for a higher one or for a hospital without a
    // place.
    if (const int rank = NumberAfter(reason, kForStars); rank > 0)
        books.forStars.at(hospital).at(static_cast<std::size_t>(rank)) += amount;
    else if (rank == 0)
        ++boxesPaid;
    // The number is that of the hospital before: "Reward_Hos2" is booked for hospital 3.
    if (const int before = NumberAfter(reason, kForHospital); before > 0)
        books.forHospital.at(static_cast<std::size_t>(before + 1)) += amount;
}

// An advert may add to it later.
void Accountant::NoteWin(const std::string& reason, int coins)
{
    if (reason == "Reward_Gamewin" || reason.starts_with("Reward_EndLess_"))
    {
        // A win starts the pay anew, and adverts add to it: 100 and then 100 more make 200, which
        // the popup has to show.
        ++winsPaid;
        pay = coins;
    }
    else if (reason == "Reward_AdsGamewin" || reason == "Reward_RewardAdsUpgrade")
        pay += coins;
}

void Accountant::Look()
{
    ComparePurse();
    CheckKeys();
    CheckLevel();
    CheckWin();
    // Last, since the checks for keys and level need both counts. They cover what was paid since
    // the last Look.
    winsPaid = boxesPaid = 0;
}

void Accountant::ComparePurse()
{
    const int coins = Map().CurrentCoin(), gems = DataManager::m_DataCurrency().CurrentGem();
    // There is nothing to compare with until the books have begun. Afterwards they take over the
    // real purse, so one difference is told once and not in every later frame.
    if (books.begun && (coins != books.coins || gems != books.gems))
        witness.Tell("the purse holds " + std::to_string(coins) + " coins and " + std::to_string(gems) +
                     " gems, but by what was told it would be " + std::to_string(books.coins) + " and " +
                     std::to_string(books.gems));
    books.begun = true;
    books.coins = coins;
    books.gems = gems;
}

void Accountant::CheckKeys()
{
    const int keys = Map().TotalKeys();
    // Keys must go down exactly when a box is paid, both between the same two Looks. Either one
    // alone is told.
    if ((keys < books.keys) != (boxesPaid > 0))
        witness.Tell(boxesPaid > 0 ? "a key box was given for nothing" : "keys were taken, and no box came");
    books.keys = keys;
}

void Accountant::CheckLevel()
{
    const int level = GameData::OnGetLevel();
    // A level may stay or go up by one with exactly one win paid: 7 to 8 with one win passes, 7 to
    // 9 or 7 to 8 without a win is told.
    if (level != books.level && (level != books.level + 1 || winsPaid != 1))
        witness.Tell("level " + std::to_string(books.level) + " became " + std::to_string(level) + " with " +
                     std::to_string(winsPaid) + " wins paid");
    books.level = level;
}

// What the popup of a won level has counted up to.
void Accountant::CheckWin()
{
    constexpr int kStands = 30; // frames
    const auto popup = GameWinController::Instance;
    const std::string now = popup && popup->coin->Object()->ActiveInTree() ? popup->coin->txtNumber->Text() : "";
    steady = now == shown ? steady + 1 : 0;
    shown = now;
    // The number counts up, so it is compared when it has stood still for 30 frames. The exact
    // match makes that once for each time it comes to rest, and a closed popup gives an empty
    // text, which is passed over.
    if (steady == kStands && !now.empty() && std::atoi(now.c_str()) != pay)
        witness.Tell("the popup shows " + now + " coins, but " + std::to_string(pay) + " were paid");
}

void Accountant::CheckPresents()
{
    for (const HospitalItemData& row : GameConfigManager::Instance->tableHospitals.At(GameSetting::IDWorldMap))
    {
        const auto hospital = static_cast<std::size_t>(row.ID);
        // The books have no place for hospitals above Books::kHospitals.
        if (hospital >= books.forHospital.size())
            continue;
        const std::string name = "of hospital " + std::to_string(row.ID);
        Compare("gift " + name, books.forHospital[hospital], SumOf(RewardsOf(row.IDReward, row.Reward)),
                DataManager::GetDataHospital(row.ID).HospitalGift() == 1);
        for (int rank = 1; rank <= StarRewards::kRanks; ++rank)
            Compare("present " + std::to_string(rank) + " for the stars " + name,
                    books.forStars[hospital].at(static_cast<std::size_t>(rank)),
                    SumOf(StarRewards::GiftsOf(row.ID, rank)), StarRewards::IsTaken(row.ID, rank));
    }
}

void Accountant::Compare(const std::string& what, int given, int held, bool taken)
{
    // A taken present must have given just what it holds, any other nothing. With 50 held and
    // taken, both 0 and 100 given are told.
    if (given != (taken ? held : 0))
        witness.Tell("the " + what + " holds " + std::to_string(held) + (taken ? ", is taken" : ", isn't taken") +
                     ", and " + std::to_string(given) + " was given");
}
