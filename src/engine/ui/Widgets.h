#pragma once

// Names every widget for the templates, and takes layout and input into the frame.
void RegisterWidgets();
