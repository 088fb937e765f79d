/*
 * Checks the shipped tutorials against the codes that are registered and returns a line of text
 * for each problem. CheckTutorials reads every table whose name begins with "Tutorials" and has
 * StepCheck look at each step. The codes must be registered before, or valid ones would be
 * reported as missing.
 */
#include "tutorial/TutorialCheck.h"

#include "foundation/DataTutorial.h"
#include "storage/Files.h"
#include "storage/Records.h"
#include "tutorial/TutorialCodes.h"

#include <algorithm>

namespace
{
class StepCheck
{
public:
    StepCheck(std::string place, std::vector<std::string>& problems) : place(std::move(place)), problems(problems) {}

    void Check(const ItemStepTutorial& step)
    {
        using enum TutorialCodes::Kind;
        Know(Wait, "typeWaitShowStep", step.typeWaitShowStep);
        Know(Advance, "typeDelayNextStep", step.typeDelayNextStep);
        Know(Action, "idAction", step.idAction);
        for (const Target& target : step.LstTarget)
            Know(Position, "Pos", target.Pos);
    }

private:
    void Know(TutorialCodes::Kind kind, const std::string& field, int code)
    {
        const std::vector<int> known = TutorialCodes::All(kind);
        // Code 0 means that the step uses none, so it is passed without a look at the list.
        if (code != 0 && std::ranges::find(known, code) == known.end())
            problems.push_back(place + ": there is no " + field + " " + std::to_string(code));
    }

    std::string place;
    // A reference to the caller's list, which has to outlive this object.
    std::vector<std::string>& problems;
};
}

std::vector<std::string> CheckTutorials()
{
    // Clashes between the codes themselves come first, ahead of the problems in the tables.
    std::vector<std::string> problems = TutorialCodes::Clashes();
    for (const auto& entry : std::filesystem::directory_iterator(Files::ShippedFolder() / "Data"))
    {
        const std::string name = entry.path().stem().string();
        if (!name.starts_with("Tutorials"))
            continue;
        // A file that can't be read counts as an empty list and adds no problem.
        for (const auto& tutorial : FromText<std::vector<DataTutorialMap>>(Files::Read(entry.path()).value_or("[]")))
            for (const ItemStepTutorial& step : tutorial.ListTutorial)
                StepCheck("Data/" + name + ", " + tutorial.KeySaveTut + ", step " + std::to_string(step.ID), problems)
                    .Check(step);
    }
    return problems;
}
