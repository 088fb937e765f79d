#pragma once

#include "core/GameObject.h"
#include "scene/ContentFiles.h"

// The templates of one place, the shipped files or a pack. Each is read when it is first asked for.
class TemplateShelf
{
public:
    // A pack's own resources begin with a prefix; templates that it lacks are looked for on the other shelf.
    explicit TemplateShelf(const ContentFiles& files, std::string prefix = {}, TemplateShelf* other = nullptr)
        : files(files), prefix(std::move(prefix)), other(other)
    {
    }

    // The model itself, which isn't in the world; empty when there is no such template.
    Ref<GameObject> Find(std::string_view name);
    bool HasOwn(std::string_view name) const;
    std::vector<std::string> Names() const;

    bool IsLoading(std::string_view name) const;

    // The name by which the game finds what a file of this place calls so. Empty when somebody knows all names of that
    // kind and this isn't one.
    std::string FullName(ResourceKind kind, const std::string& name) const;

    // Forgets the templates that changed, and those that use them.
    void Forget();

private:
    struct Shelved
    {
        std::unique_ptr<GameObject> model;
        std::map<std::string, std::int64_t> versions; // of its own file and those it uses
    };
    std::unique_ptr<GameObject> Load(const std::string& file);

    const ContentFiles& files;
    const std::string prefix;
    TemplateShelf* const other;
    std::map<std::string, Shelved, std::less<>> shelf;
    std::vector<std::pair<std::string, Shelved*>> loading; // each used by the one before it
};
