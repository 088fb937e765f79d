#pragma once

// A part of an outfit.
enum class TYPE_FASHION
{
    NONE,
    HEAD,
    BODY,
    SHOES,
    ACCESSORY
};
