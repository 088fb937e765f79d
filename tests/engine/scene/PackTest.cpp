/*
 * Builds resource archives in a temporary folder and checks how their templates, clips, pictures
 * and scenes join the shipped ones. Opening a pack makes its resources reachable under its file
 * name as a prefix, such as "hos4:bed", and names inside its own files are tried in the pack
 * first. A pack stays open as long as a handle, a pending load or an object built from it holds
 * it. The tests therefore clear the world and drop their handles in a chosen order to see it
 * close.
 */
#include "scene/Pack.h"
#include "draw/BuiltFiles.h"

#include "../TemporaryFolder.h"
#include "app/Engine.h"
#include "core/Clocks.h"
#include "core/World.h"
#include "draw/DrawList.h"
#include "draw/DrawWorld.h"
#include "draw/Sprite.h"
#include "scene/ClipPlayer.h"
#include "scene/Problems.h"
#include "scene/RegisterScene.h"
#include "scene/Scenes.h"
#include "scene/Templates.h"
#include "storage/Files.h"
#include "ui/Image.h"

#include <gmock/gmock.h>
#include <zip.h>

namespace
{
// Holds template names in fields, so a test can read back what a name written in a pack's file was
// turned into.
class Spawner : public Component
{
public:
    TemplateName bed, chair;
};
FIELDS(Spawner, bed, chair)

class Packs : public testing::Test
{
protected:
    void SetUp() override
    {
        Clocks::SetByHand(0);
        Files::ShippedFolder(folder / "assets");
        Files::Write(folder / "assets/prefabs/bed.xml", "<Object name='shipped bed'/>");
        Files::Write(folder / "assets/prefabs/chair.xml", "<Object name='shipped chair'/>");
        RegisterScene();
        ComponentTypes::Add<Spawner>("Spawner");
    }
    void TearDown() override { World::Clear(); }

    static int CountSeen()
    {
        DrawList list;
        list.Begin(1280, 720);
        DrawWorld(list);
        int seen = 0;
        // Each picture is drawn as four vertices, so the vertices of a run divided by four give
        // its pictures, even where several share one run.
        for (const DrawRun& run : list.Finish().runs)
            seen += run.vertexCount / 4;
        return seen;
    }

    // An archive that takes the place of the old one, as an update does.
    void WritePack(const std::map<std::string, std::string>& files)
    {
        // The new archive is written beside the old one and renamed over it. A pack that is still
        // open goes on reading the old file, which would not hold if the archive were rewritten in
        // place.
        const auto fresh = folder / "fresh";
        zip_t* const archive = zip_open(fresh.c_str(), ZIP_CREATE | ZIP_TRUNCATE, nullptr);
        for (const auto& [name, content] : files)
        {
            // The final 0 leaves the buffer with the caller. libzip reads it only in zip_close, so
            // the strings in `files` must live until then.
            const auto entry =
                zip_file_add(archive, name.c_str(), zip_source_buffer(archive, content.data(), content.size(), 0), 0);
            if (name.ends_with(".atlas"))
                zip_set_file_compression(archive, static_cast<zip_uint64_t>(entry), ZIP_CM_STORE, 0);
        }
        // A failed assertion leaves this function only: the rename is skipped, but the test that
        // called it goes on.
        ASSERT_EQ(zip_close(archive), 0);
        std::filesystem::rename(fresh, folder / "hos4");
    }

    TemporaryFolder folder;
};
}

