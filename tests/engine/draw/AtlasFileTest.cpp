/*
 * Tests the built atlas files: finding pictures and parts by name, unpacking their pixels, and
 * refusing broken files. Most tests open an atlas through Open, by its name in the folder of built
 * atlases, and compare the places and sizes of parts or count pixels. One gives AtlasFile a
 * reading function instead, to watch how much is read and to damage it.
 */
#include "draw/AtlasFile.h"
#include "draw/BuiltFiles.h"
#include "draw/HalfSize.h"
#include "storage/Files.h"

#include <filesystem>
#include <fstream>
#include <map>

namespace
{
AtlasFile Open(const std::string& name)
{
    return AtlasFile(BuiltFolder("atlases") / name);
}
}

TEST(AtlasFile, BothScalesGiveTheSamePlaces)
{
    const AtlasFile normal = Open("wards@1x.atlas"), large = Open("wards@2x.atlas");
    const AtlasPicture& bed = *normal.Find("devices/bed");
    const AtlasPicture& largeBed = *large.Find("devices/bed");

    ASSERT_EQ(bed.parts.size(), 3u);
    EXPECT_EQ(bed.bounds.width, largeBed.bounds.width);
    for (size_t i = 0; i < bed.parts.size(); ++i)
    {
        EXPECT_EQ(bed.parts[i].name, largeBed.parts[i].name);
        EXPECT_NEAR(bed.parts[i].place.left, largeBed.parts[i].place.left, 1.5f); // the clear rim differs
        // Places are in units that both scales share, while w counts pixels and so doubles. The
        // few pixels of tolerance are for the rim and rounding.
        EXPECT_NEAR(bed.parts[i].w * 2, largeBed.parts[i].w, 4);
    }
}

TEST(AtlasFile, APartIsFoundByItself)
{
    const AtlasFile atlas = Open("wards@1x.atlas");
    const AtlasPicture* front = atlas.Find("devices/bed/front");
    ASSERT_TRUE(front);
    ASSERT_EQ(front->parts.size(), 1u);
    EXPECT_EQ(front->parts[0].name, "front");
    // The beginning of a name is not enough, though "devices/bed" exists.
    EXPECT_FALSE(atlas.Find("devices/be"));
}

TEST(AtlasFile, AStretchingPictureFillsItsBounds)
{
    const AtlasFile atlas = Open("ui@1x.atlas");
    const AtlasPicture& panel = *atlas.Find("ui/panel");
    EXPECT_TRUE(panel.IsSliced());
    // Compared exactly, since a sliced picture is stretched to its bounds and a clear rim would
    // leave a gap at the edges.
    EXPECT_EQ(panel.parts[0].place.left, panel.bounds.left);
    EXPECT_EQ(panel.parts[0].place.width, panel.bounds.width);
    EXPECT_FALSE(atlas.Find("ui/heart")->IsSliced());
}

TEST(AtlasFile, RefusesWhatIsNoWholeAtlas)
{
    const std::filesystem::path whole = BuiltFolder("atlases") / "people@1x.atlas";
    const std::filesystem::path broken = std::filesystem::temp_directory_path() / "broken.atlas";
    std::filesystem::copy_file(whole, broken, std::filesystem::copy_options::overwrite_existing);
    // The lengths go from long to short because resize_file can only cut here: making the file
    // longer again would fill it with zeros, which is another kind of damage.
    for (const uintmax_t size : {std::filesystem::file_size(whole) - 1, uintmax_t{5000}, uintmax_t{30}, uintmax_t{0}})
    {
        std::filesystem::resize_file(broken, size);
        EXPECT_THROW(AtlasFile(broken.string()), std::runtime_error) << size;
    }
    // The unnamed stream closes at the end of this statement, so the text is on the disk before
    // the atlas is opened.
    std::ofstream(broken) << "this is a text, not an atlas at all";
    EXPECT_THROW(AtlasFile(broken.string()), std::runtime_error);
    std::filesystem::remove(broken);
    EXPECT_THROW(AtlasFile(broken.string()), std::runtime_error);
}

