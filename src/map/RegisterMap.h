#pragma once

// Makes the map and its top bar known to templates.
void RegisterMap();
