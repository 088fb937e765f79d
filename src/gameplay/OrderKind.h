#pragma once

// What the things have in common that patients ask for. Results are numbered by the illness of their patient.
struct OrderKind
{
    static constexpr int kRecord = 7;                         // is written for him
    static constexpr int kSample = 10, kEvaluatedSample = 25; // are taken from him, and their result is brought
    static constexpr int kScan = 2, kSecondScan = 18, kEcg = 11, kInhaler = 23;

    // To these the illness is added.
    static constexpr int kRecords = 70, kResults = 100, kEcgResults = 110, kFindings = 250, kEvaluatedResults = 350;
    static constexpr int kTube = 100, kEvaluatedTube = 250; // with a sample, on the way to the laboratory

    static constexpr int kFullTube = 22, kEmptyTube = 220; // of oxygen

    static bool IsSample(int order) { return order == kSample || order == kEvaluatedSample; }
    static bool IsTube(int thing) { return thing == kTube || thing == kEvaluatedTube; }
    static bool IsOneOf(int kind, int thing) { return thing > kind && thing <= kind + 5; }
    static bool IsEcgResult(int thing) { return IsOneOf(kEcgResults, thing); }
};
