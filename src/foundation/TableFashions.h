/*
 * Describes a downloadable pack with two sets of three links; the loader returns a single record,
 * not a list of them.
 */
#pragma once

#include "foundation/TableFiles.h"

// The content pack with the outfits.
struct FashionData
{
    int ID = 0;
    std::string Name, flagDownload;
    std::string Link1And, Link2And, Link3And, Link1IOS, Link2IOS, Link3IOS;
};
FIELDS(FashionData, ID, Name, flagDownload, Link1And, Link2And, Link3And, Link1IOS, Link2IOS, Link3IOS)

struct TableFashions
{
    static constexpr const char* TABLE_NAME = "FashionDownload";
    static FashionData LoadLocalCfg();
};
