#pragma once

// What helps a level on that is about to be lost.
enum class DGU_TYPE
{
    PATIENCE,
    NMT, // more time
    NMC, // more patients
    NSC  // another chance
};
