#pragma once

#include "net/Http.h"

// Answers a request from a real server while the game's clock, which it gets told, stands still.
HttpAnswer AskRealServer(const HttpRequest& request);
