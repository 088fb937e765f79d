/*
 * Multiplies a level's reward by the part of a bar that lies nearest to a moving needle. While the
 * needle's clip plays, OnFrame passes the multiplied amounts to the win screen, which must exist
 * by then.
 */
#include "minigames/MoveLuckyMini.h"

#include "foundation/GameSetting.h"
#include "minigames/UIGameWinPullPin.h"

void ItemLuckyMini::OnCreate()
{
    std::string text = std::to_string(Number());
    // to_string writes six decimals: 2.500000 becomes 2.5, and 3.000000 becomes "3." and then 3.
    text.erase(text.find_last_not_of('0') + 1);
    if (text.back() == '.')
        text.pop_back();
    txtNumber->Text("x" + text);
}

float ItemLuckyMini::Number() const
{
    const auto& list = GameSetting::ListBonusReward;
    return id < static_cast<int>(list.size()) ? list[static_cast<std::size_t>(id)] : reward;
}

void MoveLuckyMini::OnCreate()
{
    if (GameSetting::SpeedRandom > 0)
        _ani->speed = GameSetting::SpeedRandom;
}

void MoveLuckyMini::OnFrame()
{
    if (_ani->IsPlaying())
        UIGameWinPullPin::Instance->ShowAmounts(Multiplied(MiniGamePay::OfLevel()));
}

float MoveLuckyMini::Factor() const
{
    const float x = Object()->Position().x;
    const auto distance = [x](const auto& segment) { return std::abs(segment->Object()->Position().x - x); };
    // On a tie the earlier segment wins. The list must not be empty, since the result is
    // dereferenced.
    return (*std::ranges::min_element(segments, {}, distance))->Number();
}

MiniGamePay MoveLuckyMini::Multiplied(const MiniGamePay& pay) const
{
    const float factor = Factor();
    // The fraction is cut off: 1.5 times 1 gem stays 1.
    return {static_cast<int>(factor * static_cast<float>(pay.coins)),
            static_cast<int>(factor * static_cast<float>(pay.gems))};
}
