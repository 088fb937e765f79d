/*
 * Checks that the text names used in assets, packs and source have an English text. The terms are
 * gathered into a sorted set first, then each name found by NamesIn is looked up there as a
 * prefix. Paths are relative, so the test has to run from the folder that holds assets and src.
 */
#include "popups/RunningGame.h"
#include "storage/Files.h"
#include "storage/Records.h"
#include "text/Languages.h"

#include <filesystem>
#include <regex>
#include <set>

namespace
{
// What stands between quotes and looks like a term: "Group/Name".
std::set<std::string> NamesIn(const std::string& folder, const std::regex& pattern)
{
    std::set<std::string> names;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
    {
        const std::string type = entry.path().extension().string();
        if (type != ".xml" && type != ".cpp" && type != ".h")
            continue;
        const std::string text = Files::Read(entry.path()).value_or("");
        // The matches point into text, which therefore has to outlive the iterator. The pattern
        // needs one capture group, as only group 1 is kept.
        for (std::sregex_iterator found(text.begin(), text.end(), pattern), end; found != end; ++found)
            names.insert((*found)[1].str());
    }
    return names;
}
}

// A term that ends in a number or a name begins like one that exists.
TEST_F(RunningGame, EveryTextThatTheGameAsksForIsWritten)
{
    std::set<std::string> terms, groups;
    for (const auto& entry : std::filesystem::directory_iterator("assets/Texts/English"))
        for (const auto& [term, text] : FromText<Languages::Terms>(Files::Read(entry.path()).value_or("{}")))
        {
            terms.insert(term);
            groups.insert(term.substr(0, term.find('/')));
        }
    const auto check = [&](const std::string& name)
    {
        // In a sorted set the first term not less than the name is one that begins with it, if
        // there is any: "Shop/Rank" would be met by "Shop/Rank1".
        const auto next = terms.lower_bound(name);
        EXPECT_TRUE(next != terms.end() && next->starts_with(name)) << name;
    };
    for (const char* const folder : {"assets/prefabs", "assets/scenes", "packs"})
        for (const std::string& name : NamesIn(folder, std::regex("[tT]ext=\"([A-Za-z]+/[^\"]+)\"")))
            check(name);
    // A quoted string with a slash may also be a path, so source names count only if their group
    // is known and no prefab has that name.
    for (const std::string& name : NamesIn("src", std::regex("\"([A-Za-z]+/[A-Za-z_0-9 ]+)\"")))
        if (groups.contains(name.substr(0, name.find('/'))) &&
            !std::filesystem::exists("assets/prefabs/" + name + ".xml"))
            check(name);
}
