/*
 * Loads the pack bonuses and confirm boxes of the current language, and answers questions about
 * them, about the auction and about drop groups. The auction filter is read when first needed and
 * the drop groups are asked for by message, so only the first two depend on LoadSmallTables having
 * run.
 */
#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"
#include "game/item/MonsterItemGroup.h"
#include "game/item/cltItemManagerCommon.h"
#include "net/cltMsg.h"

#include <algorithm>
#include <set>

void cltItemManagerCommon::LoadSmallTables()
{
    const char16_t* const language = GetLanguageFolder();
    // The reader fills these for each row before it calls the row function, which sees them by
    // reference.
    int32_t unique, value;
    ReadTable(
        Format(u"LANG/%s/Item/PackItemBonus.ndt", language), nullptr, [&] { packBonuses[unique] = value; }, unique,
        kSkipCell, value);

    int32_t related[4];
    ReadTable(
        Format(u"LANG/%s/Item/ConfirmBox.ndt", language), nullptr,
        [&]
        {
            // The first row of an item wins; a later row changes neither its kind nor its list.
            // Related cells of 5, 0, 5, 7 leave 5 and 7.
            const auto [row, isNew] = confirmations.try_emplace(unique, Confirmation{ value, {} });
            auto& list = row->second.related;
            for (const int32_t other : related)
                if (isNew && other > 0 && std::ranges::find(list, other) == list.end())
                    list.push_back(other);
        },
        kSkipCell, unique, kSkipCell, value, related[0], kSkipCell, related[1], kSkipCell, related[2], kSkipCell,
        related[3]);
}

int32_t cltItemManagerCommon::GetPackItemBonus(int32_t unique) const
{
    const auto found = packBonuses.find(unique);
    return found == packBonuses.end() ? 0 : found->second;
}

int32_t cltItemManagerCommon::GetConfirmBoxKind(int32_t unique) const
{
    const auto found = confirmations.find(unique);
    return found == confirmations.end() ? 0 : found->second.kind;
}

// Items that this edition keeps out of the auction.
static const std::set<int32_t>& AuctionFilter()
{
    // Read once, at the first question, and kept until the program ends.
    static const auto filter = []
    {
        std::set<int32_t> uniques;
        int32_t unique;
        ReadSection(
            LanguagePath(u"AuctionFilter.ndt"), nullptr, u"FILTER", [&] { uniques.insert(unique); }, unique);
        return uniques;
    }();
    return filter;
}

bool cltItemManagerCommon::CanRegisterAtAuction(const cltItem* item) const
{
    return item && HasItemTypeFlag(item->unique, cltItemTypeInfo::Auction) &&
           HasItemInfoFlag(item->unique, cltItemInfo::Auction) && item->state != cltItem::Sealed &&
           !AuctionFilter().contains(item->unique);
}

// The first call only sends the request and returns null, whatever the index. Later calls return
// null until a group with a name has been stored, so callers have to ask again.
MonsterItemGroup* cltItemManagerCommon::GetGroupItemProbability(int32_t index)
{
    constexpr uint16_t kRequest = 4602;
    if (!dropGroupsRequested)
    {
        dropGroupsRequested = true;
        pclLogic->SendMsg(cltMsg(kRequest, 1));
        return nullptr;
    }
    const auto found = dropGroups.find(index);
    return found == dropGroups.end() || found->second->name.empty() ? nullptr : found->second.get();
}

void cltItemManagerCommon::SetGroupItemProbability(int64_t index, const MonsterItemGroup& group)
{
    // An index out of range is ignored. Storing a group again frees the old one, so a pointer
    // handed out for that index must not be kept.
    if (index >= 0 && index < kDropGroups)
        dropGroups[int32_t(index)] = std::make_unique<MonsterItemGroup>(group);
}
