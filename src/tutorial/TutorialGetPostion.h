#pragma once

#include "core/GameObject.h"
#include "foundation/EventDispatcher.h"

// A place with a number. An object that is sent with this number comes here.
class TutorialGetPostion final : public Component
{
public:
    int id = 0;

    void OnCreate() override
    {
        EventDispatcher::Instance.AddListener(EventName::GetPositionTut, {this, &TutorialGetPostion::GetPos});
    }
    void OnDestroy() override
    {
        EventDispatcher::Instance.RemoveListener(EventName::GetPositionTut, {this, &TutorialGetPostion::GetPos});
    }

private:
    void GetPos(EventName, const EventData& data)
    {
        const auto sent = std::get_if<std::pair<int, Ref<GameObject>>>(&data);
        if (sent && sent->first == id && sent->second)
            sent->second->Position(Object()->Position());
    }
};
FIELDS(TutorialGetPostion, id)
