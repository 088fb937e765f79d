/*
 * Turns each row of the table of people into pictures made of jointed parts. PersonPieces gathers
 * a person or outfit along kSkeleton, SkinPieces gathers a skin, and the pieces carry drawing,
 * part and colour swaps. AddPicture, AddPortrait and OutfitPicture then place the pieces and hand
 * their images to Contents. The faces drawing is loaded once; its anchor and view box set the
 * origin and bounds of people and skins, so the other drawings have to share its coordinates.
 */
#include "People.h"

#include <algorithm>
#include <map>
#include <sstream>

namespace
{
// Where a person's row says which drawing a part comes from.
struct Slot
{
    const char* part;
    const char* attribute;
    // Such a part gets the head's own scale on a child and may show in a portrait.
    bool onHead = false;
};

// All parts from back to front. Those that end in "rear" are seen when the person walks away from us.
constexpr Slot kSkeleton[] = {
    {"shadow", "shadow"},         {"hair-back", "hair", true}, {"arm-far", "clothes"},
    {"hand-far", "clothes"},      {"leg-far", "clothes"},      {"shoe-far", "shoes"},
    {"leg-near", "clothes"},      {"shoe-near", "shoes"},      {"body", "clothes"},
    {"body-rear", "clothes"},     {"head", "hair", true},      {"face", "", true},
    {"glasses", "glasses", true}, {"hair", "hair", true},      {"hair-rear", "hair", true},
    {"hat", "hat", true},         {"hat-rear", "hat", true},   {"tail-rear", "hair", true},
    {"arm-near", "clothes"},      {"hand-near", "clothes"},    {"tray", "tray"},
};

// An outfit comes as one skin for each thing that can be changed by itself.
constexpr std::string_view kSkins[] = {"Head/head-", "Bangs/bangs-", "Hair/hair-",
                                       "Body/body-", "Leg/leg-",     "Accessory/accessory-"};

std::string_view SkinOf(std::string_view part)
{
    static const std::map<std::string_view, std::string_view> skins = {
        {"shadow", ""},           {"hair", kSkins[1]},     {"hair-rear", kSkins[1]}, {"hair-back", kSkins[2]},
        {"tail-rear", kSkins[2]}, {"arm-far", kSkins[3]},  {"hand-far", kSkins[3]},  {"leg-far", kSkins[3]},
        {"leg-near", kSkins[3]},  {"body", kSkins[3]},     {"body-rear", kSkins[3]}, {"arm-near", kSkins[3]},
        {"hand-near", kSkins[3]}, {"shoe-far", kSkins[4]}, {"shoe-near", kSkins[4]}, {"hat", kSkins[5]},
        {"hat-rear", kSkins[5]},
    };
    const auto found = skins.find(part);
    // Whatever isn't in the table goes with the head, glasses and expressions among it.
    return found == skins.end() ? kSkins[0] : found->second; // the head has many expressions
}

// What the wardrobe shows of an outfit. Shoes are small, so they are drawn again for a close look.
struct OutfitIcon
{
    const char* folder;
    std::vector<std::string_view> parts;
    Drawing::Box area;
    // Enlarges the area too: the 76 by 56 of the shoes at 2.5 make a picture of 190 by 140.
    double zoom = 1;
};
const OutfitIcon kOutfitIcons[] = {
    {"FashionHair/", {"hair-back", "head", "eyes-open", "lashes", "mouth-smile", "hair"}, {12, 8, 204, 196}},
    {"FashionBody/", {"arm-far", "body", "arm-near"}, {58, 156, 132, 132}},
    {"FashionShoer/", {"shoe-far", "shoe-near"}, {94, 256, 76, 56}, 2.5},
    {"FashionAccessory/", {"hat"}, {50, 10, 172, 110}},
};

// Children are small, with a head that is large for them.
constexpr double kChildSize = 0.74;
// Multiplies kChildSize: 0.74 * 1.22 is about 0.9, so a child's head is nearly as large as a
// grown-up's.
constexpr double kChildHead = 1.22;

// What a portrait shows of the drawing; a tall one has room for long hair, a wide one fills a photo of the album.
constexpr Drawing::Box kPortrait{42, 24, 160, 160};
constexpr Drawing::Box kWidePortrait{32, 24, 180, 160};
constexpr Drawing::Box kTallPortrait{14, 8, 212, 212};

// Whoever has no shoes named wears those of the clothes; everyone has the same shadow.
std::string FileOf(pugi::xml_node person, const Slot& slot)
{
    const std::string_view attribute = slot.attribute;
    const std::string file = person.attribute(slot.attribute).value();
    // Both shoe slots then look into the clothes drawing, and are left out if it has no such part.
    if (file.empty() && attribute == "shoes")
        return person.attribute("clothes").value();
    return file.empty() && attribute == "shadow" ? "shadow" : file;
}

// Scales about one point and moves it to another.
struct Placement
{
    double scale = 1;
    Point from, to;

