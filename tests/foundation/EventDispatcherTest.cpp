/*
 * Pins down the order and timing in which the event dispatcher tells its listeners. Each listener
 * is an Ear on a named object that writes its name into the shared list heard; Dispatch empties
 * that list, sends one event and returns it. The tests then compare names.
 */
#include "foundation/EventDispatcher.h"

#include "core/GameObject.h"
#include "core/Log.h"

#include <gmock/gmock.h>

using testing::ElementsAre;

namespace
{
std::vector<std::string> heard;

class Ear final : public Component
{
public:
    // Runs after the name is noted, so a listener that throws from here still appears in heard.
    std::function<void()> whenTold;

    void OnEvent(EventName, const EventData&)
    {
        heard.push_back(Object()->Name());
        if (whenTold)
            whenTold();
    }
};

EventDispatcher::Handler Listener(const std::string& name)
{
    return {&*GameObject::Create(name)->Add<Ear>(), &Ear::OnEvent};
}

EventDispatcher& bus = EventDispatcher::Instance;
constexpr EventName kKey = EventName::ShowNavi;

std::vector<std::string> Dispatch()
{
    heard.clear();
    bus.Dispatch(kKey);
    return heard;
}
}

TEST(EventDispatcher, LowestPriorityComesFirstAndTheLatestAmongEquals)
{
    for (const char* const name : {"A", "B", "C"})
        bus.AddListener(kKey, Listener(name));
    // All three have the same priority, so the one added last is told first.
    EXPECT_THAT(Dispatch(), ElementsAre("C", "B", "A"));

    bus.AddListener(kKey, Listener("five"), 5);
    bus.AddListener(kKey, Listener("ten"), 10);
    bus.AddListener(kKey, Listener("new five"), 5);
    bus.AddListener(kKey, Listener("new ten"), 10); // behind its equal, since that one was the last
    bus.AddListener(kKey, Listener("first"), -3);
    EXPECT_THAT(Dispatch(), ElementsAre("first", "C", "B", "A", "new five", "five", "ten", "new ten"));
}

TEST(EventDispatcher, AListenerIsToldOnceUntilItLeaves)
{
    const auto listener = Listener("A");
    std::vector<std::string> warnings;
    Log::Listen([&](LogLevel, const std::string& text) { warnings.push_back(text); });
    bus.AddListener(kKey, listener);
    // The second entry is refused with a warning, whatever its priority, so one removal is enough
    // to silence the listener.
    bus.AddListener(kKey, listener, 7);
    EXPECT_THAT(warnings, ElementsAre("PriorityEventDispatcher::AddListener : (ShowNavi, A) already added"));
    EXPECT_THAT(Dispatch(), ElementsAre("A"));

    bus.RemoveListener(kKey, listener);
    EXPECT_THAT(Dispatch(), ElementsAre());
}

TEST(EventDispatcher, WhoComesOrGoesMeanwhileCountsFromTheNextTimeOn)
{
    const auto leaver = Listener("leaver"), newcomer = Listener("newcomer");
    bus.AddListener(kKey, Listener("last"));
    bus.AddListener(kKey, leaver);
    // The listener swaps itself for the newcomer in the middle of a round. That round still goes
    // by the old list, so "last" is told and the newcomer is not.
    leaver.Target().As<Ear>()->whenTold = [&]
    {
        bus.RemoveListener(kKey, leaver);
        bus.AddListener(kKey, newcomer);
    };
    EXPECT_THAT(Dispatch(), ElementsAre("leaver", "last"));
    EXPECT_THAT(Dispatch(), ElementsAre("newcomer", "last"));
}

TEST(EventDispatcher, AFailureEndsTheRoundAndReachesTheSender)
{
    const auto broken = Listener("broken");
    bus.AddListener(kKey, Listener("never told"));
    // Added later at equal priority, it is told before the other, which the exception then keeps
    // from being told.
    bus.AddListener(kKey, broken);
    broken.Target().As<Ear>()->whenTold = [] { throw std::runtime_error("broken"); };
    EXPECT_THROW(Dispatch(), std::runtime_error);
    // Dispatch did not return, but heard keeps what was noted up to the failure.
    EXPECT_THAT(heard, ElementsAre("broken"));
}
