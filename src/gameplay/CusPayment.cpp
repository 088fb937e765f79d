/*
 * Books what a patient pays and shows it in his bubble. The price of his bed and his final bill
 * take the same path: doubled if the booster is on, written back to the patient, added to
 * GameSetting::CoinCusFinish and sent to the counter on the screen. The bed is paid either by a
 * routine that waits for his hop or at once for the medical robot. The robot's way sets
 * _isCheckAddCoin, so the routine, if it runs later, takes no money and goes straight on to the
 * doctor.
 */
#include "gameplay/CusPayment.h"

#include "foundation/AudioManager.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/LevelKind.h"
#include "foundation/TableGameConfig.h"
#include "gameplay/CusController.h"
#include "gameplay/ManagerHospital.h"
#include "gameplay/UIGameplay.h"

namespace
{
constexpr std::size_t kCoinIcon = 0, kSmileIcon = 1, kPatientIcon = 2;

void ShowScore(int value, bool updateUI)
{
    if (UIGameplay::Instance)
        UIGameplay::Instance->SetTextComplete(value, updateUI);
}
}

void CusPayment::SendCoins(int coins) const
{
    if (UIGameplay::Instance)
        UIGameplay::Instance->CollectCoins(Object()->Position(), coins);
}

// Effect is cut to a whole number before it multiplies: 10 coins at an effect of 2.5 would give
// 20, not 25.
int CusPayment::Doubled(int coins)
{
    if (!GameSetting::isUsingDoubleRevenue)
        return coins;
    return coins * static_cast<int>(ConnectDB::Booster(BOOST_TYPE::DoubleRevenue).Effect);
}

void CusPayment::CountSmile() const
{
    if (GameSetting::Type != GoalType::Smiles || !objSmile->Active())
        return;
    ++GameSetting::totalSmile;
    ShowScore(GameSetting::totalSmile, true);
}

void CusPayment::ShowMoodIcon()
{
    // Index into SpritesIcon: 0 angry, 1 impatient, otherwise 2, or 3 where smiles are the goal. A
    // mood of None counts as content here. at() throws if the list is shorter than that.
    const std::size_t content = GameSetting::Type == GoalType::Smiles ? 3 : 2;
    const std::size_t mood = _cus->patience.Mood() == CusMood::Angry       ? 0
                             : _cus->patience.Mood() == CusMood::Impatient ? 1
                                                                           : content;
    _imgICoin->Sprite(ManagerHospital::Instance->SpritesIcon.at(mood));
    _imgIconOrder->Object()->Active(true);
}

void CusPayment::PayBed()
{
    // The result goes back into CoinBed, so ShowBedCoins sends and shows the sum that was booked.
    // Run it once per bed: with an effect of 2, a price of 10 becomes 20, and a second call would
    // make it 40.
    _cus->CoinBed = Doubled(_cus->CoinBed);
    GameSetting::CoinCusFinish += _cus->CoinBed;
}

void CusPayment::ShowBedCoins()
{
    SendCoins(_cus->CoinBed);
    ShowMoodIcon();
    _txtCoin->Text((GameSetting::Type == GoalType::Smiles ? " +" : "+") + std::to_string(_cus->CoinBed));
    if (GameSetting::Type == GoalType::Coins)
        ShowScore(GameSetting::CoinCusFinish, true);
    Show(true);
}

