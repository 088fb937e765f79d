#include "offers/RegisterOffers.h"

void RegisterOffers()
{
    RegisterOffersTables();
}
