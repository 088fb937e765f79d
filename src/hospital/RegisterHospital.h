#pragma once

// Names this folder's components for the templates.
void RegisterHospital();

// Parts of it
void RegisterWardrobe();
void RegisterWardrobeCodes();

// Names the types of this folder's tables for the check of the content.
void RegisterHospitalTables();
