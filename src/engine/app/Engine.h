#pragma once

// Makes the engine ready, with or without a window: names its components and hooks its folders into the frame.
void SetUpEngine();
