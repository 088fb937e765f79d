#pragma once

// What tutorials can point at and press on the season's screens.
void AddSeasonTutorialCodes();
