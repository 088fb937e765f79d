#pragma once

// Names what is drawn in the scene for the templates.
void RegisterDraw();
