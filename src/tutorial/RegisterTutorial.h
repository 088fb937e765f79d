#pragma once

// Names this folder's components for the templates.
void RegisterTutorial();

// Names the types of this folder's tables for the check of the content.
void RegisterTutorialTables();

// The tutorials' turns in what shows itself on the map.
void RegisterTutorialSteps();