Routine CusPayment::IEDelayShowObjCoinBed()
{
    if (_isCheckAddCoin)
    {
        ShowOrderDoctor();
        SetShowObj(false, true, false, false, false, false);
        co_return;
    }
    // Booked before the wait, so the score has the coins while he still hops; only their display
    // waits for the landing.
    PayBed();
    if (_cus->Hops())
    {
        SetShowObj(false, false, false, false, false, false);
        const Until landed([this] { return !_cus->Hops(); });
        co_await landed;
    }
    ShowBedCoins();
    // An emergency shows its coins for a second and then loses the whole bubble; no order for a
    // doctor is shown from here.
    if (_cus->isSoS())
    {
        AudioManager::PlaySoundCoin();
        SetShowObj(false, false, false, false, true, false);
        co_await Seconds{1};
        SetShowObj(false, false, false, false, false, false);
        Show(false);
        co_return;
    }
    SetShowObj(false, false, false, false, false, false);
    co_await Seconds{0.1};
    AudioManager::PlaySoundCoin();
    ShowOrderDoctor();
    SetShowObj(false, true, false, false, true, false);
    co_await Seconds{0.8};
    ObjOrder.at(4)->Active(false); // the doctor may have been called meanwhile
}

void CusPayment::IEDelayShowObjCoinMedicalRobot()
{
    PayBed();
    ShowBedCoins();
    // Set only after PayBed, which doesn't look at it; it is IEDelayShowObjCoinBed that must not
    // charge a second time.
    _isCheckAddCoin = true;
    AudioManager::PlaySoundCoin();
    SetShowObj(false, false, false, false, true, false);
}

Routine CusPayment::IEDelayShowObjCoinCheckup()
{
    _imgICoin->Sprite(CusController::Instance->SpritesIconFinishOrder.at(kSmileIcon));
    _imgIconOrder->Object()->Active(false);
    _txtCoin->Text("+" + std::to_string(_cus->SmileBedvCheck));
    SetShowObj(false, false, false, false, true, false);
    co_await Seconds{1};
    // Read after the pause, since the list may have changed in that second. With things left,
    // their part of the bubble replaces the smiles; with none, the bubble is emptied, except under
    // the Super Machine, where it stays as it is.
    const bool needsThings = !_cus->Lst_OrderCheck.empty();
    if (_cus->isCheckup() && (needsThings || !GameSetting::isUsingSuperMachine))
        SetShowObj(false, false, false, needsThings, false, false);
}

void CusPayment::ShowObjCoinFinishOrder()
{
    ++GameSetting::CusFinishOrder;
    // The bonuses join the bill before PayBill doubles it, so they are doubled too: 30 for things,
    // 20 for the bed and 10 for an emergency make 60, and 120 at an effect of 2.
    _cus->CountCoinCus += GameSetting::CoinCusFinishBed + (_cus->isSoS() ? GameSetting::CoinCusFinishSos : 0);
    PayBill(false);
}

void CusPayment::ShowObjCoinMedicalRobot(bool isObjSick)
{
    if (!isObjSick)
    {
        ++GameSetting::CusFinishOrder;
        _cus->CountCoinCus += GameConfigManager::Instance->tableGameConfig.RevenueFinishRoBot;
    }
    PayBill(isObjSick);
}

void CusPayment::PayBill(bool isObjSick)
{
    AudioManager::PlaySoundCoin();
    _cus->CountCoinCus = Doubled(_cus->CountCoinCus);
    GameSetting::CoinCusFinish += _cus->CountCoinCus;
    SendCoins(_cus->CountCoinCus);
    Show(true);
    SetShowObj(isObjSick, false, false, false, false, true);

    const bool countsPatients =
        GameSetting::Type == GoalType::Orders &&
        (GameSetting::Mode == LevelMode::Time || (GameSetting::Mode == 5 && GameSetting::IDHospital() == 1));
    _txtCoinWin->Text("+" + std::to_string(countsPatients ? 1 : _cus->CountCoinCus));
    _imgIconFinishOrder->Sprite(
        CusController::Instance->SpritesIconFinishOrder.at(countsPatients ? kPatientIcon : kCoinIcon));
    // Reads CusFinishOrder, so callers raise it before they come here.
    ShowScore(GameSetting::Type == GoalType::Coins ? GameSetting::CoinCusFinish : GameSetting::CusFinishOrder,
              GameSetting::Type != GoalType::Smiles);
}
