#pragma once

#include <cstdint>
#include <stdexcept>
#include <string>
#include <type_traits>
#include <vector>

template <class T>
class Ref;

// Thrown when a Ref is used whose object is gone, or that was never set.
class EmptyRef final : public std::logic_error
{
public:
    explicit EmptyRef(const char* type);
};

// Everything that a Ref can point at: objects and their components.
class Entity
{
public:
    Entity(const Entity&) = delete;
    Entity& operator=(const Entity&) = delete;

    virtual std::string Path() const { return {}; } // for the log: the names from the root down

protected:
    Entity();
    virtual ~Entity();

    // From now on every Ref to this tests empty, though its memory still stands.
    void Perish();

private:
    template <class T>
    friend class Ref;

    struct Slot
    {
        std::uint32_t generation;
        bool alive;
    };
    static inline std::vector<Slot> slots{{1, false}}; // slot 0 belongs to empty Refs
    static inline std::vector<std::uint32_t> freeSlots;

    std::uint32_t slot;
};

// A reference that reads empty once its object is destroyed. It counts nothing and keeps nothing alive.
template <class T>
class Ref
{
public:
    Ref() = default;

    explicit Ref(T* object) : pointer(object)
    {
        if (const Entity* entity = object)
        {
            slot = entity->slot;
            generation = Entity::slots[slot].generation;
        }
    }

    template <class U>
    requires std::is_convertible_v<U*, T*> Ref(const Ref<U>& other) : slot(other.slot), generation(other.generation)
    {
        if (other.Standing())
            pointer = other.pointer;
    }

    explicit operator bool() const { return Standing() && Entity::slots[slot].alive; }

    T* operator->() const { return &**this; }

    T& operator*() const
    {
        if (!Standing())
            throw EmptyRef(__PRETTY_FUNCTION__);
        return *pointer;
    }

    // The same object as another type; empty when it isn't one.
    template <class U>
    Ref<U> As() const
    {
        return *this ? Ref<U>(dynamic_cast<U*>(pointer)) : Ref<U>();
    }

    template <class U>
    bool operator==(const Ref<U>& other) const
    {
        if (slot == other.slot && generation == other.generation)
            return true;
        return !*this && !other;
    }

private:
    template <class U>
    friend class Ref;

    // Whether the memory is still there: until the end of the frame in which the object was destroyed.
    bool Standing() const { return Entity::slots[slot].generation == generation; }

    T* pointer = nullptr;
    std::uint32_t slot = 0;
    std::uint32_t generation = 0;
};
