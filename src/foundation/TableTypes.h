#pragma once

#include "foundation/TableFiles.h"

// Which type each configuration table is read as. Every folder names its own, for the check of the content.
class TableTypes
{
public:
    struct Entry
    {
        const char* name; // a regular expression that fits the whole name of the table
        const ValueType& (*type)();
        void (*read)(const Json& json); // and completes it, as the game does
    };

    template <class T>
    static void Add(const char* name)
    {
        entries.push_back({name, &ValueTypeOf<T>, &ReadWhole<T>});
    }

    static const std::vector<Entry>& All() { return entries; }

private:
    template <class T>
    static void ReadWhole(const Json& json)
    {
        auto table = FromJson<T>(json);
        TableFiles::Complete(table);
    }

    static std::vector<Entry> entries;
};

// How rows stand in most tables: by a key that nobody reads, or as lists by number.
template <class Row>
using KeyedRows = OrderedMap<std::string, Row>;
template <class Row>
using ListsOfRows = OrderedMap<int, std::vector<Row>>;
