/*
 * Loads a hospital's tutorials and plays one of them in its level with a Newcomer, counting the
 * steps shown. Play prepares the save marks before the tutorial manager appears, then lets the
 * player act until the tutorial is marked as done or time runs out.
 */
#include "Lessons.h"

#include "Newcomer.h"
#include "core/Clocks.h"
#include "foundation/TableFiles.h"
#include "tutorial/TutorialConversation.h"
#include "tutorial/TutorialManage.h"
#include "tutorial/TutorialOccasion.h"

std::vector<DataTutorialGamePlay> Lessons::Of(int hospital)
{
    auto all = TableFiles::Load<std::vector<DataTutorialGamePlay>>("Tutorials" + std::to_string(hospital));
    std::erase_if(all, [](const DataTutorialGamePlay& tutorial)
                  { return tutorial.TypeShow != static_cast<int>(TutorialOccasion::Begin); });
    return all;
}

int Lessons::Play(TestGame& game, const DataTutorialGamePlay& tutorial, const Shown& shown)
{
    constexpr double kEnough = 90;
    TestGame::game.open("TaughtLevel" + std::to_string(tutorial.Level));
    // Every other tutorial is marked as done, so that only this one can begin.
    for (const auto& other : TutorialManage::TutorialGamePlay)
        TutorialManage::SetTutorial(other.KeySaveTut, other.KeySaveTut == tutorial.KeySaveTut ? 0 : 1);
    game.Until([] { return static_cast<bool>(TutorialManage::Instance); });
    Newcomer player(game, {});
    const double end = Clocks::Real() + kEnough;
    int steps = 0;
    while (!TutorialManage::HasTutorial(tutorial.KeySaveTut))
    {
        if (Clocks::Real() > end)
            return -1;
        if (TutorialManage::Instance->tutorialConversation->Object()->ActiveInTree())
        {
            // The wait lets the conversation settle before its picture; the player acts only
            // afterwards, since his tap may lead to the next step.
            game.Seconds(0.6);
            if (shown)
                shown(steps);
            ++steps;
        }
        player.ActOnce();
    }
    return steps;
}
