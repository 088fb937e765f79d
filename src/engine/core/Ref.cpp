/*
 * Tells living objects from dead ones by numbered slots. Perish makes an object's Refs test empty;
 * the destructor raises the slot's generation, so that they don't match its next owner either.
 */
#include "core/Ref.h"

namespace
{
// "T& Ref<T>::operator*() const [with T = Label]" -> "Label"
std::string TypeIn(std::string function)
{
    const auto begin = function.find("T = ");
    if (begin == std::string::npos)
        return function;
    // 4 is the length of "T = "; a ";" ends the name when more parameters follow.
    return function.substr(begin + 4, function.find_first_of(";]", begin) - begin - 4);
}
}

EmptyRef::EmptyRef(const char* type) : std::logic_error("an empty reference to " + TypeIn(type) + " was used") {}

Entity::Entity()
{
    if (freeSlots.empty())
    {
        slot = static_cast<std::uint32_t>(slots.size());
        slots.push_back({1, true});
        return;
    }
    slot = freeSlots.back();
    freeSlots.pop_back();
    slots[slot].alive = true;
}

Entity::~Entity()
{
    slots[slot].alive = false;
    ++slots[slot].generation;
    freeSlots.push_back(slot);
}

void Entity::Perish()
{
    slots[slot].alive = false;
}
