#pragma once

// Names the season pass's components, and puts it on the map and into the shop.
void RegisterSeason();
