#pragma once

// Names the components of this folder for the templates.
void RegisterFoundation();
