/*
 * Picks a factor by where a moving pointer is stopped. Begin sets the factors and the speed and
 * shows the bar, OnFrame keeps the slot nearest to the pointer, and Stop freezes that choice,
 * which Factor then returns.
 */
#include "levelflow/LuckyBar.h"

#include "foundation/GameSetting.h"

void LuckyBar::OnEnable()
{
    // Needs at least as many factors as slots, or at() throws.
    for (std::size_t i = 0; i < slots.size(); ++i)
        slots[i]->Text("x" + GameSetting::GetExactFormat(factors.at(i)));
}

void LuckyBar::Begin(const std::vector<float>& values, float speed)
{
    // A list shorter than the slots is ignored as a whole.
    if (values.size() >= slots.size())
        factors = values;
    sweep->speed = speed;
    // Last, since enabling writes the factors into the labels.
    Object()->Active(true);
}

void LuckyBar::OnFrame()
{
    if (stopped)
        return;
    const auto distance = [this](const Ref<Label>& slot)
    { return std::abs(slot->Object()->Position().x - pointer->Position().x); };
    // When two slots are equally near, the first one counts.
    chosen = static_cast<std::size_t>(std::ranges::min_element(slots, {}, distance) - slots.begin());
}

void LuckyBar::Stop()
{
    stopped = true;
    sweep->Stop();
    for (std::size_t i = 0; i < slots.size(); ++i)
        if (i != chosen)
            slots[i]->Color({1, 1, 1, 0.25f});
}
