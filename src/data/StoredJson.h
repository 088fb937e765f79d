#pragma once

#include "storage/Records.h"

// Reads the JSON texts of which the save consists.
class StoredJson
{
public:
    // A text that cannot be read is logged and gives an empty value. It is kept in a preference of its own, since the
    // next write replaces it.
    template <class T>
    static T Load(const std::string& name, std::string_view text, Reading reading = Reading::Exact)
    {
        T value;
        return Read(&value, ValueTypeOf<T>(), name, text, reading) ? std::move(value) : T();
    }

private:
    static bool Read(void* value, const ValueType& type, const std::string& name, std::string_view text,
                     Reading reading);
};
