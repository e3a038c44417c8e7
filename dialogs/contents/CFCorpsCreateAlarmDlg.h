// A corps was founded.
#pragma once

#include "ui/CDialogInterface.h"

class CFCorpsCreateAlarmDlg : public CDialogInterface
{
public:
    static constexpr int32_t kId = 862;

    void Reposition();
};
