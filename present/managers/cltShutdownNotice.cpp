/*
 * Turns a weekly timetable into the moment of the next shutdown. SetSchedule comes first, then
 * Compute, which looks for the next forbidden hour; after that Check is to be polled, warns as the
 * time runs down and returns false when it is over.
 */
#include "present/managers/cltShutdownNotice.h"

#include "core/Format.h"
#include "game/cltClient.h"
#include "present/cltTextMotion.h"

#include <algorithm>

using namespace std::chrono;

static sys_seconds ToSeconds(const SysTime& time)
{
    return sys_days(year(time.year) / time.month / time.day) + hours(time.hour) + minutes(time.minute) +
           seconds(time.second);
}

void cltShutdownNotice::SetSchedule(bool isEnabled, std::u16string_view hours)
{
    constexpr size_t rowLength = 25;
    *this = {};
    if (hours.size() < 7 * rowLength)
        return;
    enabled = isEnabled;
    // Skips the closing character of each row: hour 30 of the week is row 1, hour 6, at index 31.
    for (size_t i = 0; i < forbidden.size(); i++)
        forbidden[i] = hours[i / 24 * rowLength + i % 24] != u'0';
}

void cltShutdownNotice::Compute(const SysTime& now)
{
    active = false;
    if (!enabled || now.weekday >= 7 || now.hour >= 24)
        return;
    const int32_t current = now.weekday * 24 + now.hour;
    int32_t open = 0;
    // Wraps from the last hour of Saturday to Sunday. If no hour is forbidden, open reaches 168
    // and the notice is switched off.
    while (open < kHours && !forbidden[size_t((current + open) % kHours)])
        open++;
    enabled = active = open < kHours;
    blocked = open == 0;
    // At 21:40 with open at 3, this gives midnight.
    shutdown = floor<hours>(ToSeconds(now)) + hours(open);
    lastWarning = kNeverWarned;
    lastCheck = 0;
}

bool cltShutdownNotice::Check()
{
    const uint32_t clock = pclClient->GetClock();
    if (!active || clock - lastCheck < 1000)
        return true;
    lastCheck = clock;
    const seconds left = shutdown - ToSeconds(pclClient->GetServerTime());
    if (blocked || left < 0s)
        return false;
    if (left < 1h)
        WarnAt(int32_t(floor<minutes>(left).count()));
    return true;
}

void cltShutdownNotice::WarnAt(int32_t minutesLeft)
{
    // The smallest threshold comes first, so a start with 3 minutes left warns once, for 5, and
    // skips 15 and 30. The minutes were rounded down, hence the 1 added in the text.
    for (const int32_t threshold : { 1, 5, 15, 30 })
        if (minutesLeft < threshold && threshold < lastWarning)
        {
            const std::u16string text = Format(u"%d분 후 셧다운제에 의해 게임이용이 불가능합니다.", minutesLeft + 1);
            pclClient->AddChatMessage(u"", text.c_str(), 1);
            pclClient->GetTextMotion().SetLineforText(text.c_str(), 1);
            lastWarning = threshold;
            return;
        }
}
