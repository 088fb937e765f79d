/*
 * Helpers for widgets that keep no state of their own: colours from text, an object's starting
 * place, and a number that runs in a label.
 */
#include "foundation/UIUtils.h"

#include "core/Log.h"

#include <charconv>
#include <cmath>

Color UIUtils::HexToColor(std::string_view hex)
{
    const std::string_view digits = hex.substr(0, 6);
    std::uint32_t value = 0;
    const auto [end, error] = std::from_chars(digits.data(), digits.data() + digits.size(), value, 16);
    // Reading stops at the first character that isn't a hexadecimal digit, so "FF3G00" and "FF3"
    // give no error but end too early.
    if (error != std::errc() || end != digits.data() + 6)
    {
        Log::Once(LogLevel::Warning, "\"" + std::string(hex) + "\" is no colour");
        return {};
    }
    // Shifts the wanted byte down and cuts off the rest: for "FF3D3C", part(8) is 3D, that is 61 /
    // 255 or about 0.24.
    const auto part = [value](int shift) { return static_cast<float>(value >> shift & 255) / 255; };
    return {part(16), part(8), part(0), 1};
}

void UIUtils::Reset(Ref<GameObject> object)
{
    object->Scale(1);
    object->Rotation(0);
    object->LocalPosition({});
}

Tween UIUtils::OnPlayCountAnimation(Ref<Label> txtCount, int countFrom, int countTo, float timeCount,
                                    std::string strBefore, std::string strAfter, std::function<void()> callBack)
{
    const double way = static_cast<double>(countTo) - countFrom; // floats would lose the last digits of large sums
    // The texts are moved into the function, since it runs long after this call has returned. From
    // 100 to 250, half the way writes 175; when counting down, the way is negative.
    const auto write = [=, before = std::move(strBefore), after = std::move(strAfter)](float part)
    { txtCount->Text(before + std::to_string(countFrom + std::llround(way * part)) + after); };
    Tween tween = TweenNumber(txtCount, 0, 1, timeCount, write);
    tween.Curve(Ease::OutQuad).OnRealTime();
    // Calling an empty std::function would throw, so it isn't handed on.
    if (callBack)
        tween.OnEnd(std::move(callBack));
    return tween;
}
