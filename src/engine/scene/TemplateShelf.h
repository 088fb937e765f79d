#pragma once

#include "core/GameObject.h"
#include "scene/ContentFiles.h"

// The templates of one place, the shipped files or a pack. Each is read when it is first asked for.
class TemplateShelf
{
public:
    // What isn't here is looked for in the other shelf.
    explicit TemplateShelf(const ContentFiles& files, TemplateShelf* other = nullptr) : files(files), other(other) {}

    // The model itself, which isn't in the world; empty when there is no such template.
    Ref<GameObject> Find(std::string_view name);
    bool Has(std::string_view name) const;
    std::vector<std::string> Names() const;

    bool IsLoading(std::string_view name) const;

    // Whether a name in a file is wrong: true only where somebody knows all names of that kind.
    bool Lacks(ResourceKind kind, std::string_view name) const;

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
    TemplateShelf* const other;
    std::map<std::string, Shelved, std::less<>> shelf;
    std::vector<std::pair<std::string, Shelved*>> loading; // each used by the one before it
};
