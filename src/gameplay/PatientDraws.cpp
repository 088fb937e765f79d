/*
 * Draws a batch of patients in advance: how many orders each has, which specialty he needs, and
 * whether he is sick or comes for a check-up. RandomListCus fills these lists; RandomOrderCus
 * turns drawn orders into the things asked for. Specialties and orders are drawn without putting
 * back, from bags that are refilled when they run out, so that the level's proportions hold over
 * time. What is left in those bags carries over to the next batch.
 */
#include "gameplay/PatientDraws.h"

#include "core/Random.h"
#include "data/GameData.h"
#include "foundation/GameSetting.h"
#include "tutorial/TutorialManage.h"

namespace
{
constexpr int kSpecialties = 5;
constexpr int kSick = 0, kCheckup = 1;
constexpr int kOneTimePlayerLevel = 11; // a tutorial there shows one order at a time
constexpr int kMostDrawsOfGroups = 20;

// Takes one out of a kind that has some left, each such kind being as likely. -1 when all are used up.
int DrawKind(std::vector<int>& left)
{
    // The counts do not weigh: {9, 0, 1} gives kind 0 or 2 with the same chance, so small counts
    // tend to run out early.
    std::vector<int> kinds;
    for (std::size_t kind = 0; kind < left.size(); ++kind)
        if (left[kind] > 0)
            kinds.push_back(static_cast<int>(kind));
    if (kinds.empty())
        return -1;
    const int kind = Random::Pick(kinds);
    --left[static_cast<std::size_t>(kind)];
    return kind;
}

// Orders are numbered by how many things they ask for: up to 199 one, from 201 two, from 301 three.
std::size_t KindOf(int order)
{
    return order < 200 ? 0 : order < 300 ? 1 : 2;
}

int At(const std::vector<int>& numbers, std::size_t index)
{
    // A level may list fewer numbers than are asked for; the missing ones count as 0.
    return index < numbers.size() ? numbers[index] : 0;
}

const std::vector<int>& Group(int order)
{
    // The last two digits choose the group: 201 leads to Group1 and 302 to Group2. The empty list
    // is static because it is returned by reference.
    static const std::vector<int> none;
    switch (order % 100)
    {
    case 1:
        return GameSetting::Group1;
    case 2:
        return GameSetting::Group2;
    case 3:
        return GameSetting::Group3;
    default:
        return none;
    }
}
}

void PatientDraws::LoadLevelUnlockItem()
{
    auto& bag = GameSetting::Lst_Sick;
    bag.clear();
    // Two, no and one doctor in the first three specialties put 1, 1, 3 into the bag.
    for (int specialty = 1; specialty <= kSpecialties; ++specialty)
        bag.insert(bag.end(), static_cast<std::size_t>(GameData::GetDataDoctor(specialty).numDoctor), specialty);
}

void PatientDraws::RandomListCus()
{
    // RandomSick draws as many entries as RandomList has made, so this order matters.
    RandomList();
    RandomSick();
    Lst_ALLTypeCus.clear();
    AddTypeCus(GameSetting::Check, 0);
    // Orders left over from the batch before are used up first.
    for (std::size_t kind = 0; kind < 3; ++kind)
        if (OrdersOf(kind).empty())
            FillOrders(OrdersOf(kind), kind);
    if (listNumOrder.empty())
        listNumOrder = GameSetting::NumOrder;
}

void PatientDraws::RandomList()
{
    // With AllCus 10 and CusOrder {4, 3, 0} this gives {3, 4, 3}. The first patient takes one of
    // the middle count, and the other nine draws use up {3, 3, 3}.
    const auto& orders = GameSetting::CusOrder;
    // A number that nobody has leaves no gap: the next one takes its place.
    std::vector<int> left{GameSetting::AllCus - At(orders, 0) - At(orders, 1) - At(orders, 2), At(orders, 0)};
    for (const std::size_t kind : {1u, 2u})
        if (At(orders, kind) > 0)
            left.push_back(orders[kind]);

    const bool onlyOne = GameData::OnGetLevel() == kOneTimePlayerLevel && !TutorialManage::HasTutorial("GamePlay111-1");
    Lst_AllNumCusOrder = {1}; // so that the first patient of a batch keeps the nurse busy
    --left[1];
    while (static_cast<int>(Lst_AllNumCusOrder.size()) < GameSetting::AllCus)
        Lst_AllNumCusOrder.push_back(onlyOne ? 1 : std::max(DrawKind(left), 0));
}

void PatientDraws::RandomSick()
{
    auto& bag = GameSetting::Lst_Sick;
    Lst_AllSick.clear();
    while (Lst_AllSick.size() < Lst_AllNumCusOrder.size())
    {
        if (bag.empty())
            LoadLevelUnlockItem();
        if (bag.empty())
            bag.push_back(1); // nobody is hired yet
        const int index = NextSick();
        Lst_AllSick.push_back(bag[static_cast<std::size_t>(index)]);
        bag.erase(bag.begin() + index);
    }
    // MayFollow compares the first patient of the next batch with this.
    idSickLast = Lst_AllSick.back();
}

int PatientDraws::NextSick() const
{
    const auto& bag = GameSetting::Lst_Sick;
    std::vector<int> fitting;
    for (std::size_t index = 0; index < bag.size(); ++index)
        if (MayFollow(bag[index]))
            fitting.push_back(static_cast<int>(index));
    // The result is a place in the bag, not a specialty. If nothing fits, any place will do, so
    // the bag must not be empty.
    return fitting.empty() ? Random::Int(static_cast<int>(bag.size())) : Random::Pick(fitting);
}

