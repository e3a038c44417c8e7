/*
 * Joins three sources by counter number: the table file says which counters the diary knows,
 * SetGoals which of them have a goal, and SetDone or the player's record how far he is. `shown`
 * holds positions in `entries`, so the order of `entries` must stay as it is once goals are set.
 */
#include "game/quest/DiaryTodoTable.h"

#include "base/ReadTable.h"
#include "core/Case.h"
#include "game/char/Lookups.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/Language.h"

#include <algorithm>

void DiaryTodoTable::Load()
{
    char16_t counter[64], name[128], category[32], canBeExtended[16];
    int32_t text, unused[4];
    ReadTable(
        LanguagePath(u"CharInfo/KZDiaryTodo.ndt"), nullptr,
        [&]
        {
            // SetGoals indexes its array with this number unchecked, so a row whose number is
            // kCounters or more must not get in.
            const int32_t number = cltPersonCounterTable::FindCounterByName(counter);
            if (number < cltPersonCounterTable::kCounters && entries.size() < cltPersonCounterTable::kCounters)
                entries.push_back(
                    { .counter = number, .text = text, .canBeExtended = EqualNoCase(canBeExtended, u"TRUE") });
        },
        counter, name, text, category, unused[0], unused[1], unused[2], canBeExtended, unused[3]);
}

void DiaryTodoTable::SetGoals(const std::array<int32_t, cltPersonCounterTable::kCounters>& newGoals)
{
    // Goals of 0 or less stay known but hidden: goals of 0, 5 and 3 for the first three entries
    // give { 1, 2 }, and position 0 is then the second entry.
    shown.clear();
    for (size_t i = 0; i < entries.size(); i++)
    {
        entries[i].goal = newGoals[size_t(entries[i].counter)];
        if (entries[i].goal > 0)
            shown.push_back(i);
    }
}

void DiaryTodoTable::SetDone(int32_t counter, int32_t amount)
{
    if (counter >= 0 && size_t(counter) < counts.size())
        counts[size_t(counter)] = amount;
}

// The player's record tells some from the login on; of the others the server says each change.
int32_t DiaryTodoTable::GetDone(int32_t counter) const
{
    const cltPersonInfoChild* const self = FindOwnPerson();
    // Without an own person the selector is -1, which keeps the cases from using a null `self`;
    // the default then still answers from `counts` by the real number.
    switch (self ? counter : -1)
    {
        case 0: return self->GetPointCounter(cltPersonInfo::PowerBattle);
        case 1: return self->GetPointCounter(cltPersonInfo::TradingPost);
        case 2: return self->GetStamina();
        case 3: return self->GetPointCounter(cltPersonInfo::PowerBattle2);
        case 8: return self->GetPointCounter(cltPersonInfo::ProtectItemDrop);
        case 27: return self->GetPointCounter(cltPersonInfo::MonsterParty);
        default: return counter >= 0 && size_t(counter) < counts.size() ? counts[size_t(counter)] : 0;
    }
}

DiaryTodoEntry DiaryTodoTable::GetEntry(int32_t position) const
{
    if (position < 0 || position >= GetCount())
        return {};
    // A copy, so that what is filled in below does not reach the table. Entries from FindEntry
    // therefore keep `done` and `bonus` at 0.
    DiaryTodoEntry entry = entries[shown[size_t(position)]];
    entry.done = GetDone(entry.counter);
    if (const cltPersonInfoChild* const self = FindOwnPerson())
        entry.bonus = self->GetStonePoint(uint8_t(cltPersonCounterTable::GetCounterGroup(entry.counter)));
    return entry;
}

const DiaryTodoEntry* DiaryTodoTable::FindEntry(int32_t counter) const
{
    // If the file names a counter twice, the first row wins.
    const auto found = std::ranges::find(entries, counter, &DiaryTodoEntry::counter);
    return found == entries.end() ? nullptr : &*found;
}
