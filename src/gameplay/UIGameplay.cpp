#include "gameplay/UIGameplay.h"

void UIGameplay::OnEnable() {}

void UIGameplay::OnDisable() {}

void UIGameplay::OnFirstFrame() {}

void UIGameplay::PauseGame() {}

void UIGameplay::OnClickBtnStop() {}

void UIGameplay::ScaleIconTyleAfterGoal(EventName, const EventData&) {}