TEST_F(Packs, TheirFilesNameTheirOwnResourcesFirst)
{
    // The pack has its own bed but no chair, so the same file shows both a name found in the pack
    // and one that falls back to the shipped files.
    WritePack({{"prefabs/bed.xml", "<Object name='pack bed'/>"},
               {"prefabs/room.xml", "<Object><Spawner bed='bed' chair='chair'/><Use template='bed' name='b'/>"
                                    "<Use template='chair'/><ClipPlayer clip='shake'/></Object>"},
               {"clips/shake.xml", "<Clip length='3'/>"}});
    const auto pack = Pack::Open(folder / "hos4");
    ASSERT_TRUE(pack);
    EXPECT_EQ(pack->Find(ResourceKind::Template, "room"), "hos4:room");
    // Kinds are looked up apart: a template called room is no clip called room. An empty result
    // means that the pack does not have it.
    EXPECT_EQ(pack->Find(ResourceKind::Clip, "room"), "");
    EXPECT_EQ(pack->Find(ResourceKind::Template, "chair"), "");
    Ref<GameObject> room;
    EXPECT_THAT(Problems::Gather([&] { room = Templates::Create("hos4:room"); }), testing::IsEmpty());
    // The field must hold the pack's full name by now, since a plain "bed" still gives the shipped
    // one, as checked below.
    EXPECT_EQ(Templates::Create(room->Get<Spawner>()->bed.name)->Name(), "pack bed");
    EXPECT_EQ(Templates::Create(room->Get<Spawner>()->chair.name)->Name(), "shipped chair");
    EXPECT_EQ(Templates::Create("bed")->Name(), "shipped bed");
    EXPECT_FLOAT_EQ(room->Get<ClipPlayer>()->Length("shake"), 3);
}

TEST_F(Packs, AnOpenOneKeepsItsFileAndAClosedOneIsForgotten)
{
    WritePack({{"prefabs/bed.xml", "<Object name='old'/>"}, {"prefabs/door.xml", "<Object name='old'/>"}});
    auto old = Pack::Open(folder / "hos4");
    WritePack({{"prefabs/bed.xml", "<Object name='new'/>"}});
    // Only the replaced archive has a door, so this shows that the open pack still reads its old
    // file.
    const auto door = Templates::Create("hos4:door");
    EXPECT_EQ(door->Name(), "old");
    old = nullptr;
    EXPECT_TRUE(Templates::Create("hos4:door")) << "what stands in the game keeps its pack open";
    // This removes the objects built from the pack, its last holders. The Ref in `door` still
    // exists but does not keep the pack open.
    World::Clear();
    EXPECT_FALSE(Templates::Create("hos4:door"));
    EXPECT_FALSE(Templates::Create("hos4:bed"));
    const auto fresh = Pack::Open(folder / "hos4");
    EXPECT_EQ(Templates::Create("hos4:bed")->Name(), "new");
    EXPECT_FALSE(Pack::Open(folder / "hos5"));
    Files::Write(folder / "hos5", "no archive");
    EXPECT_FALSE(Pack::Open(folder / "hos5"));
}

