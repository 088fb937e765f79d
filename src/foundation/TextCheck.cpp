#include "foundation/TextCheck.h"

#include "scene/Problems.h"
#include "scene/TemplateShelf.h"
#include "scene/Templates.h"
#include "storage/Files.h"
#include "storage/Records.h"
#include "text/Languages.h"
#include "ui/Label.h"

#include <algorithm>
#include <set>

namespace
{
std::set<std::string> ReadTerms(std::vector<std::string>& problems)
{
    const auto folder = Files::ShippedFolder() / "Texts";
    std::set<std::string> terms;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
        try
        {
            if (entry.is_regular_file())
                for (const auto& [term, text] : FromText<Languages::Terms>(Files::Read(entry.path()).value()))
                    terms.insert(term);
        }
        catch (const std::exception& error)
        {
            problems.push_back("Texts/" + entry.path().lexically_relative(folder).string() + ": " + error.what());
        }
    return terms;
}

// "Group/Name" is never a text itself.
bool IsTerm(const Label& label)
{
    return !label.plain && label.text.find('/') != std::string::npos && label.text.find(' ') == std::string::npos &&
           std::ranges::any_of(label.text, [](unsigned char letter) { return std::isalpha(letter); });
}
}

std::vector<std::string> CheckTexts()
{
    std::vector<std::string> problems;
    const std::set<std::string> terms = ReadTerms(problems);
    const auto check = [&]
    {
        for (const std::string& name : Templates::Shelf().Names())
            if (const auto model = Templates::Shelf().Find(name))
                for (const auto& label : model->GetAllBelow<Label>(true))
                    if (IsTerm(*label) && !terms.contains(label->text))
                        problems.push_back("prefabs/" + name + ".xml: " + label->Object()->Path() +
                                           ": no text is called \"" + label->text + "\"");
    };
    Problems::Gather(check); // whatever else is wrong in the templates, CheckContent tells
    return problems;
}
