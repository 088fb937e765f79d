#pragma once

#include "core/Callbacks.h"
#include "foundation/EventName.h"

#include <memory>
#include <variant>

class GameObject;

// What an event may carry; many carry nothing.
using EventData =
    std::variant<std::monostate, int, float, std::string, Ref<GameObject>, std::pair<int, Ref<GameObject>>>;

// Tells whoever listens to an event, lowest priority first and the latest listener first among equals:
//
//     EventDispatcher::Instance.AddListener(EventName::ShowNavi, {this, &MapButtonController::OnShowNavi});
//
// Who listens from OnEnable or OnCreate on, leaves in OnDisable or OnDestroy.
class EventDispatcher final
{
public:
    using Handler = ::Handler<EventName, const EventData&>;

    static EventDispatcher Instance;

    bool Paused = false; // events are dropped meanwhile

    void AddListener(EventName key, Handler handler, int priority = 0);
    void RemoveListener(EventName key, const Handler& handler);

    // Who comes or goes meanwhile counts from the next time on. What a listener throws ends the round.
    void Dispatch(EventName key, const EventData& data = {}) const;

private:
    struct Listener
    {
        Handler handler;
        int priority;
    };
    using Listeners = std::vector<Listener>;
    std::map<EventName, std::shared_ptr<const Listeners>> nameToEvent; // a list is replaced, never changed
};
