#include "core/GameObject.h"

namespace
{
using Twins = std::unordered_map<const Entity*, Entity*>;

// Moves references from the model's parts to those of the copy.
void Redirect(void* value, const ValueType& type, const Twins& twins)
{
    switch (type.shape)
    {
    case FieldShape::Reference:
        if (const auto twin = twins.find(type.target(value)); twin != twins.end())
            type.point(value, twin->second);
        break;
    case FieldShape::Record:
        for (const auto& field : type.record().fields)
            Redirect(field.In(value), field.type(), twins);
        break;
    case FieldShape::List:
    case FieldShape::Map:
        for (std::size_t i = 0; i < type.count(value); ++i)
            Redirect(type.at(value, i), type.item(), twins);
        break;
    default:
        break;
    }
}
}

std::unique_ptr<GameObject> GameObject::CopyApart() const
{
    Twins twins;
    std::vector<std::pair<Component*, const ComponentType*>> copied;
    const auto copy = [&](const auto& self, const GameObject& model) -> std::unique_ptr<GameObject>
    {
        auto twin = std::make_unique<GameObject>();
        static_cast<Place&>(*twin) = model;
        twin->Above(nullptr);
        twin->name = model.name;
        twin->tag = model.tag;
        twin->active = model.active;
        twin->persistent = model.persistent;
        twins[&model] = twin.get();
        for (const auto& component : model.components)
        {
            Component& made = twin->AddPlain(*component->type);
            made.enabled = component->enabled;
            for (const auto& field : component->type->fields().fields)
                field.type().copy(field.In(&made), field.In(component.get()));
            twins[component.get()] = &made;
            copied.emplace_back(&made, component->type);
        }
        for (const auto& child : model.children)
            if (!child->dying)
                Settle(self(self, *child), twin.get());
        return twin;
    };
    auto tree = copy(copy, *this);
    tree->apart = true;
    for (const auto& [component, type] : copied)
        for (const auto& field : type->fields().fields)
            Redirect(field.In(component), field.type(), twins);
    return tree;
}

Ref<GameObject> GameObject::Copy(Ref<GameObject> newParent) const
{
    return Enter(CopyApart(), newParent);
}
