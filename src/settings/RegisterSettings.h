#pragma once

// Makes the settings, the profile and the small popups around them known.
void RegisterSettings();
