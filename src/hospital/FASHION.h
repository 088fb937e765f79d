#pragma once

// Where the nurse is seen.
enum class FASHION
{
    GAMEPLAY, // with her tray
    POPUP
};