    // With scale 2, from (10, 10) and to (0, 0), the point (15, 10) lands on (10, 0).
    Point operator()(Point point) const
    {
        return {to.x + (point.x - from.x) * scale, to.y + (point.y - from.y) * scale};
    }
};
}

std::vector<People::Piece>::const_iterator People::Find(const std::vector<Piece>& pieces, std::string_view part)
{
    return std::ranges::find_if(pieces, [&](const Piece& piece) { return piece.part.name == part; });
}

// Load uses folder, so that member has to be declared before faces. Folder and palette are kept as
// references and must outlive this object.
People::People(SourceFolder& folder, const Palette& palette, const std::string& file)
    : folder(folder), palette(palette), table(folder.Path(file)), faces(Load("faces"))
{
}

void People::AddTo(Contents& contents) const
{
    table.ForEachChild(table.Root(), [&](pugi::xml_node node) { Add(contents, node); });
}

void People::Add(Contents& contents, pugi::xml_node node) const
{
    const std::string_view kind = node.name();
    if (kind == "person")
    {
        const std::vector<Piece> pieces = PersonPieces(node);
        AddPicture(contents, node, pieces);
        // A value other than "tall" or "wide" gives the square portrait, and an empty or missing
        // one gives none.
        if (const std::string_view portrait = node.attribute("portrait").value(); !portrait.empty())
            AddPortrait(contents, node, pieces,
                        portrait == "tall"   ? kTallPortrait
                        : portrait == "wide" ? kWidePortrait
                                             : kPortrait);
    }
    else if (kind == "skin")
        AddPicture(contents, node, SkinPieces(node));
    else if (kind == "outfit")
        AddOutfit(contents, node);
    else
        throw table.Error(node, "the table of people has no <" + std::string(kind) + ">");
}

std::vector<People::Piece> People::PersonPieces(pugi::xml_node person) const
{
    ColourSwaps skin;
    palette.Swap(skin, "skin", person.attribute("skin").as_string("skin"));
    // An attribute not listed here is read as a material, and Palette throws if it has none of
    // that name. A new attribute of a person must therefore be added to the list.
    const ColourSwaps clothes = palette.Swaps(person, {"name", "hair", "hair-colour", "clothes", "shoes", "glasses",
                                                       "hat", "tray", "skin", "lashes", "child", "portrait"});
    std::vector<Piece> pieces;
    for (const Slot& slot : kSkeleton)
    {
        if (slot.part == std::string_view("face"))
        {
            // AddFace looks for the head among the pieces so far, so "head" must come before
            // "face" in kSkeleton.
            AddFace(pieces, skin, person.attribute("lashes").as_bool());
            continue;
        }
        const std::string file = FileOf(person, slot);
        if (file.empty())
            continue;

        const std::shared_ptr<const Drawing> drawing = Load(file);
        ColourSwaps swaps = skin;
        // Neither merge nor insert replaces a key that is there, so the skin's tones win over
        // those of the hair, and both over the clothes. Without a skin named, its tones still
        // stand in the map as swaps to themselves.
        if (slot.attribute == std::string_view("hair"))
            swaps.merge(HairSwaps(person));
        swaps.insert(clothes.begin(), clothes.end()); // hats and scarves go with the clothes
        if (const Drawing::Part* part = drawing->FindPart(slot.part))
            pieces.push_back({drawing, *part, swaps, slot.onHead});
    }
    // Checked only when all pieces are there, since a part can be drawn before the one it hangs
    // on.
    for (const Piece& piece : pieces)
        if (!piece.part.parent.empty() && Find(pieces, piece.part.parent) == pieces.end())
            throw table.Error(person,
                              "\"" + piece.part.name + "\" hangs on \"" + piece.part.parent + "\", which is missing");
    return pieces;
}

