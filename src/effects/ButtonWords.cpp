/*
 * Collects the labels below the button once, then matches their style to the name of the button's
 * picture whenever Follow runs.
 */
#include "effects/ButtonWords.h"

namespace
{
constexpr std::string_view kUsual = "Button", kPale = "ButtonGrey";
}

void ButtonWords::OnCreate()
{
    button = Get<Image>();
    words = Object()->GetAllBelow<Label>(true);
    // Labels in other styles are dropped here, so Follow leaves them as they are.
    std::erase_if(words,
                  [](const Ref<Label>& label) { return label->style.name != kUsual && label->style.name != kPale; });
}

void ButtonWords::Follow()
{
    const std::string_view look = button->sprite.name == "ui/button-grey" ? kPale : kUsual;
    for (const auto& label : words)
        if (label && label->style.name != look)
            label->Style({std::string(look)});
}
