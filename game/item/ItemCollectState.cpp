/*
 * Keeps three lists of item and grade pairs and works out from them which sets are complete and
 * what they earn. RegisterItem fills the registered list and, where a set wants the item, inSets;
 * the sets are judged by inSets alone. Registering or removing an item leaves the completed sets
 * and bonuses as they were, so Recompute has to follow before they are read.
 */
#include "game/item/ItemCollectState.h"

#include "game/common/AttackWords.h"
#include "game/common/cltCommonLogic.h"
#include "game/common/cltLimitManager.h"
#include "game/item/ItemCollectSetTable.h"

#include <algorithm>

static const ItemCollectSetTable& Table() { return pclLogic->GetItemCollectSet(); }

void ItemCollectState::RegisterItem(int32_t unique, int32_t grade, bool given)
{
    // The remembered grade replaces the one passed in; with none remembered, the passed one
    // stands.
    if (!given)
        if (const auto last = std::find_if(
                remembered.rbegin(), remembered.rend(), [&](const Entry& entry) { return entry.unique == unique; });
            last != remembered.rend())
            grade = last->grade;
    if (IsRegistered(unique))
        return;
    registered.push_back({ unique, grade });

    bool any = false;
    // Where any grade will do, 99 is stored in place of the real grade: item 500 given at grade 3
    // becomes {500, 99}. FindCompletedSets and HasInSet compare exact pairs and rely on this.
    if (std::ranges::find(inSets, unique, &Entry::unique) == inSets.end() && Table().FindSlot(unique, grade, &any))
        inSets.push_back({ unique, any ? ItemCollectSet::kAnyGrade : grade });
}

void ItemCollectState::SetRememberedGrade(int32_t unique, int32_t grade)
{
    if (std::ranges::find(remembered, Entry{ unique, grade }) != remembered.end())
        return;
    // The older grade goes first, so an item has one remembered entry.
    std::erase_if(remembered, [&](const Entry& entry) { return entry.unique == unique; });
    remembered.push_back({ unique, grade });
}

bool ItemCollectState::IsRegistered(int32_t unique) const
{
    return std::ranges::find(registered, unique, &Entry::unique) != registered.end();
}

int32_t ItemCollectState::GetGrade(int32_t unique) const
{
    const auto found = std::ranges::find(registered, unique, &Entry::unique);
    return found == registered.end() ? 0 : found->grade;
}

void ItemCollectState::RemoveItem(int32_t unique)
{
    for (auto* const list : { &inSets, &registered })
        if (const auto found = std::ranges::find(*list, unique, &Entry::unique); found != list->end())
            list->erase(found);
}

bool ItemCollectState::HasInSet(int32_t unique, int32_t grade) const
{
    return std::ranges::find(inSets, Entry{ unique, grade }) != inSets.end();
}

void ItemCollectState::FindCompletedSets()
{
    completed.clear();
    for (const ItemCollectSet& set : Table().GetSets())
    {
        const auto given = std::ranges::count_if(set.slots,
            [&](const ItemCollectSet::Slot& slot) {
                return std::ranges::find(inSets, Entry{ slot.unique, slot.grade }) != inSets.end();
            });
        // A set of three slots needs exactly three matches among its fifteen.
        if (set.active == 1 && given == set.slotCount)
            completed.insert(set.id);
    }
}

void ItemCollectState::SumBonuses()
{
    bonuses = {};
    if (IsSwitchedOff(LIMIT_ITEM_COLLECTION))
        return;
    // The tests on option and target keep the "none" values, 18 and 4, from indexing past the
    // array. Sets that raise the same bonus add up.
    for (const ItemCollectSet& set : Table().GetSets())
        if (completed.contains(set.id))
            for (const ItemCollectSet::Bonus& bonus : set.bonuses)
                if (bonus.option < kOptions && bonus.target < int32_t(bonuses.size()))
                    bonuses[size_t(bonus.target)][size_t(bonus.option)] += bonus.amount;
}

void ItemCollectState::Recompute()
{
    // The sums read the completed sets, so these come first.
    FindCompletedSets();
    SumBonuses();
}

void ItemCollectState::Reset()
{
    inSets.clear();
    remembered.clear();
    completed.clear();
    bonuses = {};
}

void ItemCollectState::ResetAndRecompute()
{
    inSets.clear();
    registered.clear();
    FindCompletedSets();
    SumBonuses();
}

int32_t ItemCollectState::GetBonus(AttackClass attackClass, int32_t kind) const
{
    // Values 2 and 4 share the ranged row. The row for all classes is not added in; GetBonusForAll
    // reads it.
    static constexpr size_t rows[] = { 0, 1, 2, 3, 2 }; // by AttackClass
    if (attackClass == AttackClass::None || kind < 0 || kind >= kOptions)
        return 0;
    return bonuses[rows[size_t(attackClass)]][size_t(kind)];
}
