#pragma once

// An earlier picture of the whole screen, as it lies over a frame.
struct KeptPicture
{
    bool isNew = false; // it is the one that the renderer has drawn last
    float strength = 0; // 1 hides the frame
    float ready = 1;    // so much of the frame has to be ready by now

    bool HidesAll() const { return strength >= 1; }
};

// The picture that the player saw last rests for three frames, while those behind it get ready, and then fades over
// what comes next: so nothing large is gone from one frame to the next. Without a window nothing comes of it.
class Afterimage
{
public:
    static void Leave();

    // The engine's own: what lies over the next frame, which Step works out.
    static const KeptPicture& Now();
    static void Step();
};
