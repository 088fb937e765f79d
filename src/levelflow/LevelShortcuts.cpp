/*
 * Fills the row of shortcut buttons once, on the first frame and only outside a running level.
 * Each button draws itself from its shortcut and refreshes its time every second. A tap opens the
 * feature, hands it a way to bring the level popup back, and hides that popup.
 */
#include "levelflow/LevelShortcuts.h"

#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/MonoExtensions.h"
#include "levelflow/SellectLevel.h"
#include "popups/UIController.h"
#include "scene/Templates.h"

void LevelShortcutButton::Show(const LevelShortcut& shortcut)
{
    icon->Sprite(shortcut.icon());
    // The progress function is optional; without it the default text is empty, which hides the
    // bar.
    const LevelShortcut::Progress progress = shortcut.progress ? shortcut.progress() : LevelShortcut::Progress();
    bar->Object()->Active(!progress.text.empty());
    bar->Value(progress.part);
    txtProgress->Term(progress.text);
    // Captures the bare function pointer, so the routine doesn't hold on to the shortcut.
    MonoExtensions::EverySecond(this, [this, seconds = shortcut.secondsLeft] { Tick(seconds); });
}

void LevelShortcutButton::Tick(int (*secondsLeft)())
{
    const int left = secondsLeft();
    objTime->Active(left > 0);
    if (left > 0)
        txtTime->Text(GameUtils::GetTimeStringUIMap(left));
}

void LevelShortcuts::OnFirstFrame()
{
    if (GameSetting::isPlayGame)
        return;
    using Place = LevelShortcut::Place;
    constexpr int kPlaces = static_cast<int>(Place::Count);
    std::vector<const LevelShortcut*> shown;
    // Goes by the order of the enum, so that order is also the order of the buttons. Places
    // without a shortcut give null and are skipped.
    for (int place = 0; place < kPlaces; ++place)
        if (const auto* const added = LevelShortcut::Find(static_cast<Place>(place)); added && added->isShown())
            shown.push_back(added);
    // The row shows at most one button fewer than there are places: when all are filled, the piggy
    // bank gives way.
    if (shown.size() == kPlaces)
        std::erase(shown, LevelShortcut::Find(Place::PiggyBank));
    for (const LevelShortcut* const chosen : shown)
    {
        const auto button = Templates::Create(shortcut.name, Object())->Get<LevelShortcutButton>();
        button->Show(*chosen);
        // Captures the pointer by value, since the list it was taken from ends with this method.
        button->button->AddListener(Bound(this, [this, chosen] { Leave(*chosen); }));
    }
}

void LevelShortcuts::Leave(const LevelShortcut& chosen)
{
    AudioManager::PlaySoundClickBtn();
    chosen.open([] { UIController::InitUISellectLevel(); });
    SellectLevel::Instance->OnHide(false);
}
