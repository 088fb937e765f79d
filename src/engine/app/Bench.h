#pragma once

// Plays what is open for so many frames, with and without drawing it, and prints how long they took.
void Bench(int frames, int width, int height);
