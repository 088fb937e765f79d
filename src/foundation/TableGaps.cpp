/*
 * Walks the delivered and the built-in JSON side by side, guided by the type of the table. At each
 * step it gathers the values from the same place of all rows, so rows are judged as a group: what
 * all built-in rows have is required, what some lack is optional. The gathered values are pointers
 * into the two documents, which must outlive the walk.
 */
#include "foundation/TableGaps.h"

#include <nlohmann/json.hpp>

namespace
{
// What stands at the same place of all rows.
using Values = std::vector<const Json*>;

Values Members(const Values& records, std::string_view name)
{
    // A member that is null counts as missing, on both sides.
    Values members;
    for (const Json* const record : records)
        if (const auto member = record->find(name); member != record->end() && !member->is_null())
            members.push_back(&*member);
    return members;
}

Values Items(const Values& lists)
{
    Values items;
    for (const Json* const list : lists)
        for (const Json& item : *list)
            items.push_back(&item);
    return items;
}

std::size_t Least(const Values& lists)
{
    // Needs at least one list, since the smallest of none can't be read; Compare returns before
    // this when either side is empty.
    return (*std::ranges::min_element(lists, {}, [](const Json* list) { return list->size(); }))->size();
}

void NeedMember(const Values& delivered, const Values& models, const std::string& name, const std::string& place)
{
    // If all 3 built-in rows have the member and 4 of 5 delivered ones do, the table is refused.
    // If one built-in row lacks it, nothing is demanded.
    if (Members(models, name).size() == models.size() && Members(delivered, name).size() < delivered.size())
        throw BadValue(place + name + " is missing");
}

void Compare(const Values& delivered, const Values& models, const ValueType& type, const std::string& place)
{
    if (delivered.empty() || models.empty())
        return;
    constexpr double kMost = 100'000'000; // sums of more would turn over
    if (std::ranges::any_of(delivered, [](const Json* value)
                            { return value->is_number() && std::abs(value->get<double>()) > kMost; }))
        throw BadValue(place + " has a number that is too large");
    if (type.shape == FieldShape::Record)
        for (const auto& field : type.record().fields)
        {
            const std::string name(field.name);
            NeedMember(delivered, models, name, place);
            Compare(Members(delivered, name), Members(models, name), field.type(), place + name + ".");
        }
    if (type.shape != FieldShape::List && type.shape != FieldShape::Map)
        return;
    // The keys of the first model are enough, because a key that it lacks can't be in all models.
    if (type.shape == FieldShape::Map)
        for (const auto& [key, value] : models.front()->items())
            NeedMember(delivered, models, key, place);
    const bool isRow = type.item().shape == FieldShape::Record;
    // Five built-in rows demand five. A single list of five plain values demands one, as its
    // length may be free. Two such lists of 3 and 4 values demand 3 of each delivered list.
    const std::size_t usual = Least(models),
                      least = models.size() > 1 || isRow ? usual : std::min<std::size_t>(usual, 1);
    if (Least(delivered) < least)
        throw BadValue((place.empty() ? "the table" : place) + " has fewer entries than the game needs");
    // Entries of all lists are pooled here and the place stays the same, so an error names the
    // member but not the row.
    Compare(Items(delivered), Items(models), type.item(), place);
}
}

void RefuseGaps(const Json& delivered, const Json& builtIn, const ValueType& type)
{
    Compare({&delivered}, {&builtIn}, type, "");
}
