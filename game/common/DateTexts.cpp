/*
 * Calculates with a calendar of 30-day months and 360-day years, and writes dates and durations
 * into the caller's buffers. Packed dates become a count of hours, in which periods are compared
 * and measured; a period with negative hours is endless. ToLocalTime and FormatTimeText stand
 * apart, as they take real seconds.
 */
#include "game/common/DateTexts.h"

#include "base/NamedText.h"
#include "game/common/Texts.h"
#include "platform/Clock.h"

#include <algorithm>

// Months and days count from 1, so 31 is taken off: day 1 of month 1 in year 0 becomes 0.
int32_t PackedDateToDays(PackedTime date) { return int32_t(date.Year() * 360 + date.Month() * 30 + date.Day()) - 31; }

GameHours PackedDateToHours(PackedTime date) { return GameHours(PackedDateToDays(date) * 24 + int32_t(date.Hour())); }

GameMinutes PackedDateToMinutes(PackedTime date) { return PackedDateToHours(date) + GameMinutes(date.Minute()); }

PackedTime EndDate(const HourPeriod& period)
{
    // The last hour of year 1023, which is also the cap for periods that would end later.
    constexpr int64_t last = 1024 * 360 * 24 - 1;
    const int64_t end = period.hours < 0 ? last : std::clamp<int64_t>(int64_t(period.start) + period.hours, 0, last);
    const auto day = uint32_t(end / 24);
    // Reverses PackedDateToDays: hour 8664 is day 361, which gives year 1, month 1, day 2, hour 0.
    return PackedTime::Make(day / 360, day / 30 % 12 + 1, day % 30 + 1, uint32_t(end % 24));
}

bool IsHourPeriodOver(PackedTime now, const HourPeriod& period, bool inclusive)
{
    if (period.hours < 0)
        return false;
    // A period of no hours that has a start is over whatever the time is, even before that start.
    if (period.start >= 1 && period.hours == 0)
        return true;
    const int64_t end = int64_t(period.start) + period.hours;
    const int32_t hour = PackedDateToHours(now).count();
    // Start 100 and 5 hours end at 105: in hour 105 the period is over only if inclusive, in hour
    // 106 in both cases.
    return inclusive ? hour >= end : hour > end;
}

GameHours GetRemain(PackedTime now, const HourPeriod& period)
{
    if (period.hours < 0)
        return GameHours(-1);
    if (IsHourPeriodOver(now, period))
        return GameHours(0);
    // In the end hour itself the period is not over yet, but this already gives 0.
    const int64_t left = int64_t(period.start) + period.hours - PackedDateToHours(now).count();
    return GameHours(int32_t(std::clamp<int64_t>(left, 0, INT32_MAX)));
}

std::chrono::minutes HoursLeft(PackedTime now, const HourPeriod& period)
{
    using Hours = std::chrono::duration<int64_t, GameHours::period>;
    // The 64-bit hours keep the sum from overflowing. The conversion to real minutes comes from
    // the ratio in GameHours and compiles only while a game hour is a whole number of minutes.
    // Endless periods must be sorted out by the caller.
    return Hours(int64_t(period.start) + period.hours) - PackedDateToHours(now);
}

HourPeriod PeriodUntil(PackedTime now, PackedTime end)
{
    const GameHours start = PackedDateToHours(now);
    return { start.count(), std::max((PackedDateToHours(end) - start).count(), 0) }; // less than 0 is "endless"
}

PackedTime Subtract(PackedTime a, PackedTime b)
{
    int32_t borrow = 0;
    // Takes one field from another and lends from the next larger one, so the calls must run from
    // minutes up to years. 10:05 less 8:50 gives minute 15 with a borrow, then hour 1. A year
    // below 0 wraps by 1024.
    const auto take = [&](uint32_t from, uint32_t what, int32_t unit)
    {
        const int32_t left = int32_t(from) - int32_t(what) - borrow;
        borrow = left < 0;
        return uint32_t(borrow ? left + unit : left);
    };
    const uint32_t minute = take(a.Minute(), b.Minute(), 60);
    const uint32_t hour = take(a.Hour(), b.Hour(), 24);
    const uint32_t day = take(a.Day(), b.Day(), 30);
    const uint32_t month = take(a.Month(), b.Month(), 12);
    return PackedTime::Make(take(a.Year(), b.Year(), 1024), month, day, hour, minute);
}

