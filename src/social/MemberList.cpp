/*
 * Keeps the players and builds the row for an index when the list asks for it. Show also fills the
 * separate own row, with the place found in the same data. SetMask then switches that row on or
 * off each frame, depending on whether the real one is visible.
 */
#include "social/MemberList.h"

void MemberList::Show(std::vector<MemberData> players, const SocialDataManager::Team& team)
{
    // Stored before list->Show, since MakeRow reads members and teamData.
    members = std::move(players);
    teamData = team;
    const auto me = std::ranges::find_if(members, &MemberData::IsMe);
    ownIndex = me == members.end() ? -1 : static_cast<int>(me - members.begin());
    if (own && ownIndex >= 0)
        own->SetUI(*me, team, ownIndex + 1);
    list->Show(static_cast<int>(members.size()), [this](int index) { return MakeRow(index); });
    list->GoTo(0);
    SetMask();
}

void MemberList::OnDisable()
{
    if (own)
        own->Object()->Active(false);
}

Ref<GameObject> MemberList::MakeRow(int index)
{
    const auto row = list->Take();
    row->Active(true);
    row->Get<ItemMember>()->SetUI(members.at(static_cast<std::size_t>(index)), teamData, index + 1);
    return row;
}

void MemberList::SetMask()
{
    if (own)
        own->Object()->Active(!checkInvi());
}

bool MemberList::checkInvi() const
{
    // Without an own row this answers true, which keeps the edge row hidden.
    if (ownIndex < 0)
        return true;
    const auto row = list->Row(ownIndex); // those far out of view don't exist
    return row && list->Object()->LocalRect().Contains(list->Object()->ToLocal(row->Position()));
}
