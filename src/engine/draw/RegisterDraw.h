#pragma once

void RegisterDraw();
