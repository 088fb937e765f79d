/*
 * Keeps one function per kind of resource that tells whether a name exists, so that callers can
 * ask without knowing who serves the kind.
 */
#include "scene/Resources.h"

namespace
{
std::map<ResourceKind, std::function<bool(std::string_view)>>& Providers()
{
    // Made at the first call, so it is there however early a provider signs up.
    static std::map<ResourceKind, std::function<bool(std::string_view)>> providers;
    return providers;
}
}

void ProvideResources(ResourceKind kind, std::function<bool(std::string_view)> exists)
{
    // A second provider for a kind replaces the first.
    Providers()[kind] = std::move(exists);
}

bool ResourceExists(ResourceKind kind, std::string_view name)
{
    const auto provider = Providers().find(kind);
    // Without a provider every name is missing; IsProvided tells the two cases apart.
    return provider != Providers().end() && provider->second(name);
}

bool IsProvided(ResourceKind kind)
{
    return Providers().contains(kind);
}

std::string_view KindName(ResourceKind kind)
{
    switch (kind)
    {
    case ResourceKind::Sprite:
        return "sprite";
    case ResourceKind::Template:
        return "template";
    case ResourceKind::Clip:
        return "clip";
    case ResourceKind::Sound:
        return "sound";
    case ResourceKind::Figure:
        return "figure";
    case ResourceKind::Font:
        return "font";
    case ResourceKind::Style:
        return "style";
    }
    return "resource";
}
