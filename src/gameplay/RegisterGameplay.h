#pragma once

// Names this folder's components for the templates.
void RegisterGameplay();

// What the tutorials name by number in a level.
void RegisterLevelCodes();
