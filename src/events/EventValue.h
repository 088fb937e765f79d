#pragma once

// One field of the player's part in the current event: `JoinEvent()` reads it, `JoinEvent(1)` writes it at once. The
// manager of that event finds and keeps the record.
template <class Manager, class Record>
struct EventValue
{
    int Record::*field;

    int operator()() const { return Manager::Current().*field; }
    void operator()(int value) const
    {
        Record record = Manager::Current();
        record.*field = value;
        Manager::Save(record);
    }
};
