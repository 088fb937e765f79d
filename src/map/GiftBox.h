#pragma once

#include "foundation/GameRewardItem.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

class ItemReward;

// A box that springs open and shows what was in it. A tap sends that to where the player keeps it.
class GiftBox final : public Component
{
public:
    Ref<GameObject> box, confetti, backpack;
    std::vector<Ref<GameObject>> lid; // what comes with the opening: title, picture and words
    Ref<Image> picture;
    Ref<Label> header, words;
    Ref<GameObject> rewards;
    TemplateName item; // of one reward
    Ref<Button> goOn;

    // `closed` runs once, when the popup may go. What is in it was given before.
    void Open(const std::vector<GameRewardItem>& gifts, std::function<void()> closed);
    void OnClaim();

private:
    struct Gift
    {
        GameRewardItem reward;
        Ref<GameObject> icon;
    };

    Routine Unpack();
    void ShowGifts();
    void Fly(const Gift& gift);
    void Close();

    std::vector<Gift> gifts;
    std::function<void()> closed;
    bool isClaim = false, isClosing = false;
};
FIELDS(GiftBox, box, confetti, backpack, lid, picture, header, words, rewards, item, goOn)
