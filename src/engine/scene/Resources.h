#pragma once

#include "core/Fields.h"

#include <functional>

// Each folder that serves a kind of resource says here which names it has.
void ProvideResources(ResourceKind kind, std::function<bool(std::string_view name)> exists);

// False where nobody provides that kind.
bool ResourceExists(ResourceKind kind, std::string_view name);
bool IsProvided(ResourceKind kind);

std::string_view KindName(ResourceKind kind); // "sprite", for messages
