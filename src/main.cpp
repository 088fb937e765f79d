#include "Wardvale.h"
#include "app/App.h"
#include "net/NetworkLink.h"

int main(int count, char** arguments)
{
    NetworkLink::SetByHand(true); // adverts and purchases are answered on this machine, with or without a network
    return App::Run(Wardvale(), std::span(arguments, static_cast<std::size_t>(count)).subspan(1));
}
