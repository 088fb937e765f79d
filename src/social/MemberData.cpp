/*
 * Matches the player's id; 0 never counts, even against 0.
 */
#include "social/MemberData.h"

#include "data/DataLoginUtils.h"

bool MemberData::IsMe() const
{
    return id != 0 && id == DataLoginUtils::SyncUserId();
}
