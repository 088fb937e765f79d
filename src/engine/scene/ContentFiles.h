#pragma once

#include <filesystem>
#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Templates, scenes and clips as files: "prefabs/ui/dim.xml". They lie in the shipped folder or in a pack.
class ContentFiles
{
public:
    virtual ~ContentFiles() = default;

    virtual bool Has(std::string_view file) const = 0;
    virtual std::optional<std::string> Read(std::string_view file) const = 0;
    virtual std::vector<std::string> Under(std::string_view folder) const = 0;
    virtual std::int64_t Version(std::string_view file) const = 0; // another one once the file has changed
};

// The files of a folder, which is searched once.
class FolderFiles final : public ContentFiles
{
public:
    explicit FolderFiles(std::filesystem::path folder);
    static FolderFiles& Shipped();

    bool Has(std::string_view file) const override { return files.contains(file); }
    std::optional<std::string> Read(std::string_view file) const override;
    std::vector<std::string> Under(std::string_view folder) const override;
    std::int64_t Version(std::string_view file) const override;

    void Search(); // again, for files that came and went

private:
    std::filesystem::path folder;
    std::map<std::string, std::int64_t, std::less<>> files; // with the time of their last change
};
