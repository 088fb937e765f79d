/*
 * Parses and prints JSON texts, comparing them letter by letter. Members keep the order of the
 * text, so "10" stays before "2", and errors begin with the file and, where known, the line.
 */
#include "storage/Json.h"

#include <gmock/gmock.h>
#include <nlohmann/json.hpp>

TEST(Json, KeepsTheOrderOfMembers)
{
    const std::string text = R"({"10":{"b":1.5,"a":"é"},"2":[]})";
    EXPECT_EQ(Json::Print(Json::Parse(text, "rows.json")), text);
}

TEST(Json, ErrorsNameFileAndLine)
{
    struct
    {
        std::string text, begins;
    } const cases[] = {
        {"{\n\"a\": 1,\n}\n", "rows.json:3: "},
        {"", "rows.json:1: "},
        {"{\"a\": 1\n", "rows.json:2: "},
        {"{\"a\": 1e999}", "rows.json: "}, // the parser doesn't tell where
    };
    for (const auto& [text, begins] : cases)
    {
        try
        {
            Json::Parse(text, "rows.json");
            ADD_FAILURE() << text;
        }
        catch (const std::runtime_error& error)
        {
            EXPECT_THAT(error.what(), testing::StartsWith(begins));
        }
    }
}

TEST(Json, PrintsFloatsInTheirShortestForm)
{
    // As a double 0.1f is 0.10000000149011612, so the float's own shortest digits must be sought.
    EXPECT_EQ(Json::Print(Json::Number(0.1f)), "0.1");
    EXPECT_EQ(Json::Print(Json::Number(16777216.0f)), "16777216.0");
    EXPECT_EQ(Json::Print(Json::Number(1.0f / 3)), "0.33333334");
}

TEST(Json, ABrokenNameDoesNotSpoilTheSave)
{
    // The library's printer throws on invalid UTF-8 by default; here the byte becomes U+FFFD,
    // three bytes long.
    EXPECT_EQ(Json::Print({{"name", "Ann\xff"}}), "{\"name\":\"Ann\xEF\xBF\xBD\"}");
}
