#pragma once

#include "Installs.h"

// Somebody with several devices, and two people on one.
class OwnDevices : public Installs
{
protected:
    OwnDevices() { GameSetting::Open_event_Racing = 1; }

    static std::function<void(TestGame&)> PlayTo(int level)
    {
        return [level](TestGame& game)
        {
            game.Seconds(3); // what the other device did has come
            Map().Level(level);
            game.Seconds(8);
        };
    }
    // Ann's phone and tablet, at level 45.
    void Begin()
    {
        Start("phone", 0,
              [](TestGame& game)
              {
                  Map().Level(45);
                  Connect(game);
              });
        Start("tablet", 0, Connect);
    }
    // The server can't be reached before somebody has played.
    void StartOffline(const std::string& device, const std::function<void(TestGame&)>& play)
    {
        server.Fault("user_login_by_cloud_username", "503", 2);
        Start(device, 0, play);
        server.Kill(); // forgets the faults that are left
        server.Start();
    }
};
