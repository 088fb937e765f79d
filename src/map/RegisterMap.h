#pragma once

// Makes the map and its top bar known to templates.
void RegisterMap();

// Names the types of this folder's tables for the check of the content.
void RegisterMapTables();

// The map's own turns in what shows itself there.
void RegisterMapSteps();

// What the tutorials name by number on the map and in its popups.
void RegisterMapCodes();
