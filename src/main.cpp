#include "Wardvale.h"
#include "app/App.h"

int main(int count, char** arguments)
{
    return App::Run(Wardvale(), std::span(arguments, static_cast<std::size_t>(count)).subspan(1));
}
