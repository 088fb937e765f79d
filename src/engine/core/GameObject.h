#pragma once

#include "core/Component.h"
#include "core/Place.h"

#include <memory>

// A thing in the game: a name, a place, children and the components that make it do something.
class GameObject final : public Entity, public Place
{
public:
    // Creates an empty object; give `active` = false to fill it in before its hooks run.
    static Ref<GameObject> Create(std::string name, Ref<GameObject> parent = {}, bool active = true);

    const std::string& Name() const { return name; }
    void Name(std::string value) { name = std::move(value); }
    const std::string& Tag() const { return tag; }
    void Tag(std::string value) { tag = std::move(value); }
    std::string Path() const override;

    bool Active() const { return active; } // its own switch
    void Active(bool value);
    bool ActiveInTree() const; // and those of all above it
    bool Dying() const;        // it or one above it is being destroyed

    Ref<GameObject> Parent() const { return Ref<GameObject>(parent); }
    // An empty parent makes it a root. keepPlace leaves it where it is on the screen.
    void MoveTo(Ref<GameObject> newParent, bool keepPlace = false);
    void ToFirst() { Order(0); }
    void ToLast() { Order(static_cast<int>(Siblings().size())); }
    int Order() const;
    void Order(int place);

    int ChildCount() const { return static_cast<int>(children.size()); }
    Ref<GameObject> Child(int index) const; // empty when there is none
    std::vector<Ref<GameObject>> Children() const;
    Ref<GameObject> Find(std::string_view path) const; // "window/title" from here, inactive ones too
    Ref<GameObject> FindDeep(std::string_view wanted) const;
    bool IsUnder(const GameObject& other) const;                   // also true for itself
    int Level() const { return parent ? parent->Level() + 1 : 0; } // how many objects it is under

    template <class T>
    Ref<T> Add();
    Ref<Component> Add(const ComponentType& type);

    template <class T>
    Ref<T> Get() const;
    template <class T>
    std::vector<Ref<T>> GetAll() const;
    template <class T>
    Ref<T> GetAbove() const; // here or in the nearest parent
    template <class T>
    Ref<T> GetBelow(bool inactiveToo = false) const; // here or in the first child
    template <class T>
    std::vector<Ref<T>> GetAllBelow(bool inactiveToo = false) const;
    const std::vector<std::unique_ptr<Component>>& Components() const { return components; }

    // At once: OnDisable, OnDestroy, and every Ref to the tree tests empty. The memory stays until the frame ends.
    void Destroy();
    void DestroyAfter(double seconds);
    void DestroyChildren(int from = 0);

    // Whether the object stays when the scene changes; counts for roots.
    bool Persistent() const { return persistent; }
    void Persistent(bool value) { persistent = value; }

    // A copy of the whole tree: listed fields, places and flags, with inner references moved to the copy.
    Ref<GameObject> Copy(Ref<GameObject> newParent = {}) const;

    // For templates: builds a copy that isn't in the world yet, and puts a finished tree into it.
    std::unique_ptr<GameObject> CopyApart() const;
    static Ref<GameObject> Enter(std::unique_ptr<GameObject> tree, Ref<GameObject> parent);
    // Many roots at once, as a scene needs it: every OnCreate of all comes before the first OnEnable.
    static void Enter(std::vector<std::unique_ptr<GameObject>> trees);
    static std::unique_ptr<GameObject> MakeApart(std::string name);
    GameObject& AddApart(std::unique_ptr<GameObject> child);

    template <class Visit>
    void ForEachChild(const Visit& visit) const
    {
        for (const auto& child : children)
            visit(*child);
    }
    template <class Visit>
    void ForEachBelow(const Visit& visit) const // itself first, parents before children
    {
        visit(*this);
        for (const auto& child : children)
            child->ForEachBelow(visit);
    }

    GameObject();
    ~GameObject() override;

private:
    friend class Lifecycle;
    friend class World;

    const std::vector<std::unique_ptr<GameObject>>& Siblings() const;
    std::unique_ptr<GameObject> Leave(); // takes it out of its parent's list
    static void Settle(std::unique_ptr<GameObject> object, GameObject* parent);
    Component& AddPlain(const ComponentType& type);

    std::string name, tag;
    GameObject* parent = nullptr;
    std::vector<std::unique_ptr<GameObject>> children;
    std::vector<std::unique_ptr<Component>> components;
    bool active = true, persistent = false;
    bool apart = false; // a template or a tree under construction: no hooks, not found by searches
    bool dying = false;
};

template <class T>
Ref<T> GameObject::Add()
{
    return Add(ComponentTypeOf<T>()).template As<T>();
}

template <class T>
Ref<T> GameObject::Get() const
{
    for (const auto& component : components)
        if (const auto found = dynamic_cast<T*>(component.get()))
            return Ref<T>(found);
    return {};
}

template <class T>
std::vector<Ref<T>> GameObject::GetAll() const
{
    std::vector<Ref<T>> all;
    for (const auto& component : components)
        if (const auto found = dynamic_cast<T*>(component.get()))
            all.emplace_back(found);
    return all;
}

template <class T>
Ref<T> GameObject::GetAbove() const
{
    for (const GameObject* object = this; object; object = object->parent)
        if (const auto found = object->Get<T>())
            return found;
    return {};
}

template <class T>
Ref<T> GameObject::GetBelow(bool inactiveToo) const
{
    if (const auto found = Get<T>())
        return found;
    for (const auto& child : children)
        if (inactiveToo || child->active)
            if (const auto found = child->GetBelow<T>(inactiveToo))
                return found;
    return {};
}

template <class T>
std::vector<Ref<T>> GameObject::GetAllBelow(bool inactiveToo) const
{
    std::vector<Ref<T>> all = GetAll<T>();
    for (const auto& child : children)
        if (inactiveToo || child->active)
        {
            const auto below = child->GetAllBelow<T>(inactiveToo);
            all.insert(all.end(), below.begin(), below.end());
        }
    return all;
}

template <class T>
Ref<T> Component::Get() const
{
    return owner->Get<T>();
}