// --- Texts -----------------------------------------------------------------------------------------------------------

bool FormatDateText(PackedTime date, char16_t* out, size_t capacity, bool withHour)
{
    constexpr int32_t kDateAndHour = 765, kDate = 840;
    if (!out)
        return false;
    if (withHour)
        FormatNamedText(out, capacity, GetText_Interface(kDateAndHour), u"$year", date.Year(), u"$month", date.Month(),
            u"$day", date.Day(), u"$hour", date.Hour());
    else
        FormatNamedText(out, capacity, GetText_Interface(kDate), u"$year", date.Year(), u"$month", date.Month(),
            u"$day", date.Day());
    return true;
}

static constexpr int32_t kDays = 1224, kHours = 1616, kMinutes = 1617;

void FormatDurationText(PackedTime now, const HourPeriod& period, char16_t* out, size_t capacity, bool firstPartOnly,
    bool noPrefix, bool fixedText, bool bonus, bool overText)
{
    constexpr int32_t kOver = 1614, kRunOut = 1085, kFixed = 4693, kEndless = 1615, kPrefix = 1530, kBonus = 2097;
    // A text that table 8 lacks leaves the output empty.
    const auto answer = [&](int32_t text)
    { CopyText(out, capacity, HasText(text, 8) ? GetText_Interface(text) : u""); };
    // The order decides which answer wins: over, then the fixed text, then endless. An endless
    // period with a bonus goes on to the parts below.
    if (IsHourPeriodOver(now, period))
        return answer(overText ? kOver : kRunOut);
    if (fixedText)
        return answer(kFixed);
    if (period.hours < 0 && !bonus)
        return answer(kEndless);

    const int32_t left =
        period.hours < 0 ? 0 : int32_t(std::clamp<int64_t>(HoursLeft(now, period).count(), INT32_MIN, INT32_MAX));
    // 1500 minutes give 1 day, 1 hour and 0 minutes; parts of 0 are left out below.
    const struct
    {
        int32_t amount, text;
        const char16_t* name;
    } parts[] = { { left / 1440, kDays, u"$day" }, { left % 1440 / 60, kHours, u"$hour" },
        { left % 60, kMinutes, u"$minute" } };

    std::u16string text = noPrefix ? u"" : GetText_Interface(kPrefix);
    for (const auto& part : parts)
    {
        if (part.amount <= 0)
            continue;
        char16_t line[128];
        FormatNamedText(line, GetText_Interface(part.text), part.name, part.amount);
        text += line;
        // Leaves before the bonus is added, so the bonus shows only with the full text or when no
        // part is above 0.
        if (firstPartOnly)
            return void(CopyText(out, capacity, text));
    }
    // The brackets are dropped only when there is neither a prefix nor a part to follow.
    if (bonus)
        text += text.empty() ? std::u16string(GetText_Interface(kBonus)) : Format(u"(+%s)", GetText_Interface(kBonus));
    CopyText(out, capacity, text);
}

SysTime ToLocalTime(int64_t seconds)
{
    // Seconds from 1601, where file times begin, to 1970.
    constexpr uint64_t k1970 = 11'644'473'600;
    return platform::ToLocalTime((uint64_t(seconds) + k1970) * platform::kFileTimePerSecond);
}

bool FormatTimeText(int64_t seconds, char16_t* out, size_t capacity, bool asDate)
{
    constexpr int32_t kDate = 542;
    constexpr int64_t kMinute = 60, kHour = 60 * kMinute, kDay = 24 * kHour;
    // Negative seconds give an empty text. A duration names its largest unit alone, rounded down:
    // 90000 seconds are 1 day.
    if (seconds < 0)
        CopyText(out, capacity, u"");
    else if (asDate)
    {
        const SysTime date = ToLocalTime(seconds);
        FormatNamedText(out, capacity, GetText_Interface(kDate), u"year", Format(u"%d", date.year).c_str(), u"$month",
            date.month, u"$day", date.day);
    }
    else if (seconds >= kDay)
        FormatNamedText(out, capacity, GetText_Interface(kDays), u"$day", seconds / kDay);
    else if (seconds >= kHour)
        FormatNamedText(out, capacity, GetText_Interface(kHours), u"$hour", seconds / kHour);
    else if (seconds >= kMinute)
        FormatNamedText(out, capacity, GetText_Interface(kMinutes), u"$minute", seconds / kMinute);
    return true;
}
