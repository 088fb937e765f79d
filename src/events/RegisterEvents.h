#pragma once

// Names this folder's components for the templates.
void RegisterEvents();

// Names the types of this folder's tables for the check of the content.
void RegisterEventsTables();

// Adds the screens of the events at each of their stages for `--open`.
void AddEventShowcases();
