#pragma once

#include "foundation/I18nManager.h"
#include "ui/Label.h"

// Texts for labels and for code, by their terms.
class I18nExtension
{
public:
    // The label then follows the player's language. A key that is no term stands as it is, such as a player's name.
    static void SetTextI18n(const Ref<Label>& label, const std::string& key, Label::Values paramValues = {})
    {
        if (label)
            label->Term(key, std::move(paramValues));
    }

    static std::string GetTextI18n(const std::string& term, const I18nManager::ParamValues& paramValues = {})
    {
        return I18nManager::GetTextI18n(term, paramValues);
    }
};
