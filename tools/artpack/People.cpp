#include "People.h"

#include <algorithm>
#include <sstream>

namespace
{
// Where a person's row says which drawing a part comes from.
struct Slot
{
    const char* part;
    const char* attribute;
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

// Children are small, with a head that is large for them.
constexpr double kChildSize = 0.74;
constexpr double kChildHead = 1.22;

// What a portrait shows of the drawing.
constexpr Drawing::Box kPortrait{42, 24, 160, 160};

// Whoever has no shoes named wears those of the clothes; everyone has the same shadow.
std::string FileOf(pugi::xml_node person, const Slot& slot)
{
    const std::string_view attribute = slot.attribute;
    const std::string file = person.attribute(slot.attribute).value();
    if (file.empty() && attribute == "shoes")
        return person.attribute("clothes").value();
    return file.empty() && attribute == "shadow" ? "shadow" : file;
}

// Scales about one point and moves it to another.
struct Placement
{
    double scale = 1;
    Point from, to;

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
        if (node.attribute("portrait").as_bool())
            AddPortrait(contents, node, pieces);
    }
    else if (kind == "skin")
        AddPicture(contents, node, SkinPieces(node));
    else
        throw table.Error(node, "the table of people has no <" + std::string(kind) + ">");
}

std::vector<People::Piece> People::PersonPieces(pugi::xml_node person) const
{
    ColourSwaps skin;
    palette.Swap(skin, "skin", person.attribute("skin").as_string("skin"));
    const ColourSwaps clothes = palette.Swaps(person, {"name", "hair", "hair-colour", "clothes", "shoes", "glasses",
                                                       "hat", "tray", "skin", "lashes", "child", "portrait"});
    std::vector<Piece> pieces;
    for (const Slot& slot : kSkeleton)
    {
        if (slot.part == std::string_view("face"))
        {
            AddFace(pieces, skin, person.attribute("lashes").as_bool());
            continue;
        }
        const std::string file = FileOf(person, slot);
        if (file.empty())
            continue;

        const std::shared_ptr<const Drawing> drawing = Load(file);
        ColourSwaps swaps = skin;
        if (slot.onHead)
            swaps.merge(HairSwaps(person));
        swaps.insert(clothes.begin(), clothes.end()); // hats and scarves go with the clothes
        if (const Drawing::Part* part = drawing->FindPart(slot.part))
            pieces.push_back({drawing, *part, swaps, slot.onHead});
    }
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
    const Point joint = head->part.pivot;
    for (const Drawing::Part& part : faces->Parts())
        if (part.name != "lashes" || lashes)
            pieces.push_back({faces, {part.name, "head", joint}, skin, true});
}

// Only the named parts of one drawing, to be worn over others.
std::vector<People::Piece> People::SkinPieces(pugi::xml_node skin) const
{
    const std::shared_ptr<const Drawing> drawing = Load(table.Need(skin, "from"));
    ColourSwaps swaps = palette.Swaps(skin, {"name", "from", "parts", "hair-colour"});
    swaps.merge(HairSwaps(skin));
    std::istringstream names(table.Need(skin, "parts"));
    std::vector<Piece> pieces;
    for (std::string name; names >> name;)
    {
        const Drawing::Part* part = drawing->FindPart(name);
        if (!part)
            throw table.Error(skin, drawing->FileName() + " has no part \"" + name + "\"");
        pieces.push_back({drawing, *part, swaps});
    }
    return pieces;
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
    if (child && neck != pieces.end())
        head = {kChildSize * kChildHead, neck->part.pivot, whole(neck->part.pivot)};

    Picture picture{"people/" + table.Need(node, "name"),
                    {box.left - anchor.x, box.top - anchor.y, box.width, box.height}};
    picture.findParts = false;
    for (const Piece& piece : pieces)
    {
        const Placement& place = piece.onHead ? head : whole;
        const int image =
            contents.Add({.layers = {{piece.drawing, piece.part.name, piece.swaps}}, .area = piece.drawing->ViewBox()});
        picture.parts.push_back(
            {piece.part.name, piece.part.parent, image, place(piece.part.pivot), place({0, 0}), place.scale});
    }
    contents.Add(std::move(picture));
}

// The head alone, smiling, as one picture: "portraits/NAME".
void People::AddPortrait(Contents& contents, pugi::xml_node person, const std::vector<Piece>& pieces) const
{
    ImageRequest request{.area = kPortrait};
    for (const Piece& piece : pieces)
    {
        const std::string& part = piece.part.name;
        const bool isFace = piece.drawing == faces;
        if (piece.onHead && !part.ends_with("rear") &&
            (!isFace || part == "eyes-open" || part == "mouth-smile" || part == "lashes"))
            request.layers.push_back({piece.drawing, part, piece.swaps});
    }
    Picture picture{"portraits/" + table.Need(person, "name"),
                    {-kPortrait.width / 2, -kPortrait.height / 2, kPortrait.width, kPortrait.height}};
    const Point middle{kPortrait.left + kPortrait.width / 2, kPortrait.top + kPortrait.height / 2};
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
