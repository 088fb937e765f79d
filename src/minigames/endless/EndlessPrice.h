#pragma once

#include "store/Purchase.h"

// What an endless run costs that isn't free. It is paid when the run begins, and once for all tries until it is won.
class EndlessPrice
{
public:
    static Purchase Of(int gems);

    // True where nothing is left to pay; otherwise the player is offered gems.
    static bool Pay();
};
