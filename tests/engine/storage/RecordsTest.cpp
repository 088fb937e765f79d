/*
 * Turns JSON texts into structs and back by the fields that FIELDS lists. The structs cover
 * nesting, an enum, an ordered map, a base and a name that is a C++ keyword. Strict reading
 * refuses values that don't fit and names their place, while lenient reading converts between
 * texts and numbers. Texts too deep or with numbers out of range fail in ParseJson already.
 */
#include "storage/Records.h"

#include <nlohmann/json.hpp>

namespace
{
enum class Mood
{
    Happy,
    // The gap makes the value differ from the position, so mixing them up would show.
    Angry = 4
};
ENUM_NAMES(Mood, Happy, Angry)

struct Visit
{
    int Bed = 7;
    float Patience = 0;
};
FIELDS(Visit, Bed, Patience)

struct Patient
{
    std::string Name = "nobody";
    int64_t Id = 0;
    Mood mood = Mood::Happy;
    std::vector<Visit> Visits;
    OrderedMap<int, std::string> Notes;
    // Stands as "class" in the text, without the underscore.
    std::string class_;
};
FIELDS(Patient, Name, Id, mood, Visits, Notes, class_)

struct Child : Patient
{
    int Age = 0;
};
// Lists its own field alone; those of Patient are read too, and written before it.
FIELDS(Child, Age)
}

TEST(Records, ReadByTheirFieldsAndWriteTheSameBack)
{
    // The Id is 2^53 + 1, which a double can't hold, so it must not pass through one.
    const auto text = R"({"Name":"Ada","Id":9007199254740993,"mood":4,"Visits":[{"Bed":1,"Patience":0.1}],)"
                      R"("Notes":{"10":"first","2":"second"},"class":"ward","Age":6})";
    const auto child = FromText<Child>(text);
    EXPECT_EQ(child.mood, Mood::Angry);
    EXPECT_EQ(child.Visits.at(0).Patience, 0.1f);
    EXPECT_EQ(child.Notes.Row(0).first, 10);
    EXPECT_EQ(ToText(child), text);
}

TEST(Records, MissingMembersKeepTheirDefaultAndUnknownOnesAreIgnored)
{
    // 2.0 fits an int as it has no fraction, null counts as missing, and an enum may be given by
    // its name.
    const auto patient = FromText<Patient>(R"({"Visits":[{"Bed":2.0},{"Colour":1}],"mood":"Angry","Name":null})");
    EXPECT_EQ(patient.Name, "nobody");
    EXPECT_EQ(patient.mood, Mood::Angry);
    EXPECT_EQ(patient.Visits.at(0).Bed, 2);
    EXPECT_EQ(patient.Visits.at(1).Bed, 7);
}

TEST(Records, ValuesThatDontFitNameTheirPlace)
{
    // A text, a fraction and a number above 2147483647, each in the second visit, whose index is
    // 1.
    for (const auto* text : {R"({"Visits":[{"Bed":1},{"Bed":"2"}]})", R"({"Visits":[{"Bed":1},{"Bed":1.5}]})",
                             R"({"Visits":[{"Bed":1},{"Bed":4000000000}]})"})
    {
        try
        {
            FromText<Patient>(text);
            ADD_FAILURE() << text;
        }
        catch (const BadValue& error)
        {
            EXPECT_NE(std::string(error.what()).find("Visits[1].Bed"), std::string::npos) << error.what();
        }
    }
}

TEST(Records, LenientReadingTakesTextsForNumbersAndBack)
{
    const auto patient =
        FromText<Patient>(R"({"Name":12,"Id":"9007199254740993","Visits":[{"Patience":"1.5"}]})", Reading::Lenient);
    EXPECT_EQ(patient.Name, "12");
    EXPECT_EQ(patient.Id, 9007199254740993);
    EXPECT_EQ(patient.Visits.at(0).Patience, 1.5f);
}

TEST(Records, TextsThatWouldBreakTheReaderAreRefused)
{
    const std::string open(100, '['), close(100, ']');
    // 100 levels are the most allowed. The brackets inside the string don't count, even after an
    // escaped quote.
    EXPECT_NO_THROW(ParseJson(open + R"("[[[\"[")" + close));
    EXPECT_THROW(ParseJson("[" + open + close + "]"), BadValue);
    EXPECT_THROW(ParseJson("1e999"), BadValue);
}