// Every expression is a part of its own that the game shows or hides.
void People::AddFace(std::vector<Piece>& pieces, const ColourSwaps& skin, bool lashes) const
{
    const auto head = Find(pieces, "head");
    if (head == pieces.end())
        return;
    // Copied before the loop, because push_back may move the pieces and leave the iterator
    // dangling.
    const Point joint = head->part.pivot;
    // The parents and pivots written in the faces drawing are passed over: each expression hangs
    // on the head and takes its joint.
    for (const Drawing::Part& part : faces->Parts())
        if (part.name != "lashes" || lashes)
            pieces.push_back({faces, {part.name, "head", joint}, skin, true});
}

// Only the named parts of one drawing, to be worn over others.
std::vector<People::Piece> People::SkinPieces(pugi::xml_node skin) const
{
    const std::shared_ptr<const Drawing> drawing = Load(table.Need(skin, "from"));
    ColourSwaps swaps = palette.Swaps(skin, {"name", "from", "parts", "hair-colour"});
    // Here the named materials come first and win over the hair colour, as merge keeps what is
    // there.
    swaps.merge(HairSwaps(skin));
    std::istringstream names(table.Need(skin, "parts"));
    std::vector<Piece> pieces;
    for (std::string name; names >> name;)
    {
        const Drawing::Part* part = drawing->FindPart(name);
        if (!part)
            throw table.Error(skin, drawing->FileName() + " has no part \"" + name + "\"");
        // The order of the names is the order of the pieces. onHead stays false, and parents
        // aren't checked, as a skin holds only some of the parts.
        pieces.push_back({drawing, *part, swaps});
    }
    return pieces;
}

void People::AddOutfit(Contents& contents, pugi::xml_node outfit) const
{
    const std::vector<Piece> pieces = PersonPieces(outfit);
    // Must begin with a number, or std::stoi throws below. With "07" the names of the skins end in
    // "07", those of the icons in "7".
    const std::string number = table.Need(outfit, "name");
    for (const std::string_view skin : kSkins)
    {
        std::vector<const Piece*> worn;
        for (const Piece& piece : pieces)
            if (SkinOf(piece.part.name) == skin)
                worn.push_back(&piece);
        // A skin is added even if nothing of it is worn. All of them get the box of the faces
        // drawing, so they lie alike.
        Picture picture = OutfitPicture(contents, worn, faces->ViewBox());
        picture.name = "people/" + std::string(skin) + number;
        for (const char* part : {"hair-back", "tail-rear"}) // short hair takes the tail of longer hair away
            if (SkinOf(part) == skin && Find(pieces, part) == pieces.end())
                picture.parts.push_back({part, "head", contents.Add({.area = {0, 0, 1, 1}}), {}, {}});
        contents.Add(std::move(picture));
    }
    for (const OutfitIcon& icon : kOutfitIcons)
    {
        std::vector<const Piece*> shown;
        for (const std::string_view name : icon.parts)
            if (const auto piece = Find(pieces, name); piece != pieces.end())
                shown.push_back(&*piece);
        Picture picture = OutfitPicture(contents, shown, icon.area, icon.zoom);
        picture.name = "AslatFolder/" + (icon.folder + std::to_string(std::stoi(number)));
        contents.Add(std::move(picture));
    }
}

