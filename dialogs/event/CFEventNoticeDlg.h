// The calendar of events.
#pragma once

#include "ui/CDialogInterface.h"

class CFEventNoticeDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 753;

    void SetNoticeData(const void* record, int32_t pages);
    bool TakeNewEventFlag();
    void CloseNotice();
};

bool EventNoticeDateInPeriod(int32_t year, int32_t month, int32_t day, int32_t fromYear, int32_t fromMonth,
    int32_t fromDay, int32_t toYear, int32_t toMonth, int32_t toDay);
