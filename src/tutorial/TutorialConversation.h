#pragma once

#include "core/GameObject.h"
#include "scene/ClipPlayer.h"
#include "tutorial/TargetArea.h"
#include "ui/Label.h"

struct ItemConversation;
class Figure;

// What the nurse says, in a small bubble or in a large one beside her.
class TutorialConversation final : public Component
{
public:
    Ref<Label> txtConversation, txtConversationType2;
    Ref<GameObject> small, objBubbleDeco;
    Ref<GameObject> bubble, largeBubble; // the shapes that must not lie over what she talks about
    Ref<GameObject> next;                // a tap anywhere goes on

    // Moves out of the way of what it talks about, and stays on the screen.
    void OnTutorial(const ItemConversation& words, bool goesOnAnywhere, const std::optional<TargetArea>& target);

    void OnDisable() override;

private:
    void KeepClear(const GameObject& shape, const std::optional<TargetArea>& target);
};
FIELDS(TutorialConversation, txtConversation, txtConversationType2, small, objBubbleDeco, bubble, largeBubble, next)
