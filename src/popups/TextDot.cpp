/*
 * Limits both texts to their greatest widths and stretches the dots over the gap that is left
 * between them.
 */
#include "popups/TextDot.h"

#include "ui/ContentFit.h"

namespace
{
// Gives the width that the text would like.
float FitInto(const Ref<Label>& label, float widest)
{
    const float wanted = label->PreferredSize(0).x;
    // A text that is too wide stops fitting itself and takes the fixed width below.
    label->Get<ContentFit>()->FitWidth(wanted <= widest);
    if (wanted > widest)
        label->Object()->Size({widest, label->Object()->Size().y});
    return wanted;
}
}

void TextDot::UpdateUI()
{
    const float begin = std::min(FitInto(txtBegin, MaxBeginTextWidth), MaxBeginTextWidth);
    const float end = FitInto(txtEnd, MaxEndTextWidth);
    WIDTH_TOTAL = txtEnd->Object()->LocalPosition().x - txtBegin->Object()->LocalPosition().x;
    const auto dots = txtDot->Object();
    // With a distance of 420, a first text of 120 and a second of 60, the dots get 240.
    dots->Size({WIDTH_TOTAL - begin - end, dots->Size().y});
    dots->Offset({begin, dots->Offset().y});
}

void TextDot::UpdateUI(const std::string& textBegin, const std::string& textEnd)
{
    if (!txtBegin)
        return;
    txtBegin->Text(textBegin);
    txtEnd->Text(textEnd);
    UpdateUI();
}
