#pragma once

#include "storage/Records.h"

#include <functional>

// Reads configuration tables: the downloaded copy of a table before the one that comes with the game.
class TableFiles
{
public:
    // The text of a table, deciphered where the database is. Throws when the table isn't there.
    static std::string LoadFileJson(std::string_view table);

    // A whole table as one value. A downloaded copy that can't be read, lacks something or fails a check, which throws,
    // gives way to the built-in one; throws BadValue when that one is no better.
    template <class T>
    static T Load(std::string_view table, const std::function<void(const T& table)>& check = {})
    {
        T result{};
        Read(table, &ValueTypeOf<T>(),
             [&](std::string_view text)
             {
                 result = FromText<T>(text);
                 Complete(result);
                 if (check)
                     check(result);
             });
        return result;
    }

    // The one row of a table that the game can't do without.
    template <class Row, class Key>
    static Row LoadRow(std::string_view table, const Key& key)
    {
        using Rows = OrderedMap<Key, Row>;
        const auto check = [&key](const Rows& rows)
        {
            if (!rows.Contains(key))
                throw BadValue("a row is missing");
        };
        return Load<Rows>(table, check).At(key);
    }

    // The rows of a table whose keys don't matter, in the order of the file.
    template <class Row>
    static std::vector<Row> Rows(std::string_view table)
    {
        std::vector<Row> rows;
        for (auto& [key, row] : Load<OrderedMap<std::string, Row>>(table))
            rows.push_back(std::move(row));
        return rows;
    }

    // Lets every row build what doesn't stand in the file, such as its rewards, and check what nobody could play with.
    template <class T>
    static void Complete(T& value)
    {
        if constexpr (requires { value.Complete(); })
            value.Complete();
        else if constexpr (requires { value.second; })
            Complete(value.second);
        else if constexpr (requires { value.begin(); })
            for (auto& item : value)
                Complete(item);
    }

private:
    static void Read(std::string_view table, const ValueType* type,
                     const std::function<void(std::string_view text)>& read);
};
