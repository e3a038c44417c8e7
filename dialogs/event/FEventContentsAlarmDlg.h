// Somebody has done it, or is out.
#pragma once

#include "dialogs/event/ShortAlarm.h"

class FEventContentsAlarmDlg : public ShortAlarm
{
public:
    static constexpr WindowId kId{ 817 };

    const DialogLayout& Layout() const override;
    void SetAlarm(std::u16string_view name, bool isOut);
};
