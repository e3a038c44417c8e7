/*
 * Answers the date conversions, the questions about periods, the subtraction and the text writers
 * through NOT_BUILT. Nothing is calculated from the arguments, and the writers leave their buffers
 * unnamed, so these bodies put no text into them.
 */
#include "core/NotBuilt.h"
#include "game/common/DateTexts.h"

int32_t PackedDateToDays(PackedTime) { return NOT_BUILT("dates"); }

int32_t PackedDateToHours(PackedTime) { return NOT_BUILT("dates"); }

int32_t PackedDateToMinutes(PackedTime) { return NOT_BUILT("dates"); }

bool IsHourPeriodOver(PackedTime, const HourPeriod&, bool) { return NOT_BUILT("dates"); }

int32_t GetRemain(PackedTime, const HourPeriod&) { return NOT_BUILT("dates"); }

int32_t HoursLeft(PackedTime, const HourPeriod&) { return NOT_BUILT("dates"); }

PackedTime Subtract(PackedTime, PackedTime) { return NOT_BUILT("dates"); }

bool FormatDateText(PackedTime, char16_t*, size_t, bool) { return NOT_BUILT("dates"); }

void FormatDurationText(PackedTime, const HourPeriod&, char16_t*, size_t, bool, bool, bool, bool, bool)
{
    NOT_BUILT("dates");
}

bool FormatTimeText(int64_t, char16_t*, size_t, bool) { return NOT_BUILT("dates"); }
