/*
 * Turns an offset and a minute into the minute of the game's day, and finds the period that an
 * hour belongs to in a fixed table.
 */
#include "engine/scene/DayLight.h"

#include "engine/world/FrameClock.h"

static constexpr int32_t kMinutesPerDay = 1440;

const DayLight::Period& DayLight::GetPeriod(int32_t hour)
{
    static constexpr Period kPeriods[] = {
        { 5, 3, { 0.59f, 0.68f, 0.65f }, { 0.42f, 0.80f, 0.80f } },
        { 8, 6, { 0.77f, 0.85f, 1.00f }, { 0.80f, 1.00f, 0.80f } },
        { 14, 4, { 1.00f, 1.00f, 0.74f }, { 1.00f, 1.00f, 1.00f } },
        { 18, 2, { 0.82f, 0.76f, 0.64f }, { 0.91f, 0.73f, 0.49f } },
        { 20, 2, { 0.74f, 0.42f, 0.58f }, { 0.42f, 0.39f, 0.39f } },
        { 22, 4, { 0.32f, 0.55f, 0.79f }, { 0.37f, 0.49f, 0.78f } }, // over midnight
        { 2, 3, { 0.38f, 0.40f, 0.62f }, { 0.19f, 0.38f, 0.61f } },
    };
    // Counts the hours since the period's start, round midnight: hour 1 is (1 - 22 + 24) % 24 = 3
    // hours into the period that starts at 22, within its 4. The periods fill all 24 hours without
    // a gap.
    for (const Period& period : kPeriods)
        if ((hour - period.startHour + 24) % 24 < period.hours)
            return period;
    return kPeriods[0];
}

void DayLight::SetDayLength(int32_t length)
{
    // SetTime divides by it.
    if (length != 0)
        dayLength = length;
}

void DayLight::SetTime(int32_t offset, int32_t newMinute)
{
    if (!fixedTime)
    {
        // An offset of 1536 is a quarter of 6144 and takes 360 minutes away: minute 100 becomes
        // -260, and a day more makes it 1180.
        newMinute += int32_t(double(offset) / dayLength * -kMinutesPerDay);
        if (newMinute < 0)
            newMinute += kMinutesPerDay;
    }
    if (newMinute != minute)
        changeTime = GetFrameClock().GetTime();
    minute = newMinute;
}
