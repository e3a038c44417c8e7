/*
 * Keeps the server's list of events in a fixed table of kSize entries and answers questions by
 * kind, level and server time. Whether an entry is running is worked out anew at each question, so
 * nothing has to be updated when an event begins or ends. The lookups of texts and of the lowest
 * level ignore the switch and the dates, and so answer for events that are not running, too.
 */
#include "game/event/cltEventSwitchTable.h"

#include "base/NDate.h"
#include "game/common/cltCommonLogic.h"
#include "net/cltMsg.h"

#include <algorithm>

void cltEventSwitchTable::SetAll(const cltMsg& msg)
{
    // A list of any other length is dropped whole, and the table stays as it was.
    const auto records = msg.Records<EventSwitchEntry>(0, kSize);
    if (records.size() == kSize)
        std::ranges::copy(records, entries.begin());
}

static bool IsNow(const EventSwitchEntry& entry)
{
    // Both ends count: an entry is on at its very start and still on at its very end.
    const int64_t now = CalendarSeconds(pclLogic->GetServerTime());
    return entry.on && CalendarSeconds(entry.start) <= now && now <= CalendarSeconds(entry.end);
}

bool cltEventSwitchTable::IsKindOn(int32_t kind) const
{
    return std::ranges::any_of(
        entries, [&](const EventSwitchEntry& entry) { return entry.kind == kind && IsNow(entry); });
}

int32_t cltEventSwitchTable::FindEvent(int32_t kind, int32_t level) const
{
    // When several entries fit, the one with the lowest index wins. Levels 10 to 20 take in both
    // 10 and 20, but not 21.
    const auto found = std::ranges::find_if(entries, [&](const EventSwitchEntry& entry)
        { return entry.kind == kind && entry.lowLevel <= level && level <= entry.highLevel && IsNow(entry); });
    return found == entries.end() ? -1 : int32_t(found - entries.begin());
}

std::u16string_view cltEventSwitchTable::GetText(int32_t kind) const
{
    const auto found = std::ranges::find(entries, kind, &EventSwitchEntry::kind);
    return found == entries.end() ? std::u16string_view() : std::u16string_view(found->text);
}

std::u16string_view cltEventSwitchTable::GetTextAt(int32_t kind, int32_t index) const
{
    // The range is tested before the entry is read. The kind must match as well, so an index kept
    // from an earlier table does not bring the text of another kind.
    const bool isIt = index >= 0 && index < kSize && entries[size_t(index)].kind == kind;
    return isIt ? std::u16string_view(entries[size_t(index)].text) : std::u16string_view();
}

bool cltEventSwitchTable::EndsToday(int32_t kind) const
{
    // Only the calendar day is compared: an event that ended earlier today still counts, and so
    // does one that is switched off.
    const SysTime& now = pclLogic->GetServerTime();
    return std::ranges::any_of(entries,
        [&](const EventSwitchEntry& entry)
        {
            return entry.kind == kind && entry.end.year == now.year && entry.end.month == now.month &&
                   entry.end.day == now.day;
        });
}

int32_t cltEventSwitchTable::GetLowestLevel(int32_t kind) const
{
    const auto found = std::ranges::find(entries, kind, &EventSwitchEntry::kind);
    return found == entries.end() ? -1 : found->lowLevel;
}
