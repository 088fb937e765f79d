#pragma once

// Whether the device is in any network, be it without a way into the internet.
class NetworkLink
{
public:
    static bool IsUp();

    // From now on it is as a test says.
    static void SetByHand(bool up);
};
