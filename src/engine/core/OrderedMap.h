/*
 * Keeps the rows in a vector in order of arrival, and beside it a hash table from each key to its
 * row's position. Lookups go through the table, while iteration and Row use the vector directly.
 * Every change must keep both in step: a key's position is always the index of its row.
 */
#pragma once

#include <cstddef>
#include <functional>
#include <stdexcept>
#include <string>
#include <string_view>
#include <unordered_map>
#include <utility>
#include <vector>

// Other keys use the standard hash; texts get their own version below.
template <class Key>
struct OrderedMapHash : std::hash<Key>
{
};
// Lets a text be looked up without a copy of it.
template <>
struct OrderedMapHash<std::string> : std::hash<std::string_view>
{
    using is_transparent = void;
};

// A dictionary that keeps the order in which its keys came: rows are addressed by key and by position.
template <class Key, class Value>
class OrderedMap
{
public:
    using Entry = std::pair<Key, Value>;

    OrderedMap() = default;
    OrderedMap(std::initializer_list<Entry> values)
    {
        // A key that comes twice keeps its first position and takes the last value.
        for (const auto& [key, value] : values)
            (*this)[key] = value;
    }

    std::size_t Count() const { return entries.size(); }
    bool Empty() const { return entries.empty(); }
    template <class Name = Key>
    bool Contains(const Name& key) const
    {
        return places.contains(key);
    }

    template <class Name = Key>
    Value* Find(const Name& key)
    {
        // The pointer holds until a row is added or removed, as either can move the rows.
        const auto place = places.find(key);
        return place == places.end() ? nullptr : &entries[place->second].second;
    }
    template <class Name = Key>
    const Value* Find(const Name& key) const
    {
        return const_cast<OrderedMap*>(this)->Find(key);
    }

    // Throws where the key or the position isn't there.
    Value& At(const Key& key) { return entries[places.at(key)].second; }
    const Value& At(const Key& key) const { return entries[places.at(key)].second; }
    const Entry& Row(std::size_t position) const { return entries.at(position); }
    Entry& Row(std::size_t position) { return entries.at(position); }

    Value& operator[](const Key& key)
    {
        // Adds a missing key with an empty value at the end; the count before adding is its
        // position. One lookup serves both cases.
        const auto [place, isNew] = places.try_emplace(key, entries.size());
        if (isNew)
            entries.emplace_back(key, Value());
        return entries[place->second].second;
    }

    bool Remove(const Key& key)
    {
        const auto place = places.find(key);
        if (place == places.end())
            return false;
        const std::size_t removed = place->second;
        entries.erase(entries.begin() + static_cast<std::ptrdiff_t>(removed));
        places.erase(place);
        // Rows behind the gap move up by one, so this takes time with the size of the map.
        // Removing the first of three turns positions 1 and 2 into 0 and 1.
        for (auto& [other, position] : places)
            position -= position > removed;
        return true;
    }

    void Clear()
    {
        entries.clear();
        places.clear();
    }

    // Iteration hands out the rows themselves. A key mustn't be changed there, since places has
    // its own copy.
    auto begin() { return entries.begin(); }
    auto end() { return entries.end(); }
    auto begin() const { return entries.begin(); }
    auto end() const { return entries.end(); }

private:
    std::vector<Entry> entries;
    // Finding a text by a string_view needs both is_transparent in the hash and equal_to<> without
    // a type.
    std::unordered_map<Key, std::size_t, OrderedMapHash<Key>, std::equal_to<>> places;
};
