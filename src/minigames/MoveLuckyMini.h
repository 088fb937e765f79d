#pragma once

#include "core/GameObject.h"
#include "minigames/MiniGamePay.h"
#include "scene/ClipPlayer.h"
#include "ui/Label.h"

// A part of the lucky bar and what it multiplies the reward with.
class ItemLuckyMini final : public Component
{
public:
    int id = 0;       // in the list of the level
    float reward = 1; // where that has none
    Ref<Label> txtNumber;

    void OnCreate() override;
    float Number() const;
};
FIELDS(ItemLuckyMini, id, reward, txtNumber)

// The needle of the lucky bar.
class MoveLuckyMini final : public Component
{
public:
    Ref<ClipPlayer> _ani;
    std::vector<Ref<ItemLuckyMini>> segments;

    void OnCreate() override;
    void OnFrame() override;
    void Stop() { _ani->Stop(); }

    // The plain reward times the part that the needle points at.
    MiniGamePay Multiplied(const MiniGamePay& pay) const;

private:
    float Factor() const;
};
FIELDS(MoveLuckyMini, _ani, segments)
