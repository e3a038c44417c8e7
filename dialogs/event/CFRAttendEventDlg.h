// The month's attendance: a calendar with each day's reward.
#pragma once

#include "net/records/Attendance.h"
#include "ui/CDialogInterface.h"

#include <span>

class CDUIListView;
class CDUIStatic;
// What today brought.
class CFRAttendCelebrateMsgDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 791 };

    const DialogLayout& Layout() const override;
    void SetItem(const AttendItem& gift, int32_t day);

private:
    CDUIStatic* explanation;
    CDUIListView* icon;
};

class CFRAttendEventDlg : public CDialogInterface
{
public:
    static constexpr WindowId kId{ 790 };
    static constexpr int32_t kDays = 31;

    const DialogLayout& Layout() const override;
    void SetPeriod(const char16_t* text, int32_t days);
    void SetDays(std::span<const MonthReward> rewards); // in the days' order
    void SetToday(int32_t day);
    void ShowCelebrate(const AttendItem& item, int32_t day); // what today brought

private:
    enum State : int32_t // the picture of a day
    {
        kItem = 0,
        kAttended = 1,
        kNothing = 3,
        kSpecial = 4,
        kNoDay = 5,
        kStates,
    };

    void OnCreate() override;
    void ShowDay(int32_t day, State state);

    std::array<CDUIImageStatic*, kDays> pictures, checks;
    std::array<CDUIListView*, kDays> items;
    std::array<CDUIImageStatic*, kStates> looks; // only their pictures are used
    CDUIImageStatic* today;
    CDUIStatic *period, *count;
    int32_t dayCount = 0;
    CFRAttendCelebrateMsgDlg* celebration = nullptr;
};
