#pragma once

#include "core/Fields.h"

#include <memory>
#include <nlohmann/json_fwd.hpp>

// What the game server answers: an envelope around the data. Whoever needs the data derives a result that reads it:
//
//     struct APIHasMailResult final : APIResultBase
//     {
//         int mailCount = 0;
//         void ReadData() override { Read("has_email", mailCount); }
//     };
class APIResultBase
{
public:
    virtual ~APIResultBase() = default;

    std::string status; // "0" when it did what was asked
    std::string msg;
    std::string data; // as JSON

    bool IsSucessRequest() const { return status == "0"; }

    void Parse(std::string_view answer); // what can't be read stays as it is

protected:
    virtual void ReadData() {}

    // A member of the data. One that is missing or of another kind leaves the value as it is.
    template <class T>
    void Read(std::string_view member, T& value) const
    {
        ReadMember(member, &value, ValueTypeOf<T>());
    }
    // The data as one record. False where it is none; what a damaged one held up to there is in the value.
    template <class T>
    bool ReadRecord(T& value) const
    {
        return ReadRecord(&value, ValueTypeOf<T>());
    }
    // The data as a list. A row that can't be read is left out.
    template <class T>
    void ReadRows(std::vector<T>& rows) const
    {
        for (std::size_t i = 0; i < CountRows(); ++i)
            if (T row{}; ReadRow(i, &row, ValueTypeOf<T>()))
                rows.push_back(std::move(row));
    }

private:
    void ReadMember(std::string_view member, void* value, const ValueType& type) const;
    bool ReadRecord(void* value, const ValueType& type) const;
    std::size_t CountRows() const;
    bool ReadRow(std::size_t index, void* row, const ValueType& type) const;

    std::shared_ptr<const nlohmann::ordered_json> json; // the data
};
