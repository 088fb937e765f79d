#pragma once

// Names this folder's components for the templates.
void RegisterMiniGames();

// Names the types of this folder's tables for the check of the content.
void RegisterMiniGamesTables();

// Those of the scenes, the figures to draw, the run and the endless cards.
void RegisterSmallGames();

// Names what tutorials can show and press here.
void RegisterMiniGameCodes();
