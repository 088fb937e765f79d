#pragma once

// Makes the folder's components and its step in the frame known. Once, at the start.
void RegisterScene();
