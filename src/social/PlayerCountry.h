#pragma once

#include <string>

// The name of the country that the player's boards and team belong to; empty until it is known.
std::string PlayerCountry();
