#include "social/TeamList.h"

#include "data/DataManager.h"
#include "data/DataSocial.h"

void TeamList::Show(std::vector<TeamData> found)
{
    teams = std::move(found);
    const auto mine = std::ranges::find(teams, DataManager::m_DataSocial().TeamID(), &TeamData::id);
    ownIndex = mine == teams.end() ? -1 : static_cast<int>(mine - teams.begin());
    hasOwn = false;
    if (ownIndex >= 0)
        ShowOwn(ownIndex + 1, *mine);
    list->Show(static_cast<int>(teams.size()), [this](int index) { return MakeRow(index); });
    list->GoTo(0);
    SetMask();
}

void TeamList::ShowOwn(int rank, const TeamData& team)
{
    if (!own)
        return;
    own->ShowInfoTeam(rank, team);
    hasOwn = true;
}

void TeamList::OnDisable()
{
    if (own)
        own->Object()->Active(false);
}

Ref<GameObject> TeamList::MakeRow(int index)
{
    const auto row = list->Take();
    row->Active(true);
    row->Get<SocialItemTeam>()->ShowInfoTeam(index + 1, teams.at(static_cast<std::size_t>(index)));
    return row;
}

void TeamList::SetMask()
{
    if (own)
        own->Object()->Active(hasOwn && !checkInvi());
}

bool TeamList::checkInvi() const
{
    const auto row = ownIndex < 0 ? Ref<GameObject>() : list->Row(ownIndex); // those far out of view don't exist
    return row && list->Object()->LocalRect().Contains(list->Object()->ToLocal(row->Position()));
}
