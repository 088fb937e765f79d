/*
 * Gathers the faults of the shipped texts into one list of sentences. The files are read first,
 * one map of terms for each language; then the languages are compared with the English one, and at
 * last the labels in the templates are looked at. Labels whose term is known go on to a trial in
 * which the whole game is switched from language to language and each label is measured against
 * its English self. That trial changes the current language for everybody, so it puts the old one
 * back at the end.
 */
#include "foundation/TextCheck.h"

#include "foundation/LabelFit.h"
#include "foundation/TranslationCheck.h"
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
TextsByLanguage ReadTexts(std::vector<std::string>& problems)
{
    // The name of the folder right above a file is its language: "Texts/French/x" counts as
    // French, while a file in a deeper folder would count for that deeper folder's name.
    const auto folder = Files::ShippedFolder() / "Texts";
    TextsByLanguage texts;
    for (const auto& entry : std::filesystem::recursive_directory_iterator(folder))
        try
        {
            // The language's entry comes into being before the file is read, so a language whose
            // files all fail is still compared, and its terms are told as missing.
            if (entry.is_regular_file())
                texts[entry.path().parent_path().filename()].merge(
                    FromText<Languages::Terms>(Files::Read(entry.path()).value()));
        }
        catch (const std::exception& error)
        {
            // One bad file costs only its own terms; the loop goes on with the next.
            problems.push_back("Texts/" + entry.path().lexically_relative(folder).string() + ": " + error.what());
        }
    return texts;
}

// "Group/Name" is never a text itself.
bool IsTerm(const Label& label)
{
    // "Level/TrayFullBin" passes; "3/5" doesn't, as it has no letter, nor does "Yes / No", for its
    // spaces.
    return !label.plain && label.text.find('/') != std::string::npos && label.text.find(' ') == std::string::npos &&
           std::ranges::any_of(label.text, [](unsigned char letter) { return std::isalpha(letter); });
}

using NamedLabels = std::vector<std::pair<std::string, Ref<Label>>>; // with their templates' names

NamedLabels AllLabels()
{
    NamedLabels labels;
    for (const std::string& name : Templates::Shelf().Names())
        if (const auto model = Templates::Shelf().Find(name))
            for (const auto& label : model->GetAllBelow<Label>(true))
                if (!label->plain)
                    labels.emplace_back(name, label);
    return labels;
}

std::string PlaceOf(const std::string& name, const Label& label)
{
    return "prefabs/" + name + ".xml: " + label.Object()->Path();
}

// Whether the texts that stand in templates fit in each language; each fault is told once. What code fills in, and
// whose place grows with the text, shows with `levels --texts`.
void CheckFit(const NamedLabels& labels, const TextsByLanguage& texts, std::vector<std::string>& problems)
{
    // Languages::Current is shared by the whole program, hence the way back at the end.
    const std::string before = Languages::Current();
    std::vector<LabelFit> english;
    std::set<std::string> told;
    // Every language must be known before the first switch below.
    for (const auto& [language, terms] : texts)
        Languages::Add(language, terms);
    // The labels have to take up the new language before they are measured, or they would still
    // show the last one.
    const auto show = [](const std::string& language)
    {
        Languages::Current(language);
        Label::RefreshAll();
    };
    // English is the measure: english[i] belongs to labels[i], so the list of labels must keep its
    // order from here on.
    show("English");
    for (const auto& [name, label] : labels)
        english.push_back(LabelFit::Of(*label));
    for (const auto& [language, terms] : texts)
    {
        show(language);
        for (std::size_t i = 0; i < labels.size(); ++i)
        {
            const auto& [name, label] = labels[i];
            const std::string fault = label->fit ? LabelFit::Of(*label).WorseThan(english[i]) : "";
            const std::string sentence = "\"" + label->text + "\" " + fault + " in " + language;
            // The sentence leaves out the place, so a text with the same fault in ten templates is
            // told once, with the first of them.
            if (!fault.empty() && told.insert(sentence).second)
                problems.push_back(PlaceOf(name, *label) + ": " + sentence);
        }
    }
    show(before);
}
}

std::vector<std::string> CheckTexts()
{
    std::vector<std::string> problems;
    const TextsByLanguage texts = ReadTexts(problems);
    // This throws when there is no English at all, for both checks look it up with at().
    std::ranges::copy(CheckTranslations(texts), std::back_inserter(problems));
    const auto check = [&]
    {
        auto labels = AllLabels();
        // The condition does two things: it tells of terms that nobody wrote, and it drops each
        // label without an English text. Those that don't look like a term, such as a bare number,
        // go without a word.
        std::erase_if(labels,
                      [&](const auto& named)
                      {
                          const auto& [name, label] = named;
                          const bool isKnown = texts.at("English").contains(label->text);
                          if (!isKnown && IsTerm(*label))
                              problems.push_back(PlaceOf(name, *label) + ": no text is called \"" + label->text + "\"");
                          return !isKnown;
                      });
        CheckFit(labels, texts, problems);
    };
    Problems::Gather(check); // whatever else is wrong in the templates, CheckContent tells
    return problems;
}
