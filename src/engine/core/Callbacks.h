#pragma once

#include "core/Ref.h"

#include <cstring>
#include <functional>

// A callback that is skipped once its object is gone: Bound(this, [this] { … }) or Bound(this, &Store::Close).
// One that must run in any case captures values and Refs instead, never `this`.
template <class T, class Call>
auto Bound(T* object, Call call)
{
    return [ref = Ref<T>(object), call = std::move(call)](auto&&... arguments) mutable
    {
        if (!ref)
            return;
        if constexpr (std::is_member_function_pointer_v<Call>)
            std::invoke(call, &*ref, std::forward<decltype(arguments)>(arguments)...);
        else
            std::invoke(call, std::forward<decltype(arguments)>(arguments)...);
    };
}

// An object and one of its functions. Two made of the same pair are equal, so that a listener can be removed again;
// it says nothing once its object is gone.
template <class... Arguments>
class Handler
{
public:
    template <class T, class Owner>
    requires std::is_base_of_v<Owner, T> Handler(T* object, void (Owner::*function)(Arguments...)) : object(object)
    {
        static_assert(sizeof function <= sizeof key);
        std::memcpy(key, &function, sizeof function);
        call = [ref = Ref<Owner>(object), function](Arguments... arguments) { ((*ref).*function)(arguments...); };
    }

    void operator()(Arguments... arguments) const
    {
        if (object)
            call(arguments...);
    }

    explicit operator bool() const { return static_cast<bool>(object); }
    const Ref<Entity>& Target() const { return object; }
    bool operator==(const Handler& other) const
    {
        return object && object == other.object && std::memcmp(key, other.key, sizeof key) == 0;
    }

private:
    Ref<Entity> object;
    unsigned char key[2 * sizeof(void*)] = {};
    std::function<void(Arguments...)> call;
};
