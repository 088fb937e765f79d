#pragma once

// Where a line may end, as readers of each script expect it.
enum class LineBreak
{
    None,
    Possible, // where no better one is near
    Good,
    Phrase // after a comma or the end of a sentence
};

bool IsSpace(char32_t character);
bool IsHiragana(char32_t character);
LineBreak BreakBetween(char32_t before, char32_t after); // neither is a space, after which a line can always end
