#include "life/Reopening.h"

#include "HomeVisit.h"
#include "LevelPlayer.h"
#include "app/TestDevice.h"
#include "core/Log.h"
#include "core/Random.h"
#include "core/World.h"
#include "hospital/UiUpgradeGrBtn.h"
#include "net/Http.h"
#include "popups/UIController.h"
#include "services/Analytics.h"
#include "tutorial/TutorialManage.h"
#include "ui/Image.h"
#include "ui/Label.h"

#include <csignal>
#include <cstdio>
#include <sstream>
#include <sys/resource.h>

namespace
{
constexpr int kSecond = 60; // frames

using Page = std::array<char, 60'000>; // fits into a pipe

// What happens from now on is neither saved nor sent nor told.
void CutOff()
{
    std::signal(SIGXFSZ, SIG_IGN);
    const rlimit nothing{};
    setrlimit(RLIMIT_FSIZE, &nothing);
    if (!std::freopen("/dev/null", "w", stderr))
        std::fclose(stderr);
    Log::Listen({});
    Analytics::SendTo({});
    Http::AnswerWith([](const HttpRequest&) { return HttpAnswer{.error = "there is no network"}; });
    TestDevice::frameLength = TestGame::kFrameLength;
    TestDevice::taps = 1;
}

// The screen in front, unless a lesson or an explanation lies over it.
Ref<GameObject> Front(const TestGame& game)
{
    constexpr const char* kForgets = "UISelectMiniGame"; // its marks go once they are seen, and come back with it
    const auto object = UIController::Instance ? UIController::Instance->currentPopup : Ref<GameObject>();
    const auto popup = object && object->ActiveInTree() ? object->Get<PopWindowsBase>() : Ref<PopWindowsBase>();
    const auto lessons = TutorialManage::Instance;
    const bool isFree = popup && object->Name() != kForgets && lessons && !lessons->hasTutorial &&
                        (!popup->btnClose || game.CanTap(*popup->btnClose->Object()));
    return isFree ? object : Ref<GameObject>();
}

bool IsInFront(const TestGame& game, const std::string& name)
{
    const auto front = Front(game);
    return front && front->Name() == name;
}

void DoAll(TestGame& game)
{
    constexpr int kMost = 8, kLands = 3 * kSecond;
    HomeVisit visit(game);
    for (int i = 0; i < kMost && visit.ActOnce(); ++i)
        game.Frames(kSecond);
    game.Frames(kLands);
}

// Takes as long without a button, so that rivals agree.
void Reopen(TestGame& game, const std::string& button)
{
    constexpr int kComes = 2 * kSecond;
    if (!button.empty())
        game.Back();
    game.Frames(kSecond);
    if (!button.empty() && game.CanTap(button))
        game.Tap(button);
    game.Frames(kComes);
}

bool IsOpen(const GameObject& tab)
{
    return tab.Get<Image>()->sprite.name == "ui/tab-on";
}

// The open one first: to turn to another may fill it anew.
std::vector<std::string> Tabs(const GameObject& screen)
{
    std::vector<std::string> paths;
    if (const auto tabs = screen.FindDeep("tabs"))
        for (const auto& tab : tabs->Children())
            if (tab->Active() && tab->Get<Button>())
                paths.insert(IsOpen(*tab) ? paths.begin() : paths.end(), tab->Path());
    return paths;
}

// All that can be tapped, what glows, and the texts but for clocks.
std::string Words(const GameObject& screen)
{
    std::string words;
    for (const auto& button : screen.GetAllBelow<Button>())
        if (button->Reacts())
            words += button->Object()->Path() + '\n';
    const bool marksWhatIsOutOfSight = static_cast<bool>(screen.GetBelow<UiUpgradeGrBtn>()); // and a list may move
    for (const auto& image : screen.GetAllBelow<Image>())
        if (image->sprite.name == "ui/notice" && !marksWhatIsOutOfSight)
            words += image->Object()->Path() + '\n';
    for (const auto& label : screen.GetAllBelow<Label>())
        if (label->Text().find(':') == std::string::npos)
            words += label->Object()->Path() + " \"" + label->Text() + "\"\n";
    return words;
}

std::string WordsOfAll(const std::vector<std::string>& tabs, TestGame& game)
{
    std::string words = tabs.empty() ? Words(*Front(game)) : "";
    for (const std::string& tab : tabs)
    {
        if (const auto found = World::Find(tab); found && !IsOpen(*found) && game.CanTap(tab))
            game.Tap(tab);
        game.Frames(kSecond);
        if (const auto front = Front(game))
            words += Words(*front);
    }
    return words;
}
}

Reopening::Reopening(TestGame& game, Witness& witness)
    : game(game), witness(witness), dice(static_cast<std::uint64_t>(witness.Record().clock))
{
}

// The more often he is in a screen, the more seldom.
void Reopening::Look()
{
    constexpr int kSeldom = 3;
    const auto front = Front(game);
    if (!front)
        return;
    const std::string name = front->Name(), touched = game.LastTouched();
    Screen& screen = screens[name];
    if (touched == "btnPlay" || touched.find("UIMapButtons") != std::string::npos)
        screen.button = touched;
    if (screen.button.empty() || std::uniform_int_distribution(0, kSeldom * ++screen.looks)(dice) > 0)
        return;
    const auto open = Read(name), anew = Read(name, screen.button);
    std::vector<std::string> different;
    if (!open.empty() && !anew.empty())
        std::ranges::set_symmetric_difference(open, anew, std::back_inserter(different));
    if (!different.empty())
        witness.Tell(name + " differs once it is opened anew: " + different.front());
}

std::vector<std::string> Reopening::Read(const std::string& name, const std::string& button) const
{
    const auto read = [&]
    {
        Page page{};
        isCopy = true;
        CutOff();
        DoAll(game);
        if (!IsInFront(game, name))
            return page;
        const auto tabs = Tabs(*Front(game));
        Reopen(game, button);
        Random::Seed(1); // for what is chosen as it is looked at
        if (!IsInFront(game, name))
            return page;
        const std::string words = WordsOfAll(tabs, game);
        if (IsInFront(game, name))
            words.copy(page.data(), page.size() - 1);
        return page;
    };
    std::istringstream text(LevelPlayer::Apart<Page>(read).data());
    std::vector<std::string> lines;
    for (std::string line; std::getline(text, line);)
        lines.push_back(line);
    std::ranges::sort(lines);
    return lines;
}
