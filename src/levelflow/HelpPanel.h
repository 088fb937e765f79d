#pragma once

#include "core/GameObject.h"
#include "ui/Button.h"
#include "ui/Image.h"
#include "ui/Label.h"

// One way to go on with a level that is about to be lost: what it brings, and the button that takes it.
class HelpPanel final : public Component
{
public:
    Ref<Image> icon;
    Ref<Label> words, price; // without a price where an advert pays
    Ref<GameObject> gem, badge;
    Ref<Label> owned; // on the badge: how many boosters there are
    Ref<Button> button;

    void ShowEffect(const SpriteName& picture, const std::string& term, int amount)
    {
        icon->Sprite(picture);
        words->Term(term, {{"0", std::to_string(amount)}});
    }
    void ShowPrice(int gems, int boosters)
    {
        const bool buys = boosters == 0;
        gem->Active(buys);
        badge->Active(!buys);
        owned->Text(std::to_string(boosters));
        if (buys)
            price->Text(std::to_string(gems));
        else
            price->Term("Use");
    }
};
FIELDS(HelpPanel, icon, words, price, gem, badge, owned, button)
