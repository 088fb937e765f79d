/*
 * Builds, rearranges and searches the tree of game objects. An object is owned by its parent's
 * list of children or by World::roots, and `parent` is a plain pointer back. Trees are built
 * apart, without hooks, until Enter clears the flag at their root, puts them in place and hands
 * them to Lifecycle. A move is Leave followed by Settle; neither of these tells Lifecycle, so
 * their callers do it once the tree has its final shape.
 */
#include "core/GameObject.h"

#include "core/DelayedCalls.h"
#include "core/Lifecycle.h"
#include "core/World.h"

GameObject::GameObject() = default;
GameObject::~GameObject() = default;

std::unique_ptr<GameObject> GameObject::MakeApart(std::string name)
{
    auto object = std::make_unique<GameObject>();
    object->name = std::move(name);
    object->apart = true;
    return object;
}

Ref<GameObject> GameObject::Create(std::string name, Ref<GameObject> parent, bool active)
{
    // The switch is set before Enter, so the Refresh there already sees an inactive object as
    // such.
    auto object = MakeApart(std::move(name));
    object->active = active;
    return Enter(std::move(object), parent);
}

Ref<GameObject> GameObject::Enter(std::unique_ptr<GameObject> tree, Ref<GameObject> parent)
{
    // Taken first, since `tree` is empty once Settle has it.
    const Ref<GameObject> entered(tree.get());
    tree->apart = false;
    Settle(std::move(tree), parent ? &*parent : nullptr);
    Lifecycle::Refresh(*entered);
    return entered;
}

void GameObject::Enter(std::vector<std::unique_ptr<GameObject>> trees)
{
    std::vector<Ref<GameObject>> entered;
    for (auto& tree : trees)
    {
        entered.emplace_back(tree.get());
        tree->apart = false;
        Settle(std::move(tree), nullptr);
    }
    // Called after the loop, when all the trees stand among the roots, so none is switched on
    // while another is still missing.
    Lifecycle::SwitchOn(entered);
}

// Calls no Refresh: it is for trees under construction, and the Enter of their root does that
// later. One flag at the root is enough because ActiveInTree walks all the way up.
GameObject& GameObject::AddApart(std::unique_ptr<GameObject> child)
{
    GameObject& added = *child;
    child->apart = false; // the root says it for the whole tree
    Settle(std::move(child), this);
    return added;
}

std::string GameObject::Path() const
{
    return parent ? parent->Path() + "/" + name : name;
}

void GameObject::Active(bool value)
{
    if (active == value)
        return;
    active = value;
    Reshaped();
    Lifecycle::Refresh(*this);
}

bool GameObject::ActiveInTree() const
{
    for (const GameObject* object = this; object; object = object->parent)
        if (!object->active || object->dying || object->apart)
            return false;
    return true;
}

bool GameObject::Dying() const
{
    return dying || (parent && parent->Dying());
}

const std::vector<std::unique_ptr<GameObject>>& GameObject::Siblings() const
{
    return parent ? parent->children : World::roots;
}

// Hands over the ownership, so a caller that drops the result destroys the object with all below
// it. Gives nullptr for an object in no list, such as a root that is still apart.
std::unique_ptr<GameObject> GameObject::Leave()
{
    auto& list = parent ? parent->children : World::roots;
    const auto place =
        std::find_if(list.begin(), list.end(), [this](const auto& sibling) { return sibling.get() == this; });
    if (place == list.end())
        return nullptr;
    auto self = std::move(*place);
    list.erase(place);
    Reshaped();
    parent = nullptr;
    Above(nullptr);
    return self;
}

// The object becomes the last of its siblings. Its links are set first, since `object` is empty
// after the push.
void GameObject::Settle(std::unique_ptr<GameObject> object, GameObject* parent)
{
    object->parent = parent;
    object->Above(parent);
    (parent ? parent->children : World::roots).push_back(std::move(object));
}