// What lies in the area, that many times as large as on the nurse.
Picture People::OutfitPicture(Contents& contents, const std::vector<const Piece*>& pieces, const Drawing::Box& area,
                              double zoom) const
{
    const Point anchor = faces->Anchor();
    // Maps the anchor to (0, 0), so corner, pivots and images are all measured from it.
    const Placement place{zoom, anchor, {}};
    const Point corner = place({area.left, area.top});
    Picture picture{"", {corner.x, corner.y, area.width * zoom, area.height * zoom}};
    picture.findParts = false;
    for (const Piece* piece : pieces)
        picture.parts.push_back({piece->part.name, piece->part.parent, AddImage(contents, *piece, zoom),
                                 place(piece->part.pivot), place({0, 0}), zoom});
    return picture;
}

int People::AddImage(Contents& contents, const Piece& piece, double zoom)
{
    const Drawing& drawing = *piece.drawing;
    // The area is the whole view box and not the part's own extent, so that images of different
    // parts keep their places to each other.
    return contents.Add(
        {.layers = {{piece.drawing, piece.part.name, piece.swaps}}, .area = drawing.ViewBox(), .zoom = zoom});
}

void People::AddPicture(Contents& contents, pugi::xml_node node, const std::vector<Piece>& pieces) const
{
    if (pieces.empty())
        throw table.Error(node, "nothing to draw");
    const Drawing::Box& box = faces->ViewBox();
    const Point anchor = faces->Anchor();
    const bool child = node.attribute("child").as_bool();

    const Placement whole{child ? kChildSize : 1, anchor, {}};
    Placement head = whole;
    const auto neck = Find(pieces, "head");
    // The head is scaled about its pivot, and that pivot is put where the body's scale takes it,
    // so the neck doesn't come apart. A point 100 above the pivot ends up about 90 above it, not
    // 74.
    if (child && neck != pieces.end())
        head = {kChildSize * kChildHead, neck->part.pivot, whole(neck->part.pivot)};

    Picture picture{"people/" + table.Need(node, "name"),
                    {box.left - anchor.x, box.top - anchor.y, box.width, box.height}};
    picture.findParts = false;
    for (const Piece& piece : pieces)
    {
        const Placement& place = piece.onHead ? head : whole;
        picture.parts.push_back({piece.part.name, piece.part.parent, AddImage(contents, piece), place(piece.part.pivot),
                                 place({0, 0}), place.scale});
    }
    contents.Add(std::move(picture));
}

// The head alone, smiling, as one picture: "portraits/NAME".
void People::AddPortrait(Contents& contents, pugi::xml_node person, const std::vector<Piece>& pieces,
                         const Drawing::Box& area) const
{
    // All layers go into one request, and thus into one image without joints. A child's scales
    // aren't used, so its portrait is as large as a grown-up's.
    ImageRequest request{.area = area};
    for (const Piece& piece : pieces)
    {
        const std::string& part = piece.part.name;
        // Pieces made by AddFace share this very pointer, which tells an expression from a part of
        // the hair or hat.
        const bool isFace = piece.drawing == faces;
        if (piece.onHead && !part.ends_with("rear") &&
            (!isFace || part == "eyes-open" || part == "mouth-smile" || part == "lashes"))
            request.layers.push_back({piece.drawing, part, piece.swaps});
    }
    Picture picture{"portraits/" + table.Need(person, "name"),
                    {-area.width / 2, -area.height / 2, area.width, area.height}};
    // For kPortrait the middle is 42 + 80 = 122 and 24 + 80 = 104. Moved by (-122, -104), it lies
    // at the origin, between bounds of -80 and 80.
    const Point middle{area.left + area.width / 2, area.top + area.height / 2};
    picture.parts.push_back({"", "", contents.Add(std::move(request)), {}, {-middle.x, -middle.y}});
    contents.Add(std::move(picture));
}

std::shared_ptr<const Drawing> People::Load(const std::string& file) const
{
    return folder.Load("figures/" + file + ".svg");
}

ColourSwaps People::HairSwaps(pugi::xml_node node) const
{
    const std::string_view colour = node.attribute("hair-colour").value();
    return colour.empty() ? ColourSwaps() : palette.HairSwaps(colour);
}
