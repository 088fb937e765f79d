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

    Ref<Label> txtMessage, txtConfirm; // the question; what the server's button says
    Ref<GameObject> objNumbers;        // what is known of the server's save

    using Take = std::function<void()>;
    void ShowInfo(Take takeServer, const StorageData& server, Take takeLocal, const StorageData& local);
    void SetUnreadable(); // the server's can't be taken: its button only puts the answer off

    void InitButtonEvents() override {}
    bool OnBackKey() override { return true; }

private:
    void Choose(const Take& take);
};
FIELDS(ConfirmLogin, txtMapServer, txtLevelServer, txtGemServer, txtCoinServer, txtTimeServer, txtDeviceServer,
       txtMapLocal, txtLevelLocal, txtGemLocal, txtCoinLocal, txtTimeLocal, txtDeviceLocal, btnConfirmServer,
       btnConfirmLocal, txtMessage, txtConfirm, objNumbers)