void GameObject::MoveTo(Ref<GameObject> newParent, bool keepPlace)
{
    // An empty newParent means no change only for an object that is a root already. Two empty Refs
    // are equal, so the pointer itself is asked too.
    if (!Ref<GameObject>(this) || (newParent == Parent() && (newParent || !parent)))
        return;
    // IsUnder is true for the object itself as well. Either way a loop would arise, in which walks
    // up the parents never end.
    if (newParent && newParent->IsUnder(*this))
        throw std::logic_error(Path() + " can't be moved below itself");
    // Read before the move, since both depend on the parent.
    const Vec2 position = Position(), worldScale = WorldScale();
    Settle(Leave(), newParent ? &*newParent : nullptr);
    if (keepPlace)
    {
        Position(position);
        const Vec2 now = WorldScale();
        // If the world scale was 1 and is 2 under the new parent, the factor is 0.5, and a local
        // scale of 1 becomes 0.5. With a 0 on either axis there is nothing to divide by, and the
        // scale stays.
        if (now.x != 0 && now.y != 0)
            Scale(Scale() * Vec2{worldScale.x / now.x, worldScale.y / now.y});
    }
    Lifecycle::Refresh(*this);
}

int GameObject::Order() const
{
    const auto& list = Siblings();
    const auto place =
        std::find_if(list.begin(), list.end(), [this](const auto& sibling) { return sibling.get() == this; });
    return static_cast<int>(place - list.begin());
}

void GameObject::Order(int place)
{
    if (!Ref<GameObject>(this))
        return;
    auto& list = parent ? parent->children : World::roots;
    const auto from = list.begin() + Order();
    // A place past the end means the last one, which ToLast relies on when it passes the size of
    // the list.
    const auto to = list.begin() + std::clamp(place, 0, static_cast<int>(list.size()) - 1);
    // The others keep their order. In A B C D, moving A to 2 gives B C A D, and moving D to 1
    // gives A D B C.
    if (from < to)
        std::rotate(from, from + 1, to + 1);
    else
        std::rotate(to, from, from + 1);
    Reshaped();
}

Ref<GameObject> GameObject::Child(int index) const
{
    if (index < 0 || index >= ChildCount())
        return {};
    return Ref<GameObject>(children[static_cast<std::size_t>(index)].get());
}

// A list of its own, so the caller may destroy or move children while going through it.
std::vector<Ref<GameObject>> GameObject::Children() const
{
    std::vector<Ref<GameObject>> all;
    for (const auto& child : children)
        all.emplace_back(child.get());
    return all;
}

Ref<GameObject> GameObject::Find(std::string_view path) const
{
    const auto slash = path.find('/');
    for (const auto& child : children)
        if (child->name == path.substr(0, slash) && !child->dying)
        {
            // Siblings may share a name: if the first "window" has no "title" below it, the search
            // goes on with the next "window".
            if (slash == path.npos)
                return Ref<GameObject>(child.get());
            if (const auto found = child->Find(path.substr(slash + 1)))
                return found;
        }
    return {};
}

// Goes depth first, so a match deep below the first child comes before a second child that matches
// directly. The object itself isn't tested.
Ref<GameObject> GameObject::FindDeep(std::string_view wanted) const
{
    for (const auto& child : children)
    {
        if (child->name == wanted && !child->dying)
            return Ref<GameObject>(child.get());
        if (const auto found = child->FindDeep(wanted))
            return found;
    }
    return {};
}

bool GameObject::IsUnder(const GameObject& other) const
{
    for (const GameObject* object = this; object; object = object->parent)
        if (object == &other)
            return true;
    return false;
}

// Runs no hooks; that is left to the caller. The reference stays good when the list grows, because
// the components are held by pointer.
Component& GameObject::AddPlain(const ComponentType& type)
{
    auto& component = components.emplace_back(type.make());
    component->owner = this;
    component->type = &type;
    return *component;
}

Ref<Component> GameObject::Add(const ComponentType& type)
{
    const Ref<Component> added(&AddPlain(type));
    // In an inactive or apart tree the component waits for the Refresh that a later Active or
    // Enter brings.
    if (ActiveInTree())
        Lifecycle::Refresh(*this);
    return added;
}

void GameObject::Destroy()
{
    Lifecycle::Destroy(*this);
}

void GameObject::DestroyAfter(double seconds)
{
    // The bare `this` is kept beside a Ref to the owner, and a Call counts as over once that Ref
    // is empty. The name allows it to be cancelled.
    DelayedCalls::Add(*this, "destroy", seconds, 0, [this] { Destroy(); });
}

void GameObject::DestroyChildren(int from)
{
    // `from` counts down for each child: with 1, the first is kept and the second meets 0 and
    // goes. A child may already be gone through the end of an earlier one, so its Ref is tested.
    for (const auto& child : Children())
        if (from-- <= 0 && child)
            child->Destroy();
}
