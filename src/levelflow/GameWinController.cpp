/*
 * Settles a won level, plays its celebration in steps and carries the rewards to the map. OnCreate
 * books the result before anything is seen, so the later steps mostly show what is already paid;
 * only MultiplyCoins adds more. Reveal leads from the opening to the window, the rewards, the new
 * patients and the way on, and a touch cuts its waits short. Continue then locks itself, joins the
 * coins of the earlier advert to the others for display, and starts LeaveLevel, which covers the
 * screen, goes home and lets the rewards fly.
 */
#include "levelflow/GameWinController.h"

#include "core/Clocks.h"
#include "core/Input.h"
#include "data/DataManager.h"
#include "data/GameData.h"
#include "foundation/AudioConstant.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/TYPE_ECONOMY.h"
#include "gameplay/CusController.h"
#include "gameplay/GameController.h"
#include "hospital/UpgradeAdverts.h"
#include "map/HospitalWay.h"
#include "popups/UIController.h"
#include "retention/PatientData.h"
#include "retention/TableIDPatient.h"
#include "seasonal/SeasonPassManager.h"
#include "services/ByteBrewTracking.h"
#include "services/ConfigAdsInter.h"
#include "services/MaxController.h"
#include "tutorial/TutorialManage.h"

namespace
{
// Steps on the way to the first won level, as reports count them.
void ReportStep(int before, int step)
{
    // Reports only while the counter stands exactly at the step before: 22 when the popup is made,
    // 23 when Continue is tapped. At any other value the call does nothing.
    if (ByteBrewTracking::step == before)
        ByteBrewTracking::TrackUserOpenToCompleteLevel1(step);
}
}

void GameWinController::OnCreate()
{
    WinFlights::OnCreate();
    DataManagerEvent::onSSPLevelChange += {this, &GameWinController::SSPLevelUp};
    ShowResult();
    ShowStars();
    advert->Prepare(); // by the level before this win
    pay = LevelWin::Settle();
    TotalCoinEarn = pay.coins;
    // Read before Clear below, and paid at once. The amount stays in advertCoins because it is
    // shown apart from the level's coins until Continue.
    advertCoins = static_cast<int>(GameSetting::MoreAdsCoinEarning);
    UpgradeAdverts::Clear(); // they were for this level only
    PayAdvertCoins();
    ReportStep(22, 23);
}

void GameWinController::OnDestroy()
{
    DataManagerEvent::onSSPLevelChange -= {this, &GameWinController::SSPLevelUp};
    WinFlights::OnDestroy();
}

void GameWinController::SSPLevelUp()
{
    SeasonPassManager::canAutoShow = true;
}

void GameWinController::ShowResult()
{
    if (GameSetting::isEmergencyRush())
    {
        txtTitle->Term("EmergencyRush/Event_name1");
        // With one patient or none the result line is hidden in this mode, though its text is
        // still set below.
        txtResult->Object()->Active(GameSetting::CusFinishOrder > 1);
    }
    txtResult->Term("Level/WinResult",
                    {{"0", std::to_string(GameSetting::CusFinishOrder)},
                     {"1", GameUtils::GetTimeString("%m:%ss", static_cast<int>(GameController::secondsPlayed))}});
}

// A level has them all; an endless run pays by those that were reached.
void GameWinController::ShowStars()
{
    if (!GameSetting::isMiniEndLess())
        return;
    // The value serves as the index of the first missed star: 0 replaces them all, 1 keeps the
    // first. Both lists are read at the same index, so openingStars must be at least as long as
    // stars.
    for (auto star = static_cast<std::size_t>(GameSetting::isAddCoinGemMinigame); star < stars.size(); ++star)
        for (const auto& image : {openingStars.at(star), stars.at(star)})
            image->Sprite(starMissed);
}

void GameWinController::OnEnable()
{
    WinFlights::OnEnable();
    AudioManager::PlaySoundGamewin();
    opened = Clocks::Game();
    StartRoutine(Reveal());
}

void GameWinController::OnFirstFrame()
{
    LevelWin::Report();
}

void GameWinController::InitButtonEvents()
{
    WinFlights::InitButtonEvents();
    On(btnContinue, &GameWinController::OnClickBtnContinue);
}

