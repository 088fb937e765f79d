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

// The language in use; empty at first.
const std::string& Current();
void Current(const std::string& language);

// What the device's owner reads, as "ja", the best first. Only the game in its window knows: tests and pictures are
// the same on every machine.
const std::vector<std::string>& OfDevice();
void OfDevice(std::vector<std::string> codes);

// Whether any language has the term.
bool HasTerm(std::string_view term);

// The term's text in the current language; empty when there is none.
const std::string& Text(std::string_view term);

// Puts the values in place of their {[NAME]} in a text.
void FillIn(std::string& text, const OrderedMap<std::string, std::string>& values);

// Tells of every change of the language for as long as the owner lives.
void WhenChanged(Ref<Entity> owner, std::function<void()> listener);
}
