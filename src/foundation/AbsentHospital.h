#pragma once

// The player's own hospital while its pack isn't on the device or he is away for an endless run, and the one that is
// open instead. Nothing of this is saved, so that the next start looks for his own again.
struct AbsentHospital
{
    static inline int own = 0, instead = 0; // 0 when he is where he belongs
};
