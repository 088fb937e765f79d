#include "data/DataFashion.h"
#include "data/FashionKeys.h"

#include "core/Log.h"
#include "data/DataSyncUtils.h"
#include "data/StoredJson.h"
#include "foundation/ConnectDB.h"
#include "foundation/GameSetting.h"

#include <algorithm>

namespace
{
using namespace DataKey::FashionKey;
using DataKey::DataCategory::Fashion; // also the key of the parts in the dictionary of texts

constexpr int kHead = 1, kBody = 2, kShoes = 3, kAccessory = 4;
constexpr int kSetsForBonus = 5;

const TableFashion* FindRow(int id, int type)
{
    const auto* const table = ConnectDB::GetTableFashion(type);
    return table ? table->Find(id) : nullptr;
}
}

void DataFashion::SetRank()
{
    constexpr int kGiftsPerRank = 3, kLastRank = 5, kLastGift = 14;

    const int gifts = receivingGifts() + 1;
    receivingGifts(gifts);
    if (gifts > kLastGift)
        return;
    CurrentRank(std::min((gifts - 1) / kGiftsPerRank + 1, kLastRank));
}

DataFashion::Parts& DataFashion::Owned()
{
    if (!owned)
        owned = StoredJson::Load<Parts>(Fashion, GetString(Fashion));
    return *owned;
}

const std::vector<ModelFashionData>& DataFashion::GetListFashionData(int type)
{
    static const std::vector<ModelFashionData> none;
    const auto* const parts = Owned().Find(type);
    return parts ? *parts : none;
}

const ModelFashionData* DataFashion::Find(int itemId, int type)
{
    const auto& parts = GetListFashionData(type);
    const auto part = std::ranges::find(parts, itemId, &ModelFashionData::id);
    return part != parts.end() ? &*part : nullptr;
}

ModelFashionData DataFashion::GetFashionData(int itemId, int type)
{
    const ModelFashionData* const part = Find(itemId, type);
    return part ? *part : ModelFashionData{.id = itemId, .type = type};
}

void DataFashion::SetData(int type, std::vector<ModelFashionData> parts)
{
    DataSyncUtils::AddChangedKey(Fashion, std::to_string(type), ToText(parts));
    Owned()[type] = std::move(parts);
    SetString(Fashion, ToText(*owned));
}

void DataFashion::SetModelFashion(int type, const ModelFashionData& part)
{
    auto parts = GetListFashionData(type);
    const auto same = std::ranges::find(parts, part.id, &ModelFashionData::id);
    if (same != parts.end())
        *same = part;
    else
        parts.push_back(part);
    SetData(type, std::move(parts));
}

std::vector<ModelFashionData> DataFashion::CompleteSet(int clan, int type)
{
    std::vector<ModelFashionData> others;
    for (const int otherType : {kHead, kBody, kShoes})
    {
        if (otherType == type)
            continue;
        const auto& parts = GetListFashionData(otherType);
        const auto free = std::ranges::find_if(parts, [&](const ModelFashionData& part)
                                               { return part.Clan == clan && part.Group == 0; });
        if (free == parts.end())
            return {};
        others.push_back(*free);
    }
    return others;
}

void DataFashion::AddFashion(int iD, int intType)
{
    const TableFashion* const row = FindRow(iD, intType);
    if (!row)
    {
        Log::Warning("no outfit part " + std::to_string(iD) + " of type " + std::to_string(intType));
        return;
    }
    const ModelFashionData* const old = Find(iD, intType);
    ModelFashionData part =
        old ? *old : ModelFashionData{.id = iD, .type = intType, .Unlock = 1, .BuyOption = 1, .Clan = row->Clan};

    const auto others = intType == kAccessory ? std::vector<ModelFashionData>() : CompleteSet(row->Clan, intType);
    if (!others.empty())
    {
        SetFullFashion(row->Clan);
        part.Group = row->Clan;
    }
    for (ModelFashionData other : others)
    {
        other.Group = row->Clan;
        SetModelFashion(other.type, other);
    }
    SetModelFashion(intType, part);
}

void DataFashion::CoutItem(int iD, int intType)
{
    if (GetFashionData(iD, intType).Unlock == 1)
        countItemCollect(countItemCollect() + 1);
}

void DataFashion::SetFullFashion(int idClan)
{
    const std::string key = SetFashion + std::to_string(idClan);
    const int sets = GetInt(key, 0) + 1;
    SetInt(key, sets);
    if (sets % kSetsForBonus == 0)
        PlusFashion(idClan, sets / kSetsForBonus);
}

void DataFashion::PlusFashion(int idClan, int plus)
{
    const std::vector<float>* const bonuses[] = {&GameSetting::lstClan1, &GameSetting::lstClan2, &GameSetting::lstClan3,
                                                 &GameSetting::lstClan4};
    if (idClan < 1 || idClan > 4 || plus < 0)
        return;
    const auto& bonus = *bonuses[idClan - 1];
    if (static_cast<std::size_t>(plus) < bonus.size())
        SetFloat(DataKey::FashionKey::PlusFashion + std::to_string(idClan), bonus[static_cast<std::size_t>(plus)]);
}

void DataFashion::LoadAllDatas(std::string_view ints, std::string_view floats, std::string_view texts)
{
    DataManagerBase::LoadAllDatas(ints, floats, texts);
    owned.reset();
}
