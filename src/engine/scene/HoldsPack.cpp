#include "scene/HoldsPack.h"

#include "scene/Pack.h"

void HoldsPack::Add(GameObject& made, const std::string& prefix)
{
    if (!prefix.empty())
        made.Add<HoldsPack>()->prefix = prefix;
}

// Models on a pack's own shelf are never created, or no pack would ever be closed.
void HoldsPack::OnCreate()
{
    pack = Pack::Of(prefix).first;
}
