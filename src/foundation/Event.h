#pragma once

#include "core/Callbacks.h"

#include <memory>
#include <vector>

// A notice with its listeners. They are called in the order in which they came, and who comes or goes meanwhile
// counts from the next time on.
template <class... Arguments>
class Event
{
public:
    using Listener = Handler<Arguments...>;

    void operator+=(Listener listener)
    {
        List changed = listeners ? *listeners : List();
        changed.push_back(std::move(listener));
        listeners = std::make_shared<const List>(std::move(changed));
    }

    // Takes the latest one away that equals it.
    void operator-=(const Listener& listener)
    {
        if (!listeners)
            return;
        List changed = *listeners;
        const auto found = std::find(changed.rbegin(), changed.rend(), listener);
        if (found == changed.rend())
            return;
        changed.erase(std::next(found).base());
        listeners = std::make_shared<const List>(std::move(changed));
    }

    bool HasListeners() const { return listeners && !listeners->empty(); }

    void Raise(Arguments... arguments) const
    {
        const auto now = listeners;
        if (now)
            for (const Listener& listener : *now)
                listener(arguments...);
    }

private:
    using List = std::vector<Listener>;
    std::shared_ptr<const List> listeners;
};
