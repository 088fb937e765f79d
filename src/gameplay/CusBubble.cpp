/*
 * Turns the state of one patient into pictures over his head and, on the way, prepares his bed and
 * the record desk for what he wants. The order methods take a list from _cus, let PrepareRecord
 * put in the id of his own record, switch the parts with SetShowObj and hand the list to
 * ShowThings. A sample makes a round trip: OrderService shows it, OrderTest hides the parts and
 * rewrites the order, and OrderTubeTest shows the rewritten list.
 */
#include "gameplay/CusBubble.h"

#include "core/Random.h"
#include "devices/DevicesBed.h"
#include "devices/DevicesController.h"
#include "devices/DevicesMedicalRecord.h"
#include "devices/Thing.h"
#include "foundation/AudioManager.h"
#include "foundation/GameSetting.h"
#include "gameplay/CusController.h"
#include "gameplay/ManagerHospital.h"
#include "gameplay/OrderKind.h"

void CusBubble::Show(bool shown)
{
    Object()->Active(shown);
}

void CusBubble::SetShowObj(bool sick, bool doctor, bool order, bool checkUp, bool coin, bool finish)
{
    if (sick)
        AudioManager::PlaySoundShowBubble();
    // Same order as ObjOrder. An empty entry there is skipped, and a seventh would make at()
    // throw.
    const std::array shown{sick, doctor, order, checkUp, coin, finish};
    for (std::size_t part = 0; part < ObjOrder.size(); ++part)
        if (ObjOrder[part])
            ObjOrder[part]->Active(shown.at(part));
}

void CusBubble::ShowSick()
{
    AudioManager::PlaySoundAppearGreenCircle();
    SetShowObj(true, false, false, false, false, false);
    _imgSick->Sprite(CusController::Instance->SpritesSick.at(static_cast<std::size_t>(_cus->id_Sick)));
}

void CusBubble::ShowNotSick()
{
    AudioManager::PlaySoundAppearGreenCircle();
    SetShowObj(true, false, false, false, false, false);
    _imgSick->Sprite(CusController::Instance->SpritesSick.front());
}

void CusBubble::OrderService(int n)
{
    AudioManager::PlaySoundPopupDoctorFace();
    // Any n besides 1 and 2 takes the third list. One that was filled beforehand is kept; an empty
    // one is drawn now, since front() below needs an entry.
    auto& orders = n == 1 ? _cus->LstOrder1 : n == 2 ? _cus->LstOrder2 : _cus->LstOrder3;
    if (orders.empty())
        CusController::Instance->RandomOrderCus(orders, 0, {});
    // A copy, because PrepareRecord and OrderTest rewrite ids in it, while the drawn list keeps
    // the general ones.
    _cus->Lst_IdOrder = orders;
    const int first = orders.front();

    Show(true);
    SetShowObj(false, false, true, false, false, false);
    const auto bed = DevicesController::Instance->Bed(_cus->id_Bed);
    if (Thing::IsMachine(first))
        bed->isStart = true;
    if (OrderKind::IsSample(first))
        bed->LoadTubeTest(_cus->id_Sick);
    PrepareRecord(_cus->Lst_IdOrder);
    ShowThings(OrderImages(), GrOrder, _imgBubble, _cus->Lst_IdOrder);
}

void CusBubble::DoctorCheckup()
{
    Show(true);
    if (_cus->isNotSick && !GameSetting::List_ID_OrderCheckUp.empty() && Random::Int(2) == 1)
        AddCheckupOrder();
    // With nothing to ask for, the parts are hidden, except while the super machine is in use:
    // then they stay as they were.
    if (!_cus->Lst_OrderCheck.empty())
        ShowCheckupOrders();
    else if (!GameSetting::isUsingSuperMachine)
        SetShowObj(false, false, false, false, false, false);
}

void CusBubble::AddCheckupOrder()
{
    const auto& drawn = GameSetting::List_ID_OrderCheckUp;
    _cus->Lst_OrderCheck.push_back(drawn.empty() ? GameSetting::List_ID_Order.front() : Random::Pick(drawn));
}

void CusBubble::ShowCheckupOrders()
{
    auto& orders = _cus->Lst_OrderCheck;
    AudioManager::PlaySoundPopupDoctorFace();
    SetShowObj(false, false, false, true, false, false);
    PrepareRecord(orders);
    ShowThings(CheckupImages(), GrCheckup, _imgBubbleCheckup, orders);
}

void CusBubble::PrepareRecord(std::vector<int>& orders) const
{
    // Works in the caller's list: with illness 3, kRecord becomes kRecords + 3, from which
    // PictureOf gets the index 3 back. Just the first record in the list is handled.
    const auto record = std::find(orders.begin(), orders.end(), OrderKind::kRecord);
    if (record == orders.end())
        return;
    *record = OrderKind::kRecords + _cus->id_Sick;
    const auto desk = DevicesController::Instance->Find<DevicesMedicalRecord>(DeviceSlot::RecordDesk);
    desk->AddOrder(_cus->id_Sick);
}

void CusBubble::OrderTest()
{
    SetShowObj(false, false, false, false, false, false);
    for (int& order : _cus->Lst_IdOrder)
        if (OrderKind::IsSample(order))
        {
            // The result carries the illness in its id: with illness 2, kSample becomes kResults +
            // 2, and the other kind of sample kEvaluatedResults + 2. Later samples in the list
            // stay as they are.
            order = (order == OrderKind::kSample ? OrderKind::kResults : OrderKind::kEvaluatedResults) + _cus->id_Sick;
            return;
        }
}

void CusBubble::OrderTubeTest()
{
    Show(true);
    SetShowObj(false, false, true, false, false, false);
    ShowThings(OrderImages(), GrOrder, _imgBubble, _cus->Lst_IdOrder);
}

void CusBubble::ShowThings(const Images& images, Ref<GameObject> frame, Ref<Image> back,
                           const std::vector<int>& things) const
{
    for (std::size_t place = 0; place < images.size(); ++place)
    {
        const bool shown = place < things.size();
        images[place]->Object()->Active(shown);
        if (shown)
            images[place]->Sprite(CusController::Instance->PictureOf(things[place]));
    }
    // Two things give widths[1] and SprBubble[2]. An empty list is drawn as if it held one thing;
    // a longer one gets the last width, and what exceeds the pictures isn't shown.
    const std::size_t count = std::clamp<std::size_t>(things.size(), 1, widths.size());
    frame->Size({widths.at(count - 1), frame->Size().y});
    back->Sprite(ManagerHospital::Instance->SprBubble.at(count));
}

// What was served leaves no gap in the list of orders, so the places count only those that are still shown.
Ref<Image> CusBubble::Shown(const Images& images, int place)
{
    // The && stops at a hidden picture, so place is lowered at visible ones only. With the first
    // hidden, place 1 passes the second and returns the third.
    for (const auto& image : images)
        if (image->Object()->Active() && place-- == 0)
            return image;
    return {};
}

Ref<Image> CusBubble::OrderImage(int place) const
{
    return Shown(OrderImages(), place);
}

Ref<Image> CusBubble::CheckupImage(int place) const
{
    return Shown(CheckupImages(), place);
}

std::vector<Ref<Image>> CusBubble::ShownThings() const
{
    std::vector<Ref<Image>> shown;
    for (const auto& images : {OrderImages(), CheckupImages()})
        for (const auto& image : images)
            if (image->Object()->ActiveInTree())
                shown.push_back(image);
    return shown;
}
