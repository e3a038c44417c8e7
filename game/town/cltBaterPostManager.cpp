/*
 * Keeps the barter post's lists and works out how many exchanges a pile of goods pays for. The
 * constructor reads the sell and buy lists from their tables; the getters and setters then reach
 * them by position through Get and Set. What the server tells goes into a third list and leaves
 * those two untouched.
 */
#include "game/town/cltBaterPostManager.h"

#include "base/ReadTable.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/cltItemManagerClient.h"

static void LoadEntries(const char16_t* path, std::vector<BarterEntry>& entries)
{
    int32_t unique;
    int64_t amount;
    // ReadTable fills the locals above before this runs. It turns false with the 200th entry, the
    // cap that Set keeps too.
    const auto row = [&]
    {
        BarterEntry& entry = entries.emplace_back();
        pclLogic->GetItemManager().MakeItem({ unique }, cltItem::kPlainGrade, 0, &entry.item);
        entry.amount = amount;
        return entries.size() < cltBaterPostManager::kMaxEntries;
    };
    ReadTable(LanguagePath(path), nullptr, row, unique, kSkipCell, amount);
}

cltBaterPostManager::cltBaterPostManager() : cltStructureMngBasic(STRUCTURE_BATERPOST)
{
    LoadEntries(u"BaterPostInfo/BaterPostSellInfo.ndt", sells);
    LoadEntries(u"BaterPostInfo/BaterPostBuyInfo.ndt", buys);
}

static const BarterEntry* Get(const std::vector<BarterEntry>& entries, int32_t position)
{
    return position >= 0 && size_t(position) < entries.size() ? &entries[size_t(position)] : nullptr;
}

static void Set(std::vector<BarterEntry>& entries, const BarterEntry& entry, int32_t position)
{
    if (position < 0 || position >= cltBaterPostManager::kMaxEntries)
        return;
    // Position 5 in a list of three makes six entries, with 3 and 4 left at their defaults.
    // Growing may move the list, so pointers from Get can go stale.
    if (size_t(position) >= entries.size())
        entries.resize(size_t(position) + 1);
    entries[size_t(position)] = entry;
}

const BarterEntry* cltBaterPostManager::GetSellEntry(int32_t position) const { return Get(sells, position); }

const BarterEntry* cltBaterPostManager::GetBuyEntry(int32_t position) const { return Get(buys, position); }

void cltBaterPostManager::SetSellEntry(const BarterEntry& entry, int32_t position) { Set(sells, entry, position); }

void cltBaterPostManager::SetBuyEntry(const BarterEntry& entry, int32_t position) { Set(buys, entry, position); }

void cltBaterPostManager::SetServerEntries(const MsgRecords<BarterEntry>& entries)
{
    // Anything but a full list of 200 is ignored, and the former one stays.
    if (entries.size() == kMaxEntries)
        told.assign(entries.begin(), entries.end());
}

int32_t cltBaterPostManager::CalcExchangeCount(int64_t wanted, int64_t offered, int32_t count)
{
    if (wanted <= 0 || offered < 0 || count < 0)
        return -1;
    int64_t sum;
    if (__builtin_mul_overflow(offered, int64_t(count), &sum))
        return -1;
    // With 30 wanted, 20 offered and a count of 4, the sum is 80 and the result 2. Less than one
    // exchange gives -1, so 0 is not returned.
    return sum < wanted ? -1 : int32_t(std::min<int64_t>(sum / wanted, INT32_MAX));
}