bool PatientDraws::MayFollow(int sick) const
{
    if (Lst_AllSick.empty())
        return sick != idSickLast;
    if (GameData::GetDataDoctor(sick).numDoctor < 2)
        return sick != Lst_AllSick.back();
    // After 2, 1, 2 another 2 is refused; after 1, 3, 2 it is allowed. The minimum keeps shorter
    // lists in range.
    const auto lastThree = Lst_AllSick.end() - std::min<std::ptrdiff_t>(3, std::ssize(Lst_AllSick));
    return std::count(lastThree, Lst_AllSick.end(), sick) < 2;
}

void PatientDraws::AddTypeCus(int numCheck, int numTypeCus)
{
    const auto& waves = GameSetting::ListCusWays;
    const float firstWave = waves.empty() ? 1 : waves.front();
    int sick = GameSetting::AllCus - GameSetting::Check, checkups = numCheck;
    int run = numTypeCus; // of sick ones since the last check-up
    while (sick > 0 || checkups > 0)
    {
        const bool mayCheckup = sick <= 0 || Random::Int(2) == 1;
        // Except in first place, a check-up waits for a run of firstWave sick ones. Once the sick
        // ones are used up, the remaining check-ups follow one another.
        const bool due = Lst_ALLTypeCus.empty() || static_cast<float>(run) >= firstWave || sick <= 0;
        if (mayCheckup && due && checkups > 0)
        {
            Lst_ALLTypeCus.push_back(kCheckup);
            --checkups;
            run = 0;
            continue;
        }
        Lst_ALLTypeCus.push_back(kSick);
        --sick;
        // After a check-up the run starts with the first lost toss. Sick ones added before that
        // are not counted, which widens the gap by chance.
        if (!mayCheckup || run > 0)
            ++run;
    }
}

void PatientDraws::AddTypeCusTut(int idOrder)
{
    Lst_ALLTypeCus.clear();
    if (idOrder == kCheckup)
    {
        Lst_ALLTypeCus.push_back(kCheckup);
        // The run starts at 1, so with a first wave of 3, two sick ones are enough before the next
        // check-up may come.
        return AddTypeCus(GameSetting::Check - 1, 1);
    }
    AddTypeCus(GameSetting::Check, 0);
    const auto firstSick = std::find(Lst_ALLTypeCus.begin(), Lst_ALLTypeCus.end(), kSick);
    // Swapping keeps the number of each type as it was drawn.
    if (idOrder == kSick && firstSick != Lst_ALLTypeCus.end())
        std::iter_swap(firstSick, Lst_ALLTypeCus.begin());
}

std::vector<int>& PatientDraws::OrdersOf(std::size_t kind)
{
    return kind == 0 ? ListOrder1 : kind == 1 ? ListOrder2 : ListOrder3;
}

void PatientDraws::FillOrders(std::vector<int>& orders, std::size_t kind)
{
    for (const int order : GameSetting::List_ID_Order)
        if (KindOf(order) == kind)
            orders.push_back(order);
}

int PatientDraws::RandomOrder()
{
    // Each draw lowers the count of its kind, and a new round starts when all are used up.
    int kind = DrawKind(listNumOrder);
    if (kind < 0)
    {
        listNumOrder = GameSetting::NumOrder;
        kind = std::max(DrawKind(listNumOrder), 0);
    }
    auto& orders = OrdersOf(static_cast<std::size_t>(kind));
    if (orders.empty())
        FillOrders(orders, static_cast<std::size_t>(kind));
    if (orders.empty()) // the level has none of that kind
        return Random::Pick(GameSetting::List_ID_Order);
    const int index = Random::Int(static_cast<int>(orders.size()));
    const int order = orders[static_cast<std::size_t>(index)];
    orders.erase(orders.begin() + index);
    return order;
}

void PatientDraws::RemoveOrder(int idOrder)
{
    const std::size_t kind = KindOf(idOrder);
    auto& orders = OrdersOf(kind);
    const auto found = std::find(orders.begin(), orders.end(), idOrder);
    if (found == orders.end())
        return;
    // An order given out in another way counts as drawn, so both its entry and one of its kind go.
    orders.erase(found);
    --listNumOrder.at(kind);
}

void PatientDraws::RandomOrderCus(std::vector<int>& ListOrderGroup, int IdOrder, const std::vector<int>& ListOrder)
{
    for (int draw = 0; draw < kMostDrawsOfGroups; ++draw)
    {
        // IdOrder 0 asks for nothing special. Another value is tried once; if its group is empty,
        // the next draws are random.
        const int order = IdOrder != 0 && draw == 0 ? IdOrder : RandomOrder();
        if (order < 200)
            return ListOrderGroup.push_back(order);
        if (!ListOrder.empty())
        {
            ListOrderGroup.insert(ListOrderGroup.end(), ListOrder.begin(), ListOrder.end());
            return;
        }
        const std::vector<int>& group = Group(order);
        // 302 gives three picks from Group2, and the same thing may come up more than once. An
        // empty group adds nothing, and another order is drawn.
        for (int thing = 0; thing < order / 100 && !group.empty(); ++thing)
            ListOrderGroup.push_back(Random::Pick(group));
        if (!group.empty())
            return;
    }
    ListOrderGroup.push_back(GameSetting::List_ID_Order.front()); // its groups are all empty
}

std::vector<int> PatientDraws::ThingsOf(int order)
{
    // Unlike RandomOrderCus, this leaves the bags as they are and does not draw another order when
    // the group is empty.
    const std::vector<int>& group = Group(order);
    if (order < 200 || group.empty())
        return {order < 200 ? order : GameSetting::List_ID_Order.front()};
    std::vector<int> things;
    for (int thing = 0; thing < order / 100; ++thing)
        things.push_back(Random::Pick(group));
    return things;
}
