#pragma once

#include "scene/Templates.h"

// A page of the collection book. The folder whose things it shows puts its own kind on the page's panel; a panel
// without one has no tab.
class BookTab : public Component
{
public:
    virtual void Open() = 0;           // each time it comes to the front
    virtual void Refresh() {}          // something was claimed
    virtual bool HasNews() const = 0;  // its tab has a badge
    virtual bool CanClaim() const = 0; // there is something to get: the book opens here
};
