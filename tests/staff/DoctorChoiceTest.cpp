/*
 * Checks the window in which the player picks a specialty and then a man or a woman to hire. The
 * fixture reduces what the map does on opening to the step that may show this window, and the
 * tests then tap through it and read who is hired. Gender 0 is a woman and 1 a man.
 */
#include "staff/DoctorChoice.h"

#include "../map/RunningMap.h"
#include "data/GameData.h"
#include "staff/UIChooseDoctor.h"

namespace
{
class DoctorChoices : public RunningMap
{
protected:
    DoctorChoices() { MapChain::Only({MapStep::CheckShowChooseDoctor}); }

    void Tap(const std::string& name)
    {
        // The buttons arrive with an animation, so a tap waits up to ten seconds until its button
        // can be hit.
        game.Until([&] { return game.CanTap(name); }, 10);
        game.Tap(name);
    }
    static std::vector<int> Hired(int specialty) { return GameData::GetDataDoctor(specialty).IdGender; }
};
}

TEST_F(DoctorChoices, AfterTheFirstWinTheHeartDoctorIsChosen)
{
    SetLevel(2);
    OpenMap();
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(UIChooseDoctor::Instance); }, 5));
    Play(1);
    EXPECT_EQ(UIChooseDoctor::Instance->txtAsk->Text(), "Your team is growing!") << "there is no other";
    game.Back(); // he must be chosen
    Tap("UIChooseDoctor/window/specialties/specialty3/choose");
    Play();
    // The size is taken without its sign, because a mirrored figure has a negative one.
    const auto width = [](Figure& doctor) { return std::abs(doctor.PartPlace("head")->a); };
    EXPECT_NEAR(width(*UIChooseDoctor::Instance->_aniDoctorG), width(*UIChooseDoctor::Instance->_aniDoctorB), 0.05);
    game.Back();
    Tap("UIChooseDoctor/window/people/man/choose");
    EXPECT_EQ(Hired(3), std::vector{1});
    Play(1);
    EXPECT_FALSE(UIChooseDoctor::Instance);
    // Once the choice is made the step has nothing to show, so the map goes on.
    EXPECT_FALSE(DoctorChoice::CheckShowChooseDoctor({}));
    EXPECT_TRUE(game.CanTap("btnPlay"));
}

TEST_F(DoctorChoices, OneMoreGoesWhereThePlayerWants)
{
    SetLevel(4);
    OpenMap();
    ASSERT_TRUE(game.Until([] { return static_cast<bool>(UIChooseDoctor::Instance); }, 5));
    Tap("UIChooseDoctor/window/specialties/specialty2/choose");
    Tap("UIChooseDoctor/window/people/woman/choose");
    // One woman was there before and the new one is added behind her, while specialty 1 keeps its
    // single doctor.
    EXPECT_EQ(Hired(2), (std::vector{0, 0}));
    EXPECT_EQ(Hired(1).size(), 1U);
    EXPECT_FALSE(DoctorChoice::CheckShowChooseDoctor({}));
}

TEST_F(DoctorChoices, WithNothingToChooseItCanBeClosed)
{
    OpenMap();
    UIController::InitUIChooseDoctor([](Ref<UIChooseDoctor> popup) { popup->Id_Sick = 1; }); // who is hired
    Play(1);
    game.Tap("UIChooseDoctor/window/close");
    Play(0.5);
    EXPECT_FALSE(UIChooseDoctor::Instance);
}