// The last taps of the level are no wish to go on.
void GameWinController::OnFrame()
{
    constexpr double kStrayTaps = 0.3;
    WinFlights::OnFrame();
    // Once set it stays set, so one touch ends the current wait and all later ones. Touches in the
    // first 0.3 seconds do not count.
    isTouched = isTouched || (Input::TouchBegan() && Clocks::Game() > opened + kStrayTaps);
}

Until GameWinController::Shown(double seconds) const
{
    // The end is fixed when Shown is called, not when it is awaited, so each step has to ask for
    // its wait just before it.
    return Until([this, end = Clocks::Game() + seconds] { return isTouched || Clocks::Game() >= end; });
}

Routine GameWinController::Reveal()
{
    AudioManager::Sound_GameWin_part1();
    opening->Active(true);
    // Untouched, the waits add up to 4 + 1 + 0.5 + 1 = 6.5 seconds before the button or the
    // advert's bar appears.
    const Until stars = Shown(4);
    co_await stars;
    AudioManager::Sound_GameWin_part2();
    StartRoutine(ShowCharacter());
    // The handle is kept because LeaveLevel has to stop the sounds if the player goes on early.
    fanfare = StartRoutine(PlayFanfare());
    opening->Active(false);
    root->Active(true);
    const Until window = Shown(1);
    co_await window;
    ShowRewards();
    const Until rewards = Shown(0.5);
    co_await rewards;
    CheckUnlockNewPatient();
    const Until patients = Shown(1);
    co_await patients;
    // A touch skips the waits but not the counting of the numbers, so the items are brought to
    // their end here.
    if (isTouched)
        for (const auto& item : {card, key, coin, gem, season})
            item->Finish();
    if (!advert->ShowBar())
        groupButton->Active(true);
}

Routine GameWinController::ShowCharacter()
{
    co_await Seconds{0.5};
    MC->Object()->Active(true);
    MC->LoadIndexSkin(false, false, 0);
    MC->PlayLooped("Win");
    co_await Seconds{4};
    MC->PlayLooped("Win-loop");
}

Routine GameWinController::PlayFanfare()
{
    co_await Seconds{0.2};
    AudioManager::Sound_GameWin_part3();
    AudioManager::PlaySoundSoundStarCongratulation();
    co_await Seconds{0.5};
    AudioManager::PlaySoundRiseUp();
    co_await Seconds{0.8};
    AudioManager::PlaySoundPopupMenuCongrats();
    co_await Seconds{1};
    AudioManager::PlaySoundAppearButtonContinue();
    co_await Seconds{2};
    // Reached 4.5 seconds after the start. The map's music then rises from 0 to the player's
    // volume within 2 seconds; at volume 0 it is not started.
    if (const float volume = AudioConstant::GetMusicVolume(); volume > 0)
        music = TweenNumber(root, 0, volume, 2, AudioManager::PlayMusicRealtime);
}

void GameWinController::ShowRewards()
{
    if (GameSetting::Run == RunKind::Normal)
        card->Show(1);
    if (pay.keys > 0)
        key->Show(pay.keys);
    if (pay.coins > 0)
        coin->CountTo(pay.coins);
    if (GameSetting::isEmergencyRush())
        coin->CountTo(GameSetting::CoinCusFinish); // the score, which flies to its button
    if (pay.gems > 0)
        gem->CountTo(pay.gems);
    if (pay.seasonPoints > 0)
        season->CountTo(pay.seasonPoints);
    ShowPiggyBank();
    ShowAdvertCoins();
}

void GameWinController::CheckUnlockNewPatient()
{
    const auto spawner = CusController::Instance;
    if (!spawner || spawner->lstSavedPatient.empty())
        return;
    txtnewpatient->Term(spawner->lstSavedPatient.size() == 1 ? "Patient" : "Patients");
    for (const int id : spawner->lstSavedPatient)
    {
        // A patient without data gets no row, but still counts for the singular or plural of the
        // heading.
        const IDPatientData* const patient = PatientData::GetPatientData(id);
        if (!patient)
            continue;
        const auto row = goNewPatient->Copy(contentPatient);
        row->GetBelow<Figure>()->Skin(patient->skinName);
        row->Active(true);
    }
    newPatients->Active(true);
}

