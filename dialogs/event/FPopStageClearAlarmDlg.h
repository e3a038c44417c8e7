// A stage is cleared.
#pragma once

#include "dialogs/event/ShortAlarm.h"

class FPopStageClearAlarmDlg : public ShortAlarm
{
public:
    static constexpr WindowId kId{ 857 };

    const DialogLayout& Layout() const override;
    // Puts the number into the text and gives it to ShortAlarm's SetWords.
    void SetStageClear(int32_t stage);
};
