#pragma once

#include "core/OrderedMap.h"

#include <optional>
#include <string>
#include <string_view>
#include <tuple>

// One saved category of the player's state: whole numbers, decimals and texts by key, held in memory.
// Each of the three dictionaries stands in the preferences as one JSON object, rewritten at every change.
class DataManagerBase
{
public:
    using Ints = OrderedMap<std::string, int>;
    using Floats = OrderedMap<std::string, float>;
    using Texts = OrderedMap<std::string, std::string>;

    DataManagerBase() = default;
    explicit DataManagerBase(std::string prefix) : prefix(std::move(prefix)) {}
    virtual ~DataManagerBase() = default;
    DataManagerBase(const DataManagerBase&) = delete;
    DataManagerBase& operator=(const DataManagerBase&) = delete;

    // The name of the category. A class of which there is one module says it itself.
    virtual std::string StorageKeyPrefix() const { return prefix; }
    const std::string& GetPrefix() const { return prefix; }
    // What is in memory stays, and is written under the new name.
    virtual void SetPrefix(std::string value) { prefix = std::move(value); }

    // With a default, a missing value is stored as that default; without one it reads 0 or "".
    int GetInt(std::string_view key);
    int GetInt(std::string_view key, int otherwise);
    float GetFloat(std::string_view key);
    float GetFloat(std::string_view key, float otherwise);
    std::string GetString(std::string_view key);
    std::string GetString(std::string_view key, std::string_view otherwise);

    void SetInt(std::string_view key, int value);
    void SetFloat(std::string_view key, float value);
    void SetString(std::string_view key, std::string_view value);

    bool HasKey(std::string_view key); // in any of the three
    void Delete(std::string_view key); // from each that has it

    // The preferences of the three dictionaries, which are also the names in the change log and the export.
    std::string GetIntStorageKey() const { return StorageKeyPrefix() + "_i"; }
    std::string GetFloatStorageKey() const { return StorageKeyPrefix() + "_f"; }
    std::string GetStringStorageKey() const { return StorageKeyPrefix() + "_s"; }

    std::string IntValuesToJson();
    std::string FloatValuesToJson();
    virtual std::string StringValuesToJson();

    // Takes the three texts in place of what is in memory; an empty one stands for what the preferences hold.
    virtual void LoadAllDatas(std::string_view ints = {}, std::string_view floats = {}, std::string_view texts = {});

    // Empties the category. The change log isn't told.
    virtual void DeleteAll();

private:
    // One implementation serves the three kinds.
    template <class T>
    OrderedMap<std::string, T>& Values(); // read from the preferences at first use
    template <class T>
    std::string StorageKey() const;
    template <class T>
    T Get(std::string_view key);
    template <class T>
    T Get(std::string_view key, const T& otherwise);
    template <class T>
    void Set(std::string_view key, T value);
    template <class T>
    void Save();
    template <class T>
    void Load(std::string_view text);
    template <class T>
    void DeleteOne(std::string_view key);
    template <class T>
    void Clear();

    std::string prefix;
    std::tuple<std::optional<Ints>, std::optional<Floats>, std::optional<Texts>> loaded;
};
