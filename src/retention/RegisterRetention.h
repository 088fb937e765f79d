#pragma once

// Names this folder's components for the templates.
void RegisterRetention();

// What tutorials of this folder's screens wait for, press and point at.
void RegisterRetentionCodes();

// Names the types of this folder's tables for the check of the content.
void RegisterRetentionTables();
