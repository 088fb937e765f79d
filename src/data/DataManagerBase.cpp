#include "data/DataManagerBase.h"

#include "data/DataSyncUtils.h"
#include "data/RenamedKeys.h"
#include "data/StoredJson.h"
#include "storage/Preferences.h"

template <class T>
using Dictionary = OrderedMap<std::string, T>;

template <class T>
std::string DataManagerBase::StorageKey() const
{
    if constexpr (std::same_as<T, int>)
        return GetIntStorageKey();
    else if constexpr (std::same_as<T, float>)
        return GetFloatStorageKey();
    else
        return GetStringStorageKey();
}

template <class T>
Dictionary<T>& DataManagerBase::Values()
{
    auto& values = std::get<std::optional<Dictionary<T>>>(loaded);
    if (!values)
        Load<T>({});
    return *values;
}

template <class T>
void DataManagerBase::Load(std::string_view text)
{
    const std::string storageKey = StorageKey<T>();
    auto& values = std::get<std::optional<Dictionary<T>>>(loaded);
    values = StoredJson::Load<Dictionary<T>>(storageKey, text.empty() ? Preferences::GetString(storageKey) : text);
    RenamedKeys::CarryOver(StorageKeyPrefix(), *values);
}

template <class T>
void DataManagerBase::Save()
{
    Preferences::SetString(StorageKey<T>(), ToText(Values<T>()));
}

template <class T>
T DataManagerBase::Get(std::string_view key)
{
    const T* value = Values<T>().Find(key);
    return value ? *value : T();
}

template <class T>
T DataManagerBase::Get(std::string_view key, const T& otherwise)
{
    if (const T* value = Values<T>().Find(key))
        return *value;
    Set<T>(key, otherwise);
    return otherwise;
}

template <class T>
void DataManagerBase::Set(std::string_view key, T value)
{
    DataSyncUtils::AddChangedKey(StorageKey<T>(), key, ToText(value));
    Dictionary<T>& values = Values<T>();
    if (T* old = values.Find(key))
        *old = std::move(value);
    else
        values[std::string(key)] = std::move(value);
    Save<T>();
}

template <class T>
void DataManagerBase::DeleteOne(std::string_view key)
{
    if (!Values<T>().Remove(std::string(key)))
        return;
    Save<T>();
    DataSyncUtils::AddDeletedKey(StorageKey<T>(), key);
}

template <class T>
void DataManagerBase::Clear()
{
    Preferences::SetString(StorageKey<T>(), "");
    std::get<std::optional<Dictionary<T>>>(loaded).reset();
}

int DataManagerBase::GetInt(std::string_view key)
{
    return Get<int>(key);
}

int DataManagerBase::GetInt(std::string_view key, int otherwise)
{
    return Get<int>(key, otherwise);
}

float DataManagerBase::GetFloat(std::string_view key)
{
    return Get<float>(key);
}

float DataManagerBase::GetFloat(std::string_view key, float otherwise)
{
    return Get<float>(key, otherwise);
}

std::string DataManagerBase::GetString(std::string_view key)
{
    return Get<std::string>(key);
}

std::string DataManagerBase::GetString(std::string_view key, std::string_view otherwise)
{
    return Get<std::string>(key, std::string(otherwise));
}

void DataManagerBase::SetInt(std::string_view key, int value)
{
    Set(key, value);
}

void DataManagerBase::SetFloat(std::string_view key, float value)
{
    Set(key, value);
}

void DataManagerBase::SetString(std::string_view key, std::string_view value)
{
    Set(key, std::string(value));
}

bool DataManagerBase::HasKey(std::string_view key)
{
    return Values<std::string>().Contains(key) || Values<float>().Contains(key) || Values<int>().Contains(key);
}

void DataManagerBase::Delete(std::string_view key)
{
    DeleteOne<int>(key);
    DeleteOne<float>(key);
    DeleteOne<std::string>(key);
}

std::string DataManagerBase::IntValuesToJson()
{
    return ToText(Values<int>());
}

std::string DataManagerBase::FloatValuesToJson()
{
    return ToText(Values<float>());
}

std::string DataManagerBase::StringValuesToJson()
{
    return ToText(Values<std::string>());
}

void DataManagerBase::LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts)
{
    Load<int>(ints);
    Load<float>(floats);
    Load<std::string>(texts);
}

void DataManagerBase::DeleteAll()
{
    Clear<int>();
    Clear<std::string>();
    Clear<float>();
}
