#pragma once

// Makes the scenes that start the game and their services known to templates.
void RegisterStartup();
