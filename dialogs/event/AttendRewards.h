// What attendance brings, for all its calendars.
#pragma once

#include "game/item/cltItem.h"
#include "net/records/Attendance.h"
#include "ui/DialogForm.h"

class CDUIListView;

inline constexpr TextId kAttendTitle = TextMgrText(6573);

cltItem ItemOf(const AttendItem& reward);                      // empty: there is no such item
bool ShowReward(CDUIListView& view, const AttendItem& reward); // false, and hidden: none
void ShowAttendBox(const std::u16string& text);
void TellAttendance(int32_t days, bool rewarded); // in a box
