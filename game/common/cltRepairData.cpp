#include "game/common/cltRepairData.h"

#include "base/ReadTable.h"
#include "game/char/Lookups.h"
#include "game/char/cltSolInfo.h"
#include "game/item/cltPItemInfo.h"

#include <algorithm>
#include <cmath>

cltRepairData::cltRepairData()
{
    Entry entry;
    const auto add = [&]
    {
        entries.push_back(entry);
        return entries.size() < kMaxKinds;
    };
    ReadTable(u"LANG/ALL/RepairItemData.ndt", nullptr, add, entry.kind, entry.value, entry.divisor, entry.rate);
}

const cltRepairData::Entry* cltRepairData::Find(int32_t kind) const
{
    const auto entry = std::ranges::find(entries, kind, &Entry::kind);
    return kind >= 0 && entry != entries.end() ? &*entry : nullptr;
}

int32_t cltRepairData::GetRepairValue(int32_t kind) const
{
    const Entry* const entry = Find(kind);
    return entry ? entry->value : -1;
}

int32_t cltRepairData::GetFirstRepairValue() const
{
    const auto entry = std::ranges::find_if(entries, [](const Entry& each) { return each.value > 0; });
    return entry != entries.end() ? entry->value : -1;
}

double cltRepairData::CalcRepairCost(int32_t kind, int32_t current, int32_t maximum) const
{
    const Entry* const entry = Find(kind);
    if (!entry || current < 0 || current >= maximum || entry->rate < 0 || entry->divisor == 0)
        return -1;
    return double(maximum - current) * double(entry->rate) * 0.01 / double(entry->divisor);
}

int32_t cltRepairData::CalcMemberRepairCost(CharSlot slot, int32_t place) const
{
    const cltSolInfo* const member = pclLogic->GetPersonInfoManager().GetSolInfo(slot, place);
    return member ? CalcContainerRepairCost(slot, place, member->GetItemInfo()) : -1;
}

// Of the master all that he carries is repaired, of the others what they wear.
int32_t cltRepairData::CalcContainerRepairCost(CharSlot slot, int32_t place, const cltPItemInfo* container) const
{
    constexpr int32_t kSquad = 9, kHighestGrade = 14;
    if (!container || !FindPerson(slot) || place < 0 || place >= kSquad)
        return -1;
    const int32_t count = place == 0 ? container->GetCount() : cltPItemInfo::kWornSlots;
    double sum = 0;
    for (int32_t i = 0; i < count; i++)
    {
        const cltItem* const item = container->GetRecord(i);
        if (!item || item->unique <= 0 || item->count != 1 || item->durability >= item->maxDurability ||
            item->state == cltItem::Crafted || item->grade < cltItem::kPlainGrade || item->grade > kHighestGrade)
            continue;
        if (const cltItemInfo* const info = FindItemInfo(*item))
            sum += std::max(CalcRepairCost(info->GetRuleNumber(), item->durability, item->maxDurability), 0.0);
    }
    return int32_t(std::ceil(sum));
}
