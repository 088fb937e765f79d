#include "services/StandInAdverts.h"

#include "core/World.h"
#include "scene/Templates.h"
#include "services/AdvertPanel.h"

void StandInAdverts::Load(std::function<void(bool loaded)> answer)
{
    World::HandOver([answer = std::move(answer)] { answer(canLoad); });
}

bool StandInAdverts::Show(Kind kind, std::function<void(bool watched)> closed)
{
    const auto object = canShow ? Templates::Create("UI/AdvertPanel") : Ref<GameObject>();
    if (!object)
        return false;
    object->Get<AdvertPanel>()->Begin(kind == Kind::Rewarded, std::move(closed));
    return true;
}
