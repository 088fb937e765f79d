#pragma once

#include "core/Fields.h"

#include <concepts>
#include <memory>

class Component;

// The hooks for which the engine asks only the components that have them.
enum FrameHooks : unsigned
{
    kOnFirstFrame = 1,
    kOnFrame = 2,
    kOnAnimate = 4,
    kOnStep = 8,
    kOnPause = 16,
    kOnQuit = 32,
    kTakesTouch = 64, // any of the hooks for touches but OnDrag
    kOnDrag = 128
};

// Something that a template may name, as in onClick="#box.ClickClaim".
struct Operation
{
    std::string_view name;
    void (*call)(Component& component);
};

// What the engine knows of a class of components.
struct ComponentType
{
    std::string name; // empty until it is registered
    std::unique_ptr<Component> (*make)();
    const FieldTable& (*fields)();
    unsigned hooks;
    bool (*claim)(Component& component); // a Single takes its place; false when that is taken
    std::vector<Operation> operations;

    const Operation* FindOperation(std::string_view wanted) const;

    // Called by the lists that OPERATIONS writes.
    template <class Owner, void (Owner::*Function)()>
    void AddOperation(std::string_view operation)
    {
        operations.push_back({operation, [](Component& component) { (static_cast<Owner&>(component).*Function)(); }});
    }
};

struct NoOperations
{
    static void List(auto&) {}
};
NoOperations OperationsOwner(const void*);
template <class T>
using OperationsOfBase = decltype(OperationsOwner(static_cast<const T*>(nullptr)));

// Names the operations of a component that templates may call: OPERATIONS(StoreController, ClickClose, ClickBuy)
#define OPERATIONS_ONE(Type, ...) __VA_OPT__(type.template AddOperation<Type, &Type::__VA_ARGS__>(#__VA_ARGS__);)
#define OPERATIONS(Type, ...)                                                                                          \
    struct OperationsOf##Type                                                                                          \
    {                                                                                                                  \
        using Base = OperationsOfBase<Type>;                                                                           \
        static void List(auto& type)                                                                                   \
        {                                                                                                              \
            Base::List(type);                                                                                          \
            FOR_EACH(OPERATIONS_ONE, Type, __VA_ARGS__)                                                                \
        }                                                                                                              \
    };                                                                                                                 \
    [[maybe_unused]] inline OperationsOf##Type OperationsOwner(const Type*)                                            \
    {                                                                                                                  \
        return {};                                                                                                     \
    }

namespace hooks
{
// Whether a class has a hook of its own: the type of &T::OnFrame names the class that declares it.
template <class Hook, class Inherited>
constexpr unsigned Own(Hook, Inherited, unsigned bit)
{
    return std::same_as<Hook, Inherited> ? 0 : bit;
}

template <class T, class Base>
constexpr unsigned Of()
{
    return Own(&T::OnFirstFrame, &Base::OnFirstFrame, kOnFirstFrame) | Own(&T::OnFrame, &Base::OnFrame, kOnFrame) |
           Own(&T::OnAnimate, &Base::OnAnimate, kOnAnimate) | Own(&T::OnStep, &Base::OnStep, kOnStep) |
           Own(&T::OnPause, &Base::OnPause, kOnPause) | Own(&T::OnQuit, &Base::OnQuit, kOnQuit) |
           Own(&T::OnPress, &Base::OnPress, kTakesTouch) | Own(&T::OnRelease, &Base::OnRelease, kTakesTouch) |
           Own(&T::OnPointerUp, &Base::OnPointerUp, kTakesTouch) |
           Own(&T::OnPointerEnter, &Base::OnPointerEnter, kTakesTouch) |
           Own(&T::OnPointerExit, &Base::OnPointerExit, kTakesTouch) | Own(&T::OnDrag, &Base::OnDrag, kOnDrag);
}
}

template <class T>
ComponentType& ComponentTypeOf()
{
    static ComponentType type = []
    {
        ComponentType made{};
        made.make = []() -> std::unique_ptr<Component> { return std::make_unique<T>(); };
        made.fields = &FieldsOf<T>;
        made.hooks = hooks::Of<T, Component>();
        if constexpr (requires(T & single) { T::Claim(single); })
            made.claim = [](Component& component) { return T::Claim(static_cast<T&>(component)); };
        decltype(OperationsOwner(static_cast<const T*>(nullptr)))::List(made);
        return made;
    }();
    return type;
}

// The components that templates and scenes may use, by name.
class ComponentTypes
{
public:
    template <class T>
    static void Add(std::string name)
    {
        Add(ComponentTypeOf<T>(), std::move(name));
    }
    static const ComponentType* Find(std::string_view name);

private:
    static void Add(ComponentType& type, std::string name);
};
