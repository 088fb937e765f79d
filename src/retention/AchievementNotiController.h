#pragma once

#include "core/Single.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// Tells on the map which achievements were reached, one after another, and leads to the book. The last one stays until
// it is closed.
class AchievementNotiController final : public Single<AchievementNotiController, PopWindowsBase>
{
public:
    Ref<Button> btnOpenAchievement;
    Ref<Label> txtContent;

    void OnFrame() override;
    void OnDestroy() override;
    void InitButtonEvents() override;
    void UpdateUI() override;

    void OnClickBtnOpenAchievement();

private:
    void SetTextContent();
    void ShowNoti();
};
FIELDS(AchievementNotiController, btnOpenAchievement, txtContent)
