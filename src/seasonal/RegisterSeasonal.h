#pragma once

// Names this folder's components for the templates.
void RegisterSeasonal();

// Parts of it
void RegisterSeason();
void RegisterHappiness();
void RegisterFashionWeek();

// Names the types of this folder's tables for the check of the content.
void RegisterSeasonalTables();
