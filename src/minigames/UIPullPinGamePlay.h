#pragma once

#include "core/Single.h"
#include "ui/Button.h"
#include "ui/Image.h"

// The screen over a mini-game of the scene "MiniGame".
class UIPullPinGamePlay final : public Single<UIPullPinGamePlay>
{
public:
    Ref<Button> btnHome;
    Ref<Image> objitem; // flies to the patient when a game of pins is won

    void OnEnable() override { btnHome->AddListener(Handler<>(this, &UIPullPinGamePlay::BtnRetry)); }
    void OnDisable() override { btnHome->RemoveListener(Handler<>(this, &UIPullPinGamePlay::BtnRetry)); }

    void BtnRetry(); // pauses
};
FIELDS(UIPullPinGamePlay, btnHome, objitem)
