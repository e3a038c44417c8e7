/*
 * Reads up to five calendar entries from the language's table and tells which of them run at the
 * server's present time. LoadData must come first, as the queries work on the entries it fills.
 */
#include "game/event/cltEventAlarmManagerClient.h"

#include "base/NDate.h"
#include "base/ReadTable.h"
#include "core/Format.h"
#include "game/common/Language.h"
#include "game/common/cltCommonLogic.h"

bool cltEventAlarmManagerClient::LoadData()
{
    int32_t count = 0;
    char16_t start[64], end[64], paths[2][260], text[128], texts[2][128];
    int32_t label, x, y, minLevel;
    NumberOr<-1> map;
    const auto add = [&]
    {
        EventAlarm& entry = entries[size_t(count++)];
        entry.start = ParseDateTime(start);
        entry.end = ParseDateTime(end);
        for (size_t i = 0; i < std::size(paths); ++i)
        {
            // The path in the table is itself a pattern, into which the language's folder is put.
            entry.paths[i] = Format(std::u16string_view(paths[i]), GetLanguageFolder());
            entry.texts[i] = texts[i];
        }
        entry.text = text;
        entry.label = label;
        entry.map = map;
        entry.x = x;
        entry.y = y;
        entry.minLevel = minLevel;
        // False after the fifth row: a sixth would land in entries[5], the empty one that GetEntry
        // returns for a bad index.
        return count < kSize;
    };
    return ReadFirstSection(LanguagePath(u"EventAlarm.ndt"),
        { "cltEventAlarmManagerClient::LoadData", " LoadFail EventAlarm.ndt)\r\n\r\n" }, add, start, end, paths[0],
        paths[1], text, label, map, x, y, minLevel, texts[0], texts[1]);
}

bool cltEventAlarmManagerClient::IsActive(int32_t index) const
{
    const EventAlarm& entry = GetEntry(index);
    const int64_t now = CalendarSeconds(pclLogic->GetServerTime());
    // Both ends belong to the period. An entry without valid dates is not active.
    return IsDate(entry.start) && IsDate(entry.end) && CalendarSeconds(entry.start) <= now &&
           now <= CalendarSeconds(entry.end);
}

bool cltEventAlarmManagerClient::NoneActive() const
{
    for (int32_t i = 0; i < kSize; ++i)
        if (IsActive(i))
            return false;
    return true;
}
