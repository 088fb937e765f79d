/*
 * Holds one table of the things that are handed out, made or ordered, and answers questions about
 * it. Find goes by a thing's number, the others by a device's slot, a raw thing or an order. Find,
 * SupplyAt and MadeAt take the first row that fits, so the order of rows counts if two would.
 * Without a match the answer is null, 0, None or an empty list.
 */
#include "devices/Thing.h"

#include "gameplay/OrderKind.h"

#include <algorithm>

namespace
{
using Slot = DeviceSlot;

// A row says where a thing comes from, what it is made of, which machine is visited for it and
// which slot it pays like. Thing 15, for example, is made of 13 in the sterilizer. Fields that a
// row leaves out keep their defaults.
constexpr Thing kThings[] = {
    {.number = 1, .from = Slot::Ointment, .paysLike = Slot::Ointment},
    {.number = 3, .from = Slot::Bottles, .paysLike = Slot::Bottles},
    {.number = Thing::kSyringe, .from = Slot::Syringes, .paysLike = Slot::Syringes},
    {.number = 5, .from = Slot::Water, .paysLike = Slot::Water},
    {.number = 6, .from = Slot::Pills, .paysLike = Slot::Pills},
    {.number = 9, .from = Slot::Forceps, .paysLike = Slot::Forceps},
    {.number = 13, .from = Slot::ThirdTools, .paysLike = Slot::ThirdTools},
    {.number = 16, .from = Slot::FourthShelf, .paysLike = Slot::ThirdTools},

    {.number = 15, .from = Slot::Sterilizer, .madeOf = 13, .paysLike = Slot::Sterilizer},
    {.number = 14, .from = Slot::Sterilizer, .madeOf = 9, .paysLike = Slot::Sterilizer},
    {.number = Thing::kCleanSyringe, .from = Slot::Sterilizer, .madeOf = Thing::kSyringe, .paysLike = Slot::Sterilizer},
    {.number = 17, .from = Slot::Separator, .madeOf = 6},
    {.number = OrderKind::kFullTube, .from = Slot::Oxygen, .madeOf = OrderKind::kEmptyTube},

    {.number = OrderKind::kScan, .visited = Slot::Scanner, .paysLike = Slot::Scanner},
    {.number = OrderKind::kSecondScan, .visited = Slot::SecondScanner},
    {.number = OrderKind::kInhaler, .visited = Slot::SingleOrder},
    {.number = OrderKind::kEcg, .visited = Slot::ECG, .paysLike = Slot::ECG},

    {.number = OrderKind::kRecord, .paysLike = Slot::RecordDesk},
    {.number = OrderKind::kSample, .paysLike = Slot::TestCounter},

    {.number = OrderKind::kRecords, .from = Slot::RecordDesk, .paysLike = Slot::RecordDesk, .isResult = true},
    {.number = OrderKind::kResults, .from = Slot::TestCounter, .paysLike = Slot::TestCounter, .isResult = true},
    {.number = OrderKind::kEcgResults, .from = Slot::ECG, .paysLike = Slot::ECG, .isResult = true},
    {.number = OrderKind::kEvaluatedResults,
     .from = Slot::EvaluationDesk,
     .paysLike = Slot::EvaluationDesk,
     .isResult = true},
};
}

std::span<const Thing> Thing::All()
{
    // The span looks into the table itself, which lasts as long as the program.
    return kThings;
}

const Thing* Thing::Find(int number)
{
    // The row of a result is matched through OrderKind::IsOneOf, the other rows by their exact
    // number.
    const auto is = [number](const Thing& thing)
    { return thing.isResult ? OrderKind::IsOneOf(thing.number, number) : thing.number == number; };
    const auto found = std::ranges::find_if(kThings, is);
    // In an array the position found is a plain pointer, so it can be returned as it is and stays
    // valid.
    return found == std::end(kThings) ? nullptr : found;
}

DeviceSlot Thing::MachineFor(int order)
{
    const Thing* const thing = Find(order);
    return thing ? thing->visited : DeviceSlot::None;
}

int Thing::SupplyAt(DeviceSlot slot)
{
    const auto lies = [slot](const Thing& thing) { return thing.IsSupply() && thing.from == slot; };
    const auto found = std::ranges::find_if(kThings, lies);
    return found == std::end(kThings) ? 0 : found->number;
}

std::vector<int> Thing::NeededAt(DeviceSlot slot)
{
    std::vector<int> needs;
    // Raw things come in the order of the table: for the sterilizer 13, 9 and then the syringe.
    for (const Thing& thing : kThings)
        if (thing.from == slot && thing.madeOf != 0)
            needs.push_back(thing.madeOf);
    return needs;
}

int Thing::MadeAt(DeviceSlot slot, int raw)
{
    // Without the test for 0, a raw thing of 0 would match a supply, which is made of nothing. The
    // separator with 6 gives 17.
    const auto isMade = [=](const Thing& thing) { return raw != 0 && thing.from == slot && thing.madeOf == raw; };
    const auto found = std::ranges::find_if(kThings, isMade);
    return found == std::end(kThings) ? 0 : found->number;
}