void GameWinController::OnClickBtnContinue()
{
    // Locked by the first call, so a second one cannot start LeaveLevel again or report the end
    // twice.
    if (!btnContinue->Interactable())
        return;
    btnContinue->Interactable(false);
    advert->End();
    CountAdvertCoins();
    AudioManager::PlaySoundClickBtn();
    StartRoutine(LeaveLevel());
    LevelWin::ReportEnd(TotalCoinEarn);
    ReportStep(23, 24);
}

void GameWinController::MultiplyCoins(float factor)
{
    // With 120 coins and a factor of 2.5 the total is 300, and only the 180 on top are added to
    // the player's coins.
    const int total = static_cast<int>(factor * static_cast<float>(pay.coins)), more = total - pay.coins;
    TotalCoinEarn += more;
    DataManager::AddWorldmapCoin(GameSetting::IDWorldMap, more, "AdsGamewin", "Reward_AdsGamewin", TYPE_ECONOMY::EARN,
                                 false);
    coin->CountOn(pay.coins, total, 0.5f);
    pay.coins = total;
    watchedAds = true;
    // Pays the earlier advert's coins a second time and then doubles the number shown: 50 were
    // paid in OnCreate, 50 more are paid here, and the label reads "+100". The factor does not
    // touch them.
    PayAdvertCoins();
    advertCoins *= 2;
    ShowAdvertCoins();
}

void GameWinController::PayAdvertCoins() const
{
    if (advertCoins != 0)
        DataManager::AddWorldmapCoin(GameSetting::IDWorldMap, advertCoins, "RewardAdsUpgrade",
                                     "Reward_RewardAdsUpgrade", TYPE_ECONOMY::EARN, false);
}

void GameWinController::ShowAdvertCoins()
{
    objMoreAdsUpgrade->Active(advertCoins != 0);
    txtMoreAdsUpgrade->Text("+" + std::to_string(advertCoins));
}

void GameWinController::CountAdvertCoins()
{
    // Taken and set to 0 in one step, so a second call finds nothing. No money is added here, as
    // these coins were paid before; they only move into the number that is shown, and their own
    // label disappears.
    const int more = std::exchange(advertCoins, 0);
    if (more == 0)
        return;
    coin->CountOn(pay.coins, pay.coins + more, 0.5f);
    pay.coins += more;
    ShowAdvertCoins();
}

Routine GameWinController::LeaveLevel()
{
    constexpr float kCollapse = 0.4f;
    imgBlacks->Object()->Active(true);
    imgBlacks->Alpha(0);
    imgBlacks->FadeTo(1, kCollapse);
    ScaleTo(root, 0, kCollapse).Curve(Ease::InBack);
    // The black picture needs as long as the window's collapse, so whatever is switched off below
    // disappears behind full black.
    co_await Seconds{kCollapse};
    for (const auto& object : lstObjectDisable)
        object->Active(false);
    ShowAdsInter();
    // The fanfare goes first: left running, it could still start the music's rise after the kill
    // below.
    fanfare.Stop();
    music.Kill();
    AudioManager::UnPauseAllMusic(true);
    TutorialManage::StopOnTutorials();
    GameSetting::STATE_GAME = StateGame::None; // until the map says that it is there
    HospitalWay::GoHome();
    // Renewed only after ShowAdsInter, which judges by the number held during the level.
    GameSetting::Num_Levels = GameData::OnGetLevel();
    StartRoutine(FlyRewards());
}

void GameWinController::ShowAdsInter() const
{
    // Coins multiplied for an advert set watchedAds, and then no second advert follows on the way
    // out.
    if (watchedAds || !GameUtils::CheckHasInternet() || !MaxController::Instance)
        return;
    if (!GameSetting::IsEndLess())
    {
        if (ConfigAdsInter::CheckShowAdsInterGamewin(GameSetting::Num_Levels))
            MaxController::Instance->ShowInterstitial("Gamewin");
        return;
    }
    if (!ConfigAdsInter::CheckShowAdsInterGameEndLess())
        return;
    // The count starts over only when it equals the frequency: with a frequency of 3, a count of 3
    // becomes 0 and a count of 2 stays.
    if (GameSetting::countEndLessMode == ConfigAdsInter::LevelfrequencyEndLessMode)
        GameSetting::countEndLessMode = 0;
    MaxController::Instance->ShowInterstitial("GamewinEndless");
}
