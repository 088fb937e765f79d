#include "server/MailManage.h"

#include "foundation/EventDispatcher.h"
#include "map/MapButtonController.h"
#include "map/MapController.h"
#include "popups/UIController.h"
#include "popups/WARNING_TYPE.h"
#include "server/MailBox.h"

void MailManage::GetListMail()
{
    constexpr float kLongest = 20; // seconds
    UIController::InitUILoading(kLongest);
    MailBox::Fetch(
        [](bool isHere)
        {
            UIController::DestroyLoading();
            if (MapController::IsLeft())
                return;
            if (!isHere)
                UIController::ShowWarning(WARNING_TYPE::SERVER_ERROR);
            else if (MailBox::datas.empty())
                UIController::ShowWarning(WARNING_TYPE::NO_MAIL);
            else
                UIController::InitMailPopup({}, {}, {}, MapButtonController::CheckMail);
        });
}

void MailManage::UpdateUI()
{
    PopWindowsBase::UpdateUI();
    EventDispatcher::Instance.Dispatch(EventName::HideNavi);
    list->RefreshData();
}
