#pragma once

#include "server/APIBase.h"
#include "server/APIResultBase.h"
#include "server/ServerSave.h"

// Logs in as the player who belongs to this device.
struct APILoginByDevice final : APIBase
{
    APILoginByDevice();
};

// Logs in with the player's account of the social network.
struct APILoginByFacebook final : APIBase
{
    APILoginByFacebook();
};

// Who the player is to the server, and what becomes of his save.
struct APILoginResult final : APIResultBase
{
    int userId = 0;
    std::string fullName, avatar_url, ref_code, start_version, serverTime;
    int needPull = 0;              // 1: the server's save takes the place of this one
    int needForcePush = 0;         // 1: the whole save is to be uploaded
    int showChoicePopup = 0;       // the two logins read it in opposite ways
    int needCreateNewDeviceId = 0; // refused with 1: another device has this id
    int firstLoginCloud = 0;       // 1: the account was never connected before
    int reloginAsNew = 0;          // refused with 1: log in again as a new player
    int isDeleted = 0;             // refused with 1: the player was deleted, perhaps from another device
    int testbutton = -1;           // not 0: a tester's account; -1: nothing is said about it
    ServerSave save;

    void ReadData() override;
};
