#include "server/APIResultBase.h"

#include "core/Log.h"
#include "storage/Records.h"

#include <nlohmann/json.hpp>

namespace
{
std::string TextOf(const Json& answer, const char* member)
{
    const auto found = answer.find(member);
    if (found == answer.end() || found->is_null())
        return {};
    return found->is_string() ? found->get<std::string>() : JsonText(*found);
}

bool TryRead(const Json& json, void* value, const ValueType& type)
{
    try
    {
        ReadValue(value, type, json, Reading::Lenient);
        return true;
    }
    catch (const BadValue&)
    {
        return false;
    }
}
}

// What is logged here never quotes the answer: it may carry the whole save.
void APIResultBase::Parse(std::string_view answer)
{
    try
    {
        const Json envelope = ParseJson(answer);
        if (!envelope.is_object())
            throw BadValue("an object expected");
        status = TextOf(envelope, "status");
        msg = TextOf(envelope, "msg");
        data = TextOf(envelope, "data");
        Json content = envelope.value("data", Json());
        if (content.is_string() && (data.starts_with('{') || data.starts_with('['))) // JSON within JSON
            content = ParseJson(data);
        json = std::make_shared<const Json>(std::move(content));
    }
    catch (const BadValue&)
    {
        Log::Warning("an answer of the game server can't be read");
        return;
    }
    ReadData();
}

void APIResultBase::ReadMember(std::string_view member, void* value, const ValueType& type) const
{
    if (const auto found = json->find(member); found != json->end() && !TryRead(*found, value, type))
        Log::Warning("an answer of the game server holds another kind of " + std::string(member));
}

bool APIResultBase::ReadRecord(void* value, const ValueType& type) const
{
    if (!json->is_object()) // an empty list stands for nothing
        return false;
    if (TryRead(*json, value, type))
        return true;
    Log::Warning("an answer of the game server can't be read as a record");
    return false;
}

std::size_t APIResultBase::CountRows() const
{
    return json->is_array() ? json->size() : 0;
}

bool APIResultBase::ReadRow(std::size_t index, void* row, const ValueType& type) const
{
    if (TryRead(json->at(index), row, type))
        return true;
    Log::Warning("row " + std::to_string(index) + " of the game server's answer can't be read");
    return false;
}
