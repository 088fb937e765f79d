#include "staff/NurseShowClick.h"

#include "scene/ClipPlayer.h"

void NurseShowClick::Leave()
{
    const auto clips = Get<ClipPlayer>();
    clips->Play("tapMarkLeaves");
    Object()->DestroyAfter(clips->Length("tapMarkLeaves"));
}
