#pragma once

// Names this folder's components for the templates.
void RegisterPopups();
