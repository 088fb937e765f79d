#pragma once

// The panel of the testers and what it opens.
void RegisterTesters();
