#pragma once

// Makes the scenes that start the game and their services known to templates.
void RegisterStartup();

// Names the types of this folder's tables for the check of the content.
void RegisterStartupTables();