TEST_F(Packs, ATemplateTooDeepToBuildIsReported)
{
    // The tags balance, so depth is the only unusual thing about this file. One problem is
    // expected for the whole of it, not one for each level.
    std::string deep;
    for (int i = 0; i < 30'000; ++i)
        deep += "<Object>";
    for (int i = 0; i < 30'000; ++i)
        deep += "</Object>";
    WritePack({{"prefabs/deep.xml", deep}});
    const auto pack = Pack::Open(folder / "hos4");
    EXPECT_THAT(Problems::Gather([] { EXPECT_FALSE(Templates::Create("hos4:deep")); }), testing::SizeIs(1));
}

TEST_F(Packs, TheirPicturesComeAndGoWithThem)
{
    SetUpEngine();
    // A real built atlas gives the pack its own ui/heart. It has no room/ward-1, so the second
    // sprite keeps its plain name.
    const auto atlas = Files::Read(BuiltFolder("atlases") / "ui@1x.atlas").value();
    WritePack({{"atlases/ui@1x.atlas", atlas},
               {"prefabs/heart.xml", "<Object><Sprite sprite='ui/heart'/><Sprite sprite='room/ward-1'/></Object>"}});
    auto pack = Pack::Open(folder / "hos4");
    EXPECT_EQ(pack->Find(ResourceKind::Sprite, "ui/heart"), "hos4:ui/heart");
    EXPECT_EQ(pack->Find(ResourceKind::Sprite, "ui/none"), "");
    const auto sprites = Templates::Create("hos4:heart")->GetAll<Sprite>();
    EXPECT_EQ(sprites[0]->sprite.name, "hos4:ui/heart");
    EXPECT_EQ(sprites[1]->sprite.name, "room/ward-1");
    const Picture* const heart = Pictures::Find("hos4:ui/heart");
    EXPECT_TRUE(heart->texture);
    // The objects made from the template hold the pack and would keep it open below. The ones made
    // by hand next only name its picture, which does not hold it.
    World::Clear();
    const auto seen = GameObject::Create("seen", {}, true);
    seen->Add<Sprite>()->sprite = {"hos4:ui/heart"};
    seen->Add<Image>()->sprite = {"hos4:ui/heart"};
    EXPECT_EQ(CountSeen(), 2);
    pack = nullptr;
    EXPECT_FALSE(Pictures::Find("hos4:ui/heart"));
    EXPECT_EQ(CountSeen(), 0);
    // Changing the image while its picture is gone must neither fail nor draw anything.
    seen->Get<Image>()->Fill(0.5f);
    EXPECT_EQ(CountSeen(), 0);
    pack = Pack::Open(folder / "hos4");
    EXPECT_EQ(CountSeen(), 2) << "they come back with the next one";
    // The address is the same as before the pack was closed, so a pointer to a picture outlasts
    // the closing and becomes useful again.
    EXPECT_EQ(Pictures::Find("hos4:ui/heart"), heart);
}

TEST_F(Packs, ADamagedOneIsRefusedOrItsPicturesAreMissing)
{
    SetUpEngine();
    // An empty atlas that claims to be large: in the archive's list alone, or at the file, too.
    WritePack({{"atlases/it@1x.atlas", ""}, {"prefabs/bed.xml", "<Object name='pack bed'/>"}});
    std::string bytes = Files::Read(folder / "hos4").value();
    const auto claim = [&](const char* signature, std::size_t sizeAt)
    {
        // Zip sizes are little-endian, so these bytes claim 0x40000000, which is 1 GiB. The length
        // is given because the text begins with zeros. The search finds the first entry, which is
        // the atlas, as the map sorts it before the prefabs.
        bytes.replace(bytes.find(signature) + sizeAt, 4, std::string("\0\0\0\x40", 4));
        Files::Write(folder / "hos4", bytes);
    };
    claim("PK\1\2", 24);
    EXPECT_FALSE(Pack::Open(folder / "hos4"));
    // `bytes` still has the first change, so both headers now make the same claim and the pack
    // opens. Only the atlas is lost, while the bed can still be built.
    claim("PK\3\4", 22);
    const auto pack = Pack::Open(folder / "hos4");
    EXPECT_EQ(Templates::Create("hos4:bed")->Name(), "pack bed");
    EXPECT_EQ(pack->Find(ResourceKind::Sprite, "it/heart"), "");
    EXPECT_EQ(pack->Read("atlases/it@1x.atlas").value_or(""), "");
}

TEST_F(Packs, ASceneMayComeFromOne)
{
    WritePack(
        {{"prefabs/bed.xml", "<Object/>"}, {"scenes/MapHos4.xml", "<Scene><Use template='bed' name='b'/></Scene>"}});
    auto pack = Pack::Open(folder / "hos4");
    // The scene is asked for without the pack's prefix, so an open pack also adds its scenes to
    // the plain names.
    auto load = LoadScene("MapHos4");
    pack = nullptr; // the load still holds it
    World::Frame();
    load.Allow();
    World::Frame();
    EXPECT_EQ(Scenes::Current(), "MapHos4");
    EXPECT_TRUE(World::Find("b"));
}
