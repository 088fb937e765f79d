/*
 * Takes the call of each frame and leaves the controller untouched.
 */
#include "ui/BackKey.h"

void BackKey::Read(UIController&) {}
