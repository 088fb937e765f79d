#include "levelflow/UnlockNewHos.h"

#include "data/DataManager.h"
#include "foundation/EventDispatcher.h"
#include "foundation/GameConfigManager.h"
#include "foundation/GameSetting.h"
#include "foundation/GameUtils.h"
#include "foundation/I18nExtension.h"
#include "foundation/TYPE_ECONOMY.h"
#include "foundation/TableHospitals.h"
#include "map/GiftBox.h"
#include "map/HospitalWay.h"
#include "map/TopbarMapController.h"

void UnlockNewHos::SetData(int hospital, const std::vector<int>& types, const std::vector<int>& quantities,
                           std::function<void()> action)
{
    const std::string before = std::to_string(hospital - 1);
    const auto gifts = RewardsOf(types, quantities);
    DataManager::GetDataHospital(hospital).HospitalGift(1);
    GameUtils::SaveListGameRewardItem(gifts, "Reward_CompleteHos" + before, TYPE_ECONOMY::EARN, "Reward_Hos" + before,
                                      false);
    HospitalWay::TellOpened();

    const auto box = Get<GiftBox>();
    const auto& hospitals = GameConfigManager::Instance->tableHospitals.At(GameSetting::IDWorldMap);
    const std::string& name = hospitals.at(static_cast<std::size_t>(hospital - 1)).Name;
    box->picture->Sprite({"HospitalIcon/icon-hos" + std::to_string(hospital)});
    box->words->Term("Decorate/unlocked_hos", {{"0", I18nExtension::GetTextI18n("MapNavigation/" + name)}});
    box->Open(gifts,
              [action = std::move(action)]
              {
                  EventDispatcher::Instance.Dispatch(EventName::ShowNavi);
                  if (TopbarMapController::Instance)
                      TopbarMapController::Instance->UpdateFullTopbar();
                  if (action)
                      action();
              });
}
