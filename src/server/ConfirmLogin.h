#pragma once

#include "core/Single.h"
#include "data/StorageData.h"
#include "popups/PopWindowsBase.h"
#include "ui/Label.h"

// Shows two saves of the same player, of which he keeps one. Nothing else closes it, since no save is uploaded before.
class ConfirmLogin final : public Single<ConfirmLogin, PopWindowsBase>
{
public:
    Ref<Label> txtMapServer, txtLevelServer, txtGemServer, txtCoinServer, txtTimeServer, txtDeviceServer;
    Ref<Label> txtMapLocal, txtLevelLocal, txtGemLocal, txtCoinLocal, txtTimeLocal, txtDeviceLocal;
    Ref<Button> btnConfirmServer, btnConfirmLocal;

    using Take = std::function<bool()>; // false when it isn't possible: the player may choose again
    void ShowInfo(Take takeServer, const StorageData& server, Take takeLocal, const StorageData& local);

    void InitButtonEvents() override {}
    bool OnBackKey() override { return true; }

private:
    void Choose(const Take& take);
};
FIELDS(ConfirmLogin, txtMapServer, txtLevelServer, txtGemServer, txtCoinServer, txtTimeServer, txtDeviceServer,
       txtMapLocal, txtLevelLocal, txtGemLocal, txtCoinLocal, txtTimeLocal, txtDeviceLocal, btnConfirmServer,
       btnConfirmLocal)
