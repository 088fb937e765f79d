/*
 * Runs the testers' panel: a corner button that asks for a code first and then steps through the
 * windows of TesterWindows. The index toggleAds is shared by the steps: ClickCorner moves it,
 * ShowWindow draws the window it names and Run looks up the command behind a row. A negative index
 * means that no window is open. Whether the corner shows at all depends on the device, the country
 * in TesterRules and whether the panel was closed.
 */
#include "foundation/CheatQA.h"

#include "data/DataLoginUtils.h"
#include "foundation/AudioManager.h"
#include "popups/UIController.h"
#include "testers/TesterCommands.h"
#include "testers/TesterRules.h"

bool CheatQA::IsTestDevice()
{
    const char* const option = std::getenv("WARDVALE_TESTER");
    return option && *option == '1';
}

bool CheatQA::IsCode(const std::string& text)
{
    // Without a code in the table nothing matches, not even an empty entry.
    const std::string code = TesterRules::Load().Code;
    return !code.empty() && text == code;
}

bool CheatQA::IsShown() const
{
    if (!isDebugAndroid || !isShowCheat)
        return false;
    const std::string country = TesterRules::Load().Country;
    // A country in the rules holds back players elsewhere, but a test device passes whatever its
    // country.
    return country.empty() || IsTestDevice() || DataLoginUtils::PlayerCountryCode() == country;
}

void CheatQA::OnCreate()
{
    SingletonPersistent::OnCreate();
    isDebugAndroid = IsTestDevice();
    if (!corner)
        return;
    corner->AddListener(Bound(this, [this] { ClickCorner(); }));
    // The row number is copied into the listener, as the loop variable is gone by the time of a
    // click.
    for (int row = 0; row < static_cast<int>(rows.size()); ++row)
        rows[static_cast<std::size_t>(row)]->AddListener(Bound(this, [this, row] { Run(row); }));
    ShowWindow();
}

void CheatQA::OnFrame()
{
    // exchange stores the current flag and returns the previous one, so the corner is redrawn only
    // in a frame where the flag has changed.
    if (std::exchange(wasDebug, isDebugAndroid) != isDebugAndroid)
        ShowCorner();
}

void CheatQA::ShowCorner()
{
    if (!corner)
        return;
    corner->Object()->Active(IsShown());
    if (!IsShown())
        window->Active(false);
}

void CheatQA::Close()
{
    isShowCheat = false;
    corner->Object()->Active(false);
    window->Active(false);
}

void CheatQA::ClickCorner()
{
    AudioManager::PlaySoundClickBtn();
    if (!isVerifyCodeCheat)
        return UIController::Instance->OpenPopupWindows("Prefabs/UI/Map/UIComfirmCheat");
    constexpr int kNone = -1;
    // With seven windows the index runs from -1 to 0, on up to 6 and back to -1, which closes the
    // window.
    toggleAds = toggleAds + 1 < static_cast<int>(TesterWindows().size()) ? toggleAds + 1 : kNone;
    ShowWindow();
}

void CheatQA::ShowWindow()
{
    window->Active(toggleAds >= 0);
    const char* const caption =
        toggleAds < 0 ? "None" : TesterWindows().at(static_cast<std::size_t>(toggleAds)).caption;
    Header->Text(caption);
    title->Text(caption);
    // The captions are already set to "None"; going on with -1 would make at() throw.
    if (toggleAds < 0)
        return;
    const auto& [_, commands, text] = TesterWindows().at(static_cast<std::size_t>(toggleAds));
    note->Object()->Active(text != nullptr);
    if (text)
        note->Text(text());
    for (std::size_t row = 0; row < rows.size(); ++row)
    {
        // Rows without a command are hidden. The panel may have at most five rows, since at()
        // throws beyond a window's commands.
        rows[row]->Object()->Active(commands.at(row).run != nullptr);
        rows[row]->Get<Label>()->Text(commands.at(row).name);
    }
}

void CheatQA::Run(int row)
{
    AudioManager::PlaySoundClickBtn();
    // Needs an open window: a negative index becomes a huge one and at() throws.
    TesterWindows().at(static_cast<std::size_t>(toggleAds)).rows.at(static_cast<std::size_t>(row)).run();
}
