#pragma once

// Names the components of this folder for the templates.
void RegisterFoundation();

// Names the types of this folder's tables for the check of the content.
void RegisterFoundationTables();
