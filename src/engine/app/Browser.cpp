#include "app/Browser.h"

#include "core/Log.h"

#include <SDL.h>

namespace
{
std::function<void(const std::string&)> standIn;
}

void Browser::Open(const std::string& url)
{
    if (!url.starts_with("https://"))
        Log::Error("no web page: " + url);
    else if (standIn)
        standIn(url);
    else if (SDL_OpenURL(url.c_str()) != 0)
        Log::Warning(std::string("cannot show a web page: ") + SDL_GetError());
}

void Browser::OpenWith(std::function<void(const std::string& url)> call)
{
    // An empty function puts SDL back in charge.
    standIn = std::move(call);
}
