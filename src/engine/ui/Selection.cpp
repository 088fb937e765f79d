/*
 * Holds the one selected object and passes selection changes, keys and texts to its Selectable
 * components. Set tells the old object before the new one; Send reaches nobody while nothing is
 * selected. Each component is called under its own guard.
 */
#include "ui/Selection.h"

#include "core/Lifecycle.h"

namespace
{
Ref<GameObject>& Selected()
{
    static Ref<GameObject> selected;
    return selected;
}

template <class Call>
void Tell(Ref<GameObject> object, const Call& call)
{
    if (!object)
        return;
    for (const auto& component : object->GetAll<Component>())
        if (const auto selectable = dynamic_cast<Selectable*>(&*component))
            Lifecycle::Guard(*component, [&] { call(*selectable); });
}
}

Ref<GameObject> Selection::Current()
{
    return Selected();
}

void Selection::Set(Ref<GameObject> object)
{
    if (object == Selected())
        return;
    // Swapped before the call, so that a hook which reads Current or calls Set already meets the
    // new state.
    Tell(std::exchange(Selected(), object), [](Selectable& selectable) { selectable.OnDeselect(); });
    if (object == Selected()) // a hook may have selected something else
        Tell(object, [](Selectable& selectable) { selectable.OnSelect(); });
}

void Selection::Send(const InputEvent& event)
{
    Tell(Selected(),
         [&](Selectable& selectable)
         {
             if (event.kind == InputKind::Key)
                 selectable.OnKey(event.key);
             else
                 selectable.OnText(event.text, event.kind == InputKind::Text);
         });
}
