#pragma once

// What the things have in common that a patient asks for.
struct OrderKind
{
    static constexpr int kSample = 10, kEvaluatedSample = 25; // are taken from him, and their result is brought

    static bool IsSample(int order) { return order == kSample || order == kEvaluatedSample; }

    // He goes there himself.
    static bool IsMachine(int order) { return order == 2 || order == 11 || order == 18 || order == 23; }
};
