#include "levelflow/ReviveNowController.h"

#include "foundation/Durations.h"
#include "foundation/GameConfigManager.h"
#include "levelflow/HelpPanel.h"
#include "levelflow/NeedMoreController.h"
#include "store/TableStore.h"

void ReviveNowController::SetUI(std::size_t index, Ref<NeedMoreController> controller)
{
    pack->popupName = "ReviveNow";
    pack->claimed = Bound(&*controller, &NeedMoreController::UseBoost);
    pack->Init(GameConfigManager::Instance->tableStore->Revive.at(index), StoreItemBase::STORE_ITEM_TYPE::PACK);
    imgMainBoost->Sprite(controller->Shown()->icon->Sprite());
    const int seconds = controller->MoreSeconds();
    txtNum->Object()->Active(seconds > 0);
    txtNum->Text(Durations::Seconds(seconds));
}
