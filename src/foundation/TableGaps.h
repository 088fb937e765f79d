#pragma once

#include "storage/Records.h"

// Throws BadValue when a delivered table lacks what the game finds in the built-in one: a row, a member that all rows
// have, or entries of a list of which all have so many. It may hold more, and other values within reason.
void RefuseGaps(const Json& delivered, const Json& builtIn, const ValueType& type);