TEST(AtlasFile, OnlyWhatIsAskedForIsReadAndADamagedStripIsClear)
{
    const std::string bytes = Files::Read(BuiltFolder("atlases") / "wards@1x.atlas").value();
    std::size_t most = 0;
    bool isDamaged = false;
    const AtlasFile atlas("wards", bytes.size(),
                          [&](std::uint64_t offset, std::span<char> part)
                          {
                              // Remembers the largest single read. It is compared before anything
                              // is unpacked, so it tells what the constructor asked for.
                              most = std::max(most, part.size());
                              std::copy_n(bytes.begin() + static_cast<std::ptrdiff_t>(offset), part.size(),
                                          part.begin());
                              // Changes the last byte of what is read but still reports success,
                              // so the atlas has to notice the damage from the bytes themselves.
                              // The flag is held by reference and acts on reads after it is set.
                              if (isDamaged)
                                  part.back() ^= 0x55;
                              return true;
                          });
    EXPECT_LT(most, bytes.size() / 5);

    const AtlasPage& page = atlas.Pages()[0];
    const auto pixels = atlas.Unpack(page);
    // Makes sure that the page has real content, so that the zeros further down come from the
    // damage.
    EXPECT_GT(std::ranges::count_if(pixels, [](std::uint32_t pixel) { return pixel >> 24 == 255; }), 100'000);
    isDamaged = true;
    // Filled with 1, so the zeros counted below must have been written by Unpack, which clears the
    // whole strip and does not throw.
    std::vector<std::uint32_t> rows(static_cast<std::size_t>(page.width) * AtlasFormat::kStripRows, 1);
    atlas.Unpack(page, 0, rows);
    EXPECT_EQ(std::ranges::count(rows, 0u), static_cast<std::ptrdiff_t>(rows.size()));
}

TEST(AtlasFile, EveryPersonHasAllJointsAndExpressions)
{
    const AtlasFile atlas = Open("people@1x.atlas");
    for (const AtlasPicture& person : atlas.Pictures())
    {
        const auto has = [&](std::string_view name)
        { return std::ranges::any_of(person.parts, [&](const AtlasPart& part) { return part.name == name; }); };
        if (!has("head") || !has("body"))
            continue; // something to be worn or carried
        for (const char* name :
             {"body", "head", "hair", "hair-rear", "hand-near", "shoe-far", "eyes-open", "mouth-smile"})
            EXPECT_TRUE(has(name)) << person.name << ' ' << name;
        // A parent is given by name and must be a part of the same person; an empty name means
        // that there is none.
        for (const AtlasPart& part : person.parts)
            EXPECT_TRUE(part.parent.empty() || has(part.parent)) << person.name << ' ' << part.name;
    }
}

TEST(AtlasFile, AChildIsSmallerButWearsTheSamePixels)
{
    const AtlasFile atlas = Open("people@1x.atlas");
    const auto body = [&](std::string_view name)
    { return *std::ranges::find(atlas.Find(name)->parts, "body", &AtlasPart::name); };
    const AtlasPart man = body("people/patient-1"), boy = body("people/patient-25");
    // The smaller size lies in the placing alone: pivot and width shrink to 0.74, while w, the
    // width in pixels, is the measure that the boy's place is taken from.
    EXPECT_NEAR(boy.pivotY, man.pivotY * 0.74, 0.1);
    EXPECT_NEAR(boy.place.width, boy.w * 0.74, 0.1);
}

TEST(AtlasFile, TwoColoursCanChangePlaces)
{
    const AtlasFile atlas = Open("people@1x.atlas");
    const auto count = [&](uint32_t colour)
    {
        const AtlasPart& shirt = *std::ranges::find(atlas.Find("people/patient-6")->parts, "body", &AtlasPart::name);
        const AtlasPage& page = atlas.Pages()[static_cast<size_t>(shirt.page)];
        const auto pixels = atlas.Unpack(page);
        long found = 0;
        // Counts only within the shirt's rectangle, row by row, as the rows of the page are wider
        // than the part.
        for (int y = shirt.y; y < shirt.y + shirt.h; ++y)
            found += std::ranges::count(
                std::span(pixels).subspan(static_cast<size_t>(y * page.width + shirt.x), static_cast<size_t>(shirt.w)),
                colour);
        return found;
    };
    const uint32_t yellow = 0xffffd84d, red = 0xfff0475b; // the drawing has a yellow star on a red shirt
    // Some red must be left, or the next comparison would hold without it. In the drawing red
    // covers the larger area, so three times as much yellow shows that the two have changed
    // places.
    EXPECT_GT(count(red), 50);
    EXPECT_GT(count(yellow), 3 * count(red));
}

TEST(AtlasFile, ItsSmallerCopiesAreThoseThatATextureWouldMake)
{
    const AtlasFile atlas = Open("ui@1x.atlas");
    const AtlasPage& page = atlas.Pages()[0];
    const auto half = HalfSize(atlas.Unpack(page).data(), page.width, page.height);
    EXPECT_EQ(half, atlas.Unpack(page.Half()));
    // Made from the half just computed and not from the full page, since each smaller copy comes
    // from the one before it. The match is exact, to the last bit of a pixel.
    EXPECT_EQ(HalfSize(half.data(), HalfOf(page.width), HalfOf(page.height)), atlas.Unpack(page.Half().Half()));
}

// Which of the two was shown would depend on the order of the files.
TEST(AtlasFile, NoTwoAtlasesHoldAPictureOfOneName)
{
    std::map<std::string, std::string> seen;
    for (const auto& entry : std::filesystem::directory_iterator(BuiltFolder("atlases")))
    {
        const std::string file = entry.path().filename();
        // One scale is enough, and the other holds the same names, which would all count as
        // duplicates.
        if (!file.ends_with("@1x.atlas"))
            continue;
        const AtlasFile atlas = Open(file);
        for (const AtlasPicture& picture : atlas.Pictures())
        {
            // emplace keeps the first entry when the name is there already, so other then names
            // the atlas that had it before.
            const auto [other, isNew] = seen.emplace(picture.name, file);
            EXPECT_TRUE(isNew) << picture.name << " is in " << file << " and " << other->second;
        }
    }
}
