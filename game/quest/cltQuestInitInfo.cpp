/*
 * Loads groups of quests that can be reset for a fee and checks whether a character may do so now.
 * LoadData reads entry after entry, marks their quests' records and leaves out groups whose first
 * quest is blocked by a limit. It needs the quest manager and the limits filled beforehand. The
 * first quest stands for its group, both in searches and for the daily count that
 * CheckInitAvailable compares.
 */
#include "game/quest/cltQuestInitInfo.h"

#include "base/ReadTable.h"
#include "base/ShowMessageBoxF.h"
#include "game/PlayerNews.h"
#include "game/char/Lookups.h"
#include "game/char/cltCharClient.h"
#include "game/char/cltPersonInfoChild.h"
#include "game/common/CommonTexts.h"
#include "game/common/Texts.h"
#include "game/common/cltLimitManager.h"
#include "game/item/cltPItemInfo.h"
#include "game/quest/PersonQuestProgress.h"
#include "game/quest/cltQuestManagerOld.h"
#include "platform/Prompt.h"

#include <algorithm>

// An entry is spread over several rows; what stands in the first, third and others is for the people who write it.
static bool ReadEntry(NDataLoader& table, cltQuestManagerOld& quests, QuestInitEntry& entry)
{
    constexpr const char16_t* caption = u"QuestInit";
    std::u16string name;
    const auto addQuest = [&]
    {
        const int32_t quest = quests.FindQuestNumberByForm(name.c_str());
        if (quest < 0)
            ShowMessageBoxF(caption, u"QuestTypeName Error:%s", name);
        // An unknown name is stored as -1 rather than left out, so each entry has a first quest,
        // which LoadData and FindByFirstQuest read without a check.
        entry.quests.push_back(quest);
        if (cltQuestRecord* const record = quests.GetQuestInfo(quest))
            record->SetFlag(QuestFlag::HasInit);
    };

    // Only this row tells whether another entry follows. The rest are read in a fixed order, and
    // one row too many or too few would shift all that comes after.
    if (!table.ReadRow(kSkipCell))
        return false;
    table.ReadRow(entry.value, name);
    addQuest();
    table.ReadRow(kSkipCell);
    table.ReadRow(entry.feeItem, entry.feeCount);
    int32_t further = 0;
    table.ReadRow(kSkipCell, further);
    if (further < 0 || further > cltQuestInitInfo::kMaxFurtherQuests)
        ShowMessageBoxF(caption, u"Over QuestInitType:%d", further);
    // Rows beyond the ninth are read but not added: with 11 announced, 11 rows are consumed and
    // nine kept, so the next read still meets the daily count.
    for (int32_t i = 0; i < further && table.ReadRow(name); i++)
        if (i < cltQuestInitInfo::kMaxFurtherQuests)
            addQuest();
    table.ReadRow(kSkipCell, entry.oneDayCount);
    if (entry.oneDayCount < 0 || entry.oneDayCount > cltQuestInitInfo::kMaxOneDayCount)
    {
        ShowMessageBoxF(caption, u"siOneDayCount Error:%d", entry.oneDayCount);
        // An out-of-range count is replaced by one reset a day, and the entry stays in use.
        entry.oneDayCount = 1;
    }
    return true;
}

static bool IsSwitchedOff(const cltQuestManagerOld& quests, int32_t quest)
{
    cltLimitManager& limits = pclLogic->GetLimitManager();
    for (int32_t i = 0; i < limits.GetQuestLimitCount(); i++)
    {
        QuestLimit& limit = limits.GetQuestLimit(i);
        if (limit.enabled && limit.mode == QuestLimit::TypeBlock && quests.FindQuestNumberByForm(limit.key) == quest)
        {
            // The limit remembers the number its key was resolved to; the search ends here, so
            // later limits for the same quest are not filled in.
            limit.questNumber = quest;
            return true;
        }
    }
    return false;
}

