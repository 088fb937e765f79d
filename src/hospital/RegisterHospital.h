#pragma once

// Names this folder's components for the templates.
void RegisterHospital();

void RegisterWardrobe(); // a part of it

// Names the types of this folder's tables for the check of the content.
void RegisterHospitalTables();
