#include "devices/ThingsBubble.h"

#include "gameplay/CusController.h"
#include "gameplay/ManagerHospital.h"

void ThingsBubble::Show(const std::vector<int>& things)
{
    Object()->Active(!things.empty());
    order->Active(true);
    coins->Active(false);
    if (things.empty())
        return;
    const std::size_t count = std::min(things.size(), pictures.size());
    for (std::size_t place = 0; place < pictures.size(); ++place)
    {
        pictures[place]->Object()->Active(place < count);
        if (place < count)
            pictures[place]->Sprite(CusController::Instance->PictureOf(things[place]));
    }
    order->Size({widths.at(count - 1), order->Size().y});
    back->Sprite(ManagerHospital::Instance->SprBubble.at(count));
}

void ThingsBubble::ShowCoins(int value)
{
    Object()->Active(true);
    order->Active(false);
    coins->Active(true);
    amount->Text("+" + std::to_string(value));
}
