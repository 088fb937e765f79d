#pragma once

// Makes figures known to templates.
void RegisterFigures();
