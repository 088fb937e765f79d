#pragma once

#include "core/OrderedMap.h"
#include "core/Ref.h"

#include <functional>
#include <map>
#include <string>
#include <string_view>
#include <vector>

// The game's texts: each term in any number of languages.
namespace Languages
{
using Terms = std::map<std::string, std::string, std::less<>>;

// Adds terms to a language, in place of those that it had under the same name.
void Add(const std::string& language, Terms terms);
std::vector<std::string> Names(); // in the order in which they were added

// The language in use; empty at first.
const std::string& Current();
void Current(const std::string& language);

// Whether any language has the term.
bool HasTerm(std::string_view term);

// The term's text in the current language; empty when there is none.
const std::string& Text(std::string_view term);

// Puts the values in place of their {[NAME]} in a text.
void FillIn(std::string& text, const OrderedMap<std::string, std::string>& values);

// Tells of every change of the language for as long as the owner lives.
void WhenChanged(Ref<Entity> owner, std::function<void()> listener);
}
