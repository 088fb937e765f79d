#pragma once

// Names this folder's components for the templates.
void RegisterSocial();

// Fills the screens of teams for developers who open them by name.
void RegisterSocialShowcase();

// Names the types of this folder's tables for the check of the content.
void RegisterSocialTables();
