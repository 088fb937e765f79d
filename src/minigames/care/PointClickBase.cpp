/*
 * A point loads its table rows on creation and stays locked until MiniGameManager offers it. Each
 * tap uses up one row: it plays the row's clip, reports it, and has the scene count it and
 * schedule the bar, the hand and the check for the end. The delays all run from the moment of the
 * tap and are clip lengths, so the table sets the timing by naming stages.
 */
#include "minigames/care/PointClickBase.h"

#include "core/Callbacks.h"
#include "data/GameData.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "minigames/care/MiniGameManager.h"
#include "services/ByteBrewTracking.h"
#include "ui/Image.h"

void PointClickBase::OnCreate()
{
    // Class() is virtual and has its value here, but could not be called from the constructor.
    taps = TableMiniGamePoints::Of(Class(), pointClick);
    animStep1 = Object()->GetAbove<ClipPlayer>();
    Get<Button>()->AddListener(Bound(this, &PointClickBase::Action));
    React(false);
}

int PointClickBase::CountedTaps() const
{
    // Skips the taps a template has behind it: with done at 1 and three counted rows the result is
    // 2. done must not exceed the number of rows.
    return static_cast<int>(
        std::count_if(taps.begin() + done, taps.end(), [](const TapPointRow& row) { return row.Counter != 0; }));
}

// Points may lie over each other: only the one whose turn it is can be touched.
void PointClickBase::React(bool reacts)
{
    Get<Button>()->Interactable(reacts);
    Get<Image>()->takesTaps = reacts;
}

// How long it takes; what follows never cuts off the clip of the tap itself.
float PointClickBase::Length(const TapPointRow& row, int stage) const
{
    // Stages count from 1, so 0 or a number past the last row throws. With an own clip of 0.4
    // seconds and a stage clip of 0.9 the result is 0.9; with a stage clip of 0.2 it stays 0.4.
    const std::string& other = taps.at(static_cast<std::size_t>(stage - 1)).Clip;
    const float own = animStep1->Length(row.Clip);
    return animStep1->Has(other) ? std::max(own, animStep1->Length(other)) : own;
}

void PointClickBase::Action()
{
    if (isComplete())
        return;
    AudioManager::Sound_tap_MiniGame();
    React(false);
    // done moves on before the rest runs, so isComplete below already includes this tap.
    const TapPointRow& row = taps.at(static_cast<std::size_t>(done++));
    animStep1->Play(row.Clip);
    Report(row);
    Follow(row);
    if (isComplete()) // it stays, as the hand still asks for it
        Later("Hide", Length(row, row.Time), [this] { Object()->Active(false); });
}

void PointClickBase::Follow(const TapPointRow& row)
{
    MiniGameManager& scene = *MiniGameManager::Instance;
    // Counted before anything else, because CheckEndGame compares the sum at once and the last tap
    // would otherwise be missing.
    scene.Count(row);
    if (!row.NoRefresh)
        scene.bar->DeLayUpdate(Length(row, row.Refresh));
    if (row.Hint != 0)
        scene.SetHand(row.Hint, Length(row, row.HintTime));
    if (row.Banner != 0)
        scene.bar->DeLayanim(Length(row, row.Banner));
    if (row.End)
        scene.CheckEndGame(Length(row, row.Time));
}

void PointClickBase::Report(const TapPointRow& row)
{
    const int level = GameData::OnGetLevel();
    // This report needs all of these conditions, while the one below depends on the row's Funnel
    // alone.
    if (row.Class == 1 && level == 1 && GameSetting::LevelMiniGame == 1 && GameSetting::IDMiniGame == 1 &&
        GameSetting::RankMiniGame == 1 && ByteBrewTracking::stepTus != 0)
        ByteBrewTracking::TrackTutorial(level, ByteBrewTracking::stepTus + 1);
    if (row.Funnel != 0)
        ByteBrewTracking::TrackUserOpenToCompleteLevel1(row.Funnel);
}
