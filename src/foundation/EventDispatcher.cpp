/*
 * Keeps a list of listeners for each event, sorted by priority, and calls them in that order.
 * Adding and removing build a new list and swap it in, so a running Dispatch finishes with the
 * list it began with.
 */
#include "foundation/EventDispatcher.h"

#include "core/Log.h"

#include <algorithm>

EventDispatcher EventDispatcher::Instance;

void EventDispatcher::AddListener(EventName key, Handler handler, int priority)
{
    auto& current = nameToEvent[key];
    Listeners listeners = current ? *current : Listeners();
    // A handler can be in a list once; adding it again with another priority keeps the old one.
    for (const Listener& listener : listeners)
        if (listener.handler == handler)
            return Log::Warning("PriorityEventDispatcher::AddListener : (" + EnumText(key) + ", " +
                                handler.Target()->Path() + ") already added");

    // Before its equals, except behind those that end a list of several priorities.
    const auto isBefore = [](const Listener& listener, int value) { return listener.priority < value; };
    // With priorities 0 and 5, a new 5 goes to the end. With 0, 5 and 9 it goes before the old 5,
    // and with only zeros a new 0 comes first.
    const bool isLast =
        !listeners.empty() && listeners.front().priority < priority && listeners.back().priority <= priority;
    const auto place =
        isLast ? listeners.end() : std::lower_bound(listeners.begin(), listeners.end(), priority, isBefore);
    listeners.insert(place, {std::move(handler), priority});
    current = std::make_shared<const Listeners>(std::move(listeners));
}

void EventDispatcher::RemoveListener(EventName key, const Handler& handler)
{
    const auto found = nameToEvent.find(key);
    if (found == nameToEvent.end())
        return;
    // The pointer is set here, as AddListener fills each entry it makes. When the last listener
    // goes, an empty list stays.
    Listeners listeners = *found->second;
    std::erase_if(listeners, [&](const Listener& listener) { return listener.handler == handler; });
    found->second = std::make_shared<const Listeners>(std::move(listeners));
}

void EventDispatcher::Dispatch(EventName key, const EventData& data) const
{
    const auto found = nameToEvent.find(key);
    // Looked at once per round: a listener that sets Paused doesn't stop the round it is called
    // in.
    if (Paused || found == nameToEvent.end())
        return;
    const auto now = found->second;
    for (const Listener& listener : *now)
        listener.handler(key, data);
}