bool cltQuestInitInfo::LoadData(cltQuestManagerOld& quests)
{
    NDataLoader table;
    if (!table.LoadFile(u"NewQuest/QuestInit.ndt"))
        return ReportTableFault(
            u"NewQuest/QuestInit.ndt", { "cltQuestInitInfo::LoadData", "Load QuestInit.ndt Error" });
    // Cleared only once the file is open, so a failed load keeps the former entries.
    entries.clear();
    // Blocked groups do not use up one of the 100 places. The entry is reset each round because
    // ReadEntry appends to its quests.
    for (QuestInitEntry entry; GetCount() < kEntries && ReadEntry(table, quests, entry); entry = {})
        if (!IsSwitchedOff(quests, entry.quests.front()))
            entries.push_back(std::move(entry));
    // One more row after a full list means that entries were left over; this is reported, but the
    // load still counts as done.
    if (GetCount() == kEntries && table.ReadRow(kSkipCell))
        platform::ShowPrompt(u"Error", u"OverNum QuestInit");
    return true;
}

int32_t cltQuestInitInfo::FindByFirstQuest(int32_t quest) const
{
    const auto found = std::ranges::find(entries, quest, [](const QuestInitEntry& entry) { return entry.quests[0]; });
    return found == entries.end() ? -1 : int32_t(found - entries.begin());
}

// A group that the quest leads goes before one that merely contains it; 0 means that it is in no
// group.
int32_t cltQuestInitInfo::GetOneDayCount(int32_t quest) const
{
    if (const int32_t own = FindByFirstQuest(quest); own >= 0)
        return entries[own].oneDayCount;
    for (const QuestInitEntry& entry : entries)
        if (std::ranges::count(entry.quests, quest) > 0)
            return entry.oneDayCount;
    return 0;
}

// The order of the checks decides which answer is given when several apply: daily count, fee,
// lock, amount, and last the quests themselves.
QuestInitEntry::Answer QuestInitEntry::CheckInitAvailable(CharSlot charSlot) const
{
    const cltPersonInfoManager& persons = pclLogic->GetPersonInfoManager();
    const PersonQuestProgress* const progress = persons.GetQuestInfo(charSlot);
    const QuestProgressEntry* const done = progress && !quests.empty() ? progress->GetEntry(quests[0]) : nullptr;
    // With a daily count of 3, counters 0 to 2 pass and 3 is refused.
    if (!done || done->counter >= oneDayCount)
        return NoMoreToday;

    const ItemSearchResult found = persons.FindItemInMaster(charSlot, int16_t(feeItem));
    const cltSolInfo* const owner = found.IsFound() ? persons.GetSolInfo(charSlot, found.place) : nullptr;
    const cltItem* const fee =
        owner && owner->GetItemInfo() ? owner->GetItemInfo()->GetRecord(found.position) : nullptr;
    if (!fee)
        return FeeMissing;
    // The locks are those of the player's own character, whatever charSlot was asked about.
    if (cltCharClient* const own = FindOwnChar(); own && own->GetItemLockOn())
    {
        const auto where = ItemLocation::Make(0, uint8_t(found.place), int16_t(found.position), found.solId);
        if (own->GetItemLocks().FindMatchingSlot(where) >= 0)
        {
            // Only this case tells the player at once; the other answers are left to the caller.
            ShowLine(texts::InTrade, kLineRed);
            return FeeLocked;
        }
    }
    // The fee has to lie in the one stack found. For a fee of 10 and a stack of 6, a total of 14
    // answers FeeLocked, a total of 8 FeeMissing.
    if (fee->count < feeCount)
        return persons.GetPersonInfo(charSlot)->CountMasterItems(int16_t(feeItem), 0) < feeCount ? FeeMissing
                                                                                                 : FeeLocked;
    const bool allDone = std::ranges::all_of(quests, [&](int32_t quest) { return progress->AreAllStepsDone(quest); });
    return allDone ? Available : NotAllDone;
}
