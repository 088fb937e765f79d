#pragma once

#include "effects/GiftBoxBase.h"
#include "foundation/GameRewardItem.h"
#include "ui/Image.h"
#include "ui/Label.h"

class ItemReward;

// A box that springs open at a tap, or after a moment, and shows what was in it. One more tap sends that to where the
// player keeps it.
class GiftBox final : public GiftBoxBase
{
public:
    Ref<GameObject> backpack;
    std::vector<Ref<GameObject>> lid; // what comes with the opening: title, picture and words
    Ref<Image> picture;
    Ref<Label> header, words;
    TemplateName item; // of one reward

    // `closed` runs once, when the popup may go. What is in it was given before.
    void Open(const std::vector<GameRewardItem>& gifts, std::function<void()> closed);
    void OpenBox() override;
    void EarnGift() override;

private:
    struct Gift
    {
        GameRewardItem reward;
        Ref<GameObject> icon;
    };

    void Drop();
    Routine Unpack();
    void ShowGifts();
    void Fly(const Gift& gift);
    void Close();

    std::vector<Gift> gifts;
    std::function<void()> closed;
    bool isClaim = false, isClosing = false;
};
FIELDS(GiftBox, backpack, lid, picture, header, words, item)
