/*
 * Calls the target's operation by name; an unlisted name does nothing.
 */
#include "scene/Action.h"

void Action::operator()() const
{
    if (!target)
        return;
    if (const Operation* const found = target->Type().FindOperation(operation))
        found->call(*target);
}
