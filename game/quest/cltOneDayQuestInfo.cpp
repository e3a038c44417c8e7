/*
 * Reads which quests are limited to certain weekdays and answers questions about them. LoadData
 * looks up each quest by its form name, so the quest manager must have its quests before. It also
 * flags the quest's record, while the days are kept here as a bit mask that the other methods
 * test.
 */
#include "game/quest/cltOneDayQuestInfo.h"

#include "base/ReadTable.h"
#include "core/Case.h"
#include "game/common/Texts.h"
#include "game/quest/cltQuestManagerOld.h"
#include "platform/Prompt.h"

#include <algorithm>
#include <iterator>

bool cltOneDayQuestInfo::LoadData(cltQuestManagerOld& quests)
{
    // In the order of OneDayQuestEntry::Kind, as the position found is cast to it.
    static constexpr std::u16string_view kinds[] = { u"ALL", u"CLEAR", u"EXCLUDE" };
    std::u16string form, kindName;
    int32_t week[7];
    const auto add = [&]
    {
        const int32_t quest = quests.FindQuestNumberByForm(form.c_str());
        const auto kind = std::ranges::find_if(kinds, [&](auto name) { return EqualNoCase(kindName, name); });
        // A row with an unknown quest or kind is passed over and does not count towards the limit.
        if (quest < 0 || kind == std::end(kinds))
            return true;
        if (entries.size() == kEntries)
        {
            platform::ShowPrompt(u"OneDay Quest", u"Over OneDay Quest");
            return false;
        }
        // Cells 0 1 0 1 0 0 0 set bits 1 and 3, giving 10: Monday and Wednesday.
        int32_t days = 0;
        for (int32_t day = 0; day < 7; day++)
            days |= (week[day] != 0) << day;
        entries.push_back({ quest, OneDayQuestEntry::Kind(kind - kinds), days });
        if (cltQuestRecord* const record = quests.GetQuestInfo(quest))
            record->SetFlag(QuestFlag::OneDay);
        return true;
    };
    return ReadTable(u"NewQuest/OneDayQuestInfo.ndt",
        { "cltOneDayQuestInfo::LoadData", "Load OneDayQuestInfo.ndt Error" }, add, form, kindName, week);
}

const OneDayQuestEntry* cltOneDayQuestInfo::Find(int32_t quest) const
{
    const auto found = std::ranges::find(entries, quest, &OneDayQuestEntry::quest);
    return found == entries.end() ? nullptr : &*found;
}

// dayBit is a mask, not a day's number: 8 asks for Wednesday, and days of 10 contain it.
bool cltOneDayQuestInfo::IsAvailableOn(int32_t quest, int32_t dayBit) const
{
    const OneDayQuestEntry* const entry = Find(quest);
    return entry && (dayBit < 1 || entry->days & dayBit);
}

bool cltOneDayQuestInfo::DescribeDays(int32_t quest, std::u16string& out) const
{
    constexpr int32_t everyDay = 312, monday = 305, sunday = 311;
    const OneDayQuestEntry* const entry = Find(quest);
    if (!entry)
        return false;
    out.clear();
    if (entry->days == OneDayQuestEntry::kEveryDay)
        out = GetText_ToolTip(everyDay);
    else
        for (int32_t text = monday; text <= sunday; text++)
            if (entry->days >> (text == sunday ? 0 : text - monday + 1) & 1)
                out += GetText_ToolTip(text);
    return true;
}
