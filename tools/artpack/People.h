#pragma once

#include "Contents.h"
#include "SourceFolder.h"

#include <vector>

// Puts people together from hair, clothes and colours. All share one skeleton, so every piece fits everyone.
class People
{
public:
    People(SourceFolder& folder, const Palette& palette, const std::string& file);

    // Adds every person and every skin as "people/NAME", each part with its joint. An outfit is several skins, and an
    // icon of each thing in it.
    void AddTo(Contents& contents) const;

private:
    // A part of the skeleton and what it is drawn from.
    struct Piece
    {
        std::shared_ptr<const Drawing> drawing;
        Drawing::Part part;
        ColourSwaps swaps;
        bool onHead = false;
    };

    static std::vector<Piece>::const_iterator Find(const std::vector<Piece>& pieces, std::string_view part);
    void Add(Contents& contents, pugi::xml_node node) const;
    std::vector<Piece> PersonPieces(pugi::xml_node person) const;
    std::vector<Piece> SkinPieces(pugi::xml_node skin) const;
    void AddFace(std::vector<Piece>& pieces, const ColourSwaps& skin, bool lashes) const;
    void AddOutfit(Contents& contents, pugi::xml_node outfit) const;
    Picture OutfitPicture(Contents& contents, const std::vector<const Piece*>& pieces, const Drawing::Box& area,
                          double zoom = 1) const;
    void AddPicture(Contents& contents, pugi::xml_node node, const std::vector<Piece>& pieces) const;
    void AddPortrait(Contents& contents, pugi::xml_node person, const std::vector<Piece>& pieces,
                     const Drawing::Box& area) const;

    static int AddImage(Contents& contents, const Piece& piece, double zoom = 1);

    std::shared_ptr<const Drawing> Load(const std::string& file) const;
    ColourSwaps HairSwaps(pugi::xml_node node) const;

    SourceFolder& folder;
    const Palette& palette;
    XmlFile table;
    std::shared_ptr<const Drawing> faces;
};
