#pragma once

// Names the components that only the gallery's scenes use: pictures for the people who make the game.
void RegisterGallery();
