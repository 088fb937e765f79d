#include "social/MemberData.h"

#include "server/DataLoginUtils.h"

bool MemberData::IsMe() const
{
    return id != 0 && id == DataLoginUtils::SyncUserId();
}
