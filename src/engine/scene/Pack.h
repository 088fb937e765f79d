#pragma once

#include "scene/TemplateShelf.h"
#include "storage/ZipReader.h"

#include <functional>

// A content pack: a zip archive with the same folders as the shipped content, and an index of its own.
// Its resources go by names like "hos4:bed", which any field or call takes; scenes are found by their plain name.
// It is closed when nobody holds it any more and nothing that was made from it stands in the game. What was loaded from
// it goes with it; pictures that are still seen come back with the next pack of its name.
class Pack final : public ContentFiles
{
public:
    // Empty when there is no such file; a damaged one is logged.
    static std::shared_ptr<Pack> Open(const std::filesystem::path& file);

    // The pack that a name like "hos4:bed" begins with, and "bed"; no pack and the whole name when none is open.
    static std::pair<std::shared_ptr<Pack>, std::string_view> Of(std::string_view name);
    static std::vector<std::shared_ptr<Pack>> All(); // the newest first

    // Whoever keeps loaded things lets go of those whose names begin so.
    static void WhenClosed(std::function<void(const std::string& prefix)> call);
    // Told once a pack takes the place of a closed one: what still shows things of that one then shows the new ones.
    static void WhenReplaced(std::function<void(const std::string& prefix)> call);

    const std::string& Prefix() const { return prefix; } // "hos4:"

    // The name under which the game reaches a resource of this pack; empty when it has none of that kind and name.
    std::string Find(ResourceKind kind, std::string_view name) const;

    bool Has(std::string_view file) const override { return archive.Files().contains(file); }
    std::optional<std::string> Read(std::string_view file) const override { return archive.Read(file); }
    bool Read(std::string_view file, std::uint64_t offset, std::span<char> part) const
    {
        return archive.Read(file, offset, part);
    }
    std::size_t Size(std::string_view file) const { return archive.Size(file); }
    std::vector<std::string> Under(std::string_view folder) const override;
    std::int64_t Version(std::string_view file) const override { return Has(file); }

    TemplateShelf& Shelf() { return templates; }

    Pack(const std::filesystem::path& file, std::string prefix);
    ~Pack() override;

private:
    const std::string prefix;
    const ZipReader archive;
    TemplateShelf templates;
    mutable bool isUsed = false; // somebody may show what it holds
};
